import { Rectangle } from 'pixi.js'
import { Component } from '#engine/component'
import { backOut, cubicOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { Picture, picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { type PastSession, sideOf, TaiXiuBetSide } from '../records'
import { nameOfSide } from '../sides'
import type { DiceController, DiceView } from '../TaiXiuController'

const size = { width: 860, height: 44 }
const step = 37
const marks = Math.floor(size.width / step)
const sliding = 0.25

/** One past session. The marks stand close together, so their touch areas are only higher and not wider. */
class Mark extends Pressable {
  private readonly face = new Picture({ width: 30, height: 30 })

  constructor(x: number) {
    super()
    new Node({ x, width: step, height: 72, children: [this.face], active: false }).attach(this)
    this.listen('')
    this.onResize()
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.node.view.hitArea = new Rectangle(x, y, width, height)
  }

  show({ CreatedDate, DiceSum, SessionId }: PastSession) {
    const side = sideOf(DiceSum)
    this.node.active = true
    this.face.frame = side === TaiXiuBetSide.TAI ? 'taixiu-mark-tai' : 'taixiu-mark-xiu'
    // The details of a session exist only after the server has sent it in the history.
    this.interactable = CreatedDate !== ''
    this.caption = `Phiên #${SessionId}: ${nameOfSide(side)}`
  }

  protected override showPressed(pressed: boolean) {
    this.face.node.scale = pressed ? 0.85 : 1
  }
}

/** The latest results, with the newest at the right. A press shows the details of a session. */
export class TaiXiuSessionHistoryView extends Component implements DiceView {
  private readonly row = new Node()
  private readonly glow = picture('taixiu-mark-glow', { width: 70, height: 70, active: false })
  /** The newest comes first. */
  private readonly marks = Array.from({ length: marks }, (_, i) => new Mark(((marks - 1) / 2 - i) * step))
  private newest = 0

  constructor(private readonly controller: DiceController) {
    super()
    this.glow.node.x = this.marks[0]!.node.x
    this.row.add(this.glow)
    for (const [i, mark] of this.marks.entries()) {
      mark.onPress = () => this.sessionDetailClicked(i)
      this.row.add(mark)
    }
    new Node({ ...size, children: [this.row] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  updateSessionHistory(sessions: readonly PastSession[]) {
    this.glow.node.active = sessions.length > 0
    for (const [i, mark] of this.marks.entries()) {
      const session = sessions[i]
      if (session) mark.show(session)
      else mark.node.active = false
    }
    const newest = sessions[0]?.SessionId ?? 0
    if (this.newest && newest !== this.newest) this.moveForNewest()
    this.newest = newest
  }

  /** All marks move to the left, so that there is space for the newest. */
  private moveForNewest() {
    const { node } = this.marks[0]!
    stopTweens(this.row)
    stopTweens(node)
    this.row.x = step
    tween(this.row).to({ x: 0 }, sliding, cubicOut)
    node.scale = 0
    tween(node)
      .wait(sliding / 2)
      .to({ scale: 1 }, sliding, backOut)
  }

  private sessionDetailClicked(index: number) {
    this.controller.setDetailIndex(index)
    this.controller.popups.createSessionDetailView()
  }
}
