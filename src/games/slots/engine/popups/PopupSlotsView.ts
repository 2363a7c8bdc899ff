import { GameMessage } from '#core/config/messages'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Animation, type Clip } from '#engine/clips'
import { Component } from '#engine/component'
import { backOut, quadIn } from '#engine/ease'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const messWinPosY = 46

/** Shows the box and takes it away again. */
const openPopupSlots: Clip = {
  seconds: 2,
  tracks: [
    {
      property: 'scale',
      keys: [
        [0, 0.8],
        [0.24, 1, backOut],
      ],
    },
    {
      property: 'opacity',
      keys: [
        [0, 0],
        [0.12, 255],
        [1.8, 255],
        [2, 0, quadIn],
      ],
    },
  ],
  calls: [[2, 'hide']],
}

/** Short words of the game over its reels. They ask for nothing and let touches through. */
export class PopupSlotsView extends Component {
  private readonly background = picture('panel', { pin: everywhere })
  private readonly lbMessage = label({ style: 'heading', size: 34, maxWidth: 600, lineHeight: 44 })
  private readonly lbWin = numberLabel({ size: 68, y: -34, maxWidth: 580 })
  private readonly animation = new Animation({ openPopupSlots })

  constructor() {
    super()
    new Node({
      width: 680,
      active: false,
      children: [this.background, this.lbMessage, this.lbWin],
    }).attach(this)
    this.node.view.eventMode = 'none'
    this.node.attach(this.animation)
    PopupController.setPopupSlotsView(this)
  }

  showSlotsMessage(text: string) {
    this.show(text, null)
  }

  showSlotsWin(amount: number) {
    this.show(GameMessage.SLOTS_POPUP_WIN, amount)
  }

  /** Called at the end of the movement. */
  hide() {
    this.node.active = false
  }

  private show(text: string, amount: number | null) {
    this.background.frame = amount === null ? 'panel' : 'board'
    this.lbMessage.text = text
    this.lbMessage.node.y = amount === null ? 0 : messWinPosY
    this.node.resize(680, amount === null ? this.lbMessage.node.height + 104 : 230)
    this.lbWin.node.active = amount !== null
    if (amount !== null) this.lbWin.text = Tool.formatNumber(amount)
    this.node.active = true
    announce(text)
    this.animation.play('openPopupSlots')
  }
}
