import { LoginController } from '#core/controllers/LoginController'
import { TreasureController, type TreasureEntry } from '#core/controllers/TreasureController'
import { portalGet } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { afterFirstPicture } from '#engine/firstPicture'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { now } from '#engine/wallclock'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'

const TreasureGetPortalInfoCommand = portalGet<{ Carrot: number; EndEventIn: number }>('api/Treasure/GetPortalInfor', {
  label: SubdomainName.TREASURE,
})

const countdownLetters = '0123456789N:.'

const plate = (face: 'plate-time' | 'badge', y: number) => {
  const label = richText({ size: 20, colour: '#ffffff' })
  const back = picture(face, { pin: everywhere })
  return { label, node: row({ height: 28, padding: [0, 10], y, active: false }, [back, label]) }
}

/** Shown on the button of the treasure hunt: the player's carrots, and the time until the event ends. */
export class TreasureMINIView extends Component implements TreasureEntry {
  private readonly carrot = plate('badge', 36)
  private readonly remaining = plate('plate-time', -46)

  constructor() {
    super()
    new Node({ children: [this.carrot.node, this.remaining.node] }).attach(this)
  }

  protected override onLoad() {
    TreasureController.setTreasureMINIView(this)
    // Draws all letters of the countdown once. Otherwise the idle lobby would draw new ones again and again.
    afterFirstPicture(this, () => (this.remaining.label.text = countdownLetters))
    let player = LoginController.getUserId()
    const look = () => {
      if (LoginController.getUserId() === player) return
      player = LoginController.getUserId()
      this.carrot.node.active = false
      TreasureController.forget()
      this.refreshPortalTreasureInfo()
    }
    this.listenTo(LoginController.onChange, look)
    this.every(1, () => this.showRemaining())
    this.refreshPortalTreasureInfo()
  }

  refreshPortalTreasureInfo() {
    void this.read()
  }

  private async read() {
    const player = LoginController.getUserId()
    const answer = await this.whileAlive(TreasureGetPortalInfoCommand.execute())
    if (!answer.ok || LoginController.getUserId() !== player) return
    this.carrot.label.text = Tool.formatNumber(answer.data.Carrot)
    // The token of the last session still works after a reload, but a guest is not told what that player has.
    this.carrot.node.active = player !== null
    TreasureController.eventEndsAt = now() + answer.data.EndEventIn * 1000
  }

  private showRemaining() {
    const time = TreasureController.getEventTime()
    this.remaining.node.active = time !== ''
    this.remaining.label.text = time
  }
}
