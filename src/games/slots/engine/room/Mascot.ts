import { Component } from '#engine/component'
import { backOut, quadIn, quadOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

/** The figure hops when the player wins. After that it rocks slowly. */
const hopping = (frame: FrameName): FigureData => ({
  draw: () => picture(frame, { name: 'mascot', width: 152, height: 152 }),
  clips: {
    win: {
      seconds: 0.9,
      tracks: [
        {
          path: 'mascot',
          property: 'y',
          keys: [
            [0, 0],
            [0.15, 34, quadOut],
            [0.3, 0, quadIn],
            [0.5, 22, quadOut],
            [0.7, 0, quadIn],
          ],
        },
      ],
    },
    loop: {
      seconds: 2,
      tracks: [
        {
          path: 'mascot',
          property: 'angle',
          keys: [
            [0, 0],
            [0.5, -5, sineInOut],
            [1.5, 5, sineInOut],
            [2, 0, sineInOut],
          ],
        },
      ],
    },
  },
})

/** How long a guest comes, stays and goes, in seconds; where he stands, and how far the figure moves aside for him. */
const visit = { comes: 0.35, stays: 2.2, goes: 0.25, x: -40, room: 52 }

/** The figure beside the reels. It moves when the player wins, and shows how many times his stake he has won. */
export class Mascot extends Component {
  private readonly spineWin
  private readonly times = numberLabel({ size: 25, colour: colour.onGold })
  private readonly tag
  /** In some games a second figure comes with each win. */
  private readonly guest: Node | null

  constructor(frame: FrameName, shade: string, guest?: FrameName) {
    super()
    this.guest = guest ? picture(guest, { width: 168, height: 168, x: visit.x, y: 60, active: false }).node : null
    this.spineWin = figure(hopping(frame), { y: 56 })
    const ground = picture('tag-gold', { pin: everywhere })
    const won = text('THẮNG', 'tag', { size: 25, colour: colour.onGold })
    this.tag = row({ padding: [4, 16], gap: 7, y: -43, active: false }, [ground, won, this.times])
    const light = picture('glow', { width: 400, height: 360, y: 56, tint: shade, opacity: 90 })
    new Node({ children: [light, this.guest, this.spineWin, this.tag] }).attach(this)
  }

  show(times: number) {
    this.spineWin.play(0, 'win')
    this.spineWin.queue(0, 'loop', true)
    const told = times >= 10 ? Math.round(times) : Math.floor(times * 10) / 10
    this.times.text = `x${String(told).replace('.', ',')}`
    // Nothing is shown if the player has won less than his stake.
    this.tag.active = told >= 1
    this.welcome()
  }

  private welcome() {
    const { guest } = this
    if (!guest) return
    const { comes, stays, goes, room } = visit
    const figure = this.spineWin.node
    this.dismiss()
    Object.assign(guest, { active: true, scale: 0.3, opacity: 0 })
    tween(figure).to({ x: room, scale: 0.75 }, comes, quadOut).wait(stays).to({ x: 0, scale: 1 }, goes, quadIn)
    tween(guest)
      .to({ scale: 1, opacity: 255 }, comes, backOut)
      .wait(stays)
      .to({ scale: 0.3, opacity: 0 }, goes, quadIn)
      .call(() => {
        guest.active = false
      })
  }

  private dismiss() {
    const { guest } = this
    if (!guest) return
    for (const node of [guest, this.spineWin.node]) stopTweens(node)
    guest.active = false
    Object.assign(this.spineWin.node, { x: 0, scale: 1 })
  }

  hide() {
    this.spineWin.clearTracks()
    this.spineWin.setToSetupPose()
    this.tag.active = false
    this.dismiss()
  }
}
