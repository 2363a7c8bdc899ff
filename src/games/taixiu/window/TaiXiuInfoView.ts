/*
 * Draws the part of a dice table that is the same for everybody, from calls that reach it once
 * onLoad has registered it with the controller. updateInfo stores the phase and decides by it
 * which timer is visible, while updateTimerInfo fills both timers, the ring and the alarm, and
 * relies on the phase stored before. The status line depends on two inputs that arrive separately,
 * the phase and the connection, so both handlers end in showStatus.
 */
import { TaiXiuState } from '#core/config/taixiu'
import { numberTo } from '#core/kit/TweenCommon'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { radialFill } from '#engine/widgets/radialFill'
import { richText } from '#engine/widgets/richText'
import type { SessionInfo } from '../records'
import type { Stakes } from '../session'
import type { DiceController, DiceView } from '../TaiXiuController'
import { at, dial, sideX } from './places'

const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState

const statusOf = {
  [BETTING]: 'Mời đặt cược',
  [END_BETTING]: 'Hết giờ đặt cược',
  [RESULT]: 'Kết quả',
  [PREPARE_NEW_SESSION]: 'Chuẩn bị phiên mới',
}
const offlineText = 'Đang kết nối...'

/** Seconds in which bets are possible. The ring is full at that time. */
const bettingTime = 50
/** For the last seconds the ring is full again, so that each of them can be seen well. */
const hurry = 5
/** This many seconds before the result disappears, the prizes are paid. */
const paid = 3
const counting = 0.3

/**
 * The data that are the same for all players: the session's number, the time that is left, all stakes and the jackpot.
 */
export class TaiXiuInfoView extends Component implements DiceView {
  private readonly lbSessionID = richText({
    ...at(213, 558),
    width: 130,
    align: 'center',
    lines: 1,
    colour: colour.mist,
  })
  private readonly lbBigTimer = numberLabel({ ...at(dial.x, 226), size: 88 })
  /** A red light during the last seconds. */
  private readonly alarm = picture('glow', {
    ...at(dial.x, dial.y),
    width: 400,
    height: 400,
    tint: colour.red500,
    additive: true,
    active: false,
  }).node
  private readonly lbTimer = numberLabel({ size: 30, colour: colour.gold300 })
  private readonly nodeTimer: Node
  private readonly lbTotalBets = sideX.map(x => numberLabel({ ...at(x, 324), size: 36, colour: '#ffffff', text: '0' }))
  private readonly ring = radialFill({ ...at(dial.x, dial.y), width: 388, thickness: 11, colour: colour.gold500 })
  private readonly status = richText({
    ...at(dial.x, 481),
    width: 250,
    align: 'center',
    lines: 1,
    colour: colour.gold100,
  })
  private readonly lbJackpot = numberLabel({ size: 32, text: '0' })
  /**
   * Stays null until the first updateInfo. Until then the status shows the offline text, although
   * isConnected starts as true.
   */
  private currentState: TaiXiuState | null = null
  private isConnected = true

  constructor(private readonly controller: DiceController) {
    super()
    const pill = picture('pill-46', { width: 92, height: 46 })
    this.nodeTimer = new Node({ ...at(dial.x, 192), active: false, children: [pill, this.lbTimer] })
    new Node({
      children: [
        this.alarm,
        this.ring,
        this.lbBigTimer,
        this.nodeTimer,
        this.status,
        this.lbSessionID,
        ...this.lbTotalBets,
        this.jackpot(),
      ],
    }).attach(this)
  }

  protected override onLoad() {
    // What add returns is handed to addCleanup, so the registration ends together with this
    // component.
    this.addCleanup(this.controller.add(this))
  }

  updateInfo({ SessionID, CurrentState, AmountHuTaiXiu }: SessionInfo) {
    this.currentState = CurrentState
    const isOpen = CurrentState === BETTING || CurrentState === END_BETTING
    this.lbBigTimer.node.active = isOpen
    this.ring.node.active = CurrentState === BETTING
    // Without this line the red light would stay on after betting has ended, until the next
    // updateTimerInfo.
    if (CurrentState !== BETTING) this.alarm.active = false
    this.nodeTimer.active = !isOpen
    this.lbSessionID.text = `#${SessionID}`
    // With a jackpot of 0 or none at all, the number shown last stays.
    if (AmountHuTaiXiu) numberTo(this.lbJackpot, AmountHuTaiXiu, counting)
    this.showStatus()
  }

  updateStakes({ total }: Stakes) {
    // The index in lbTotalBets is also the side's index in total, because the labels were made in
    // the order of sideX.
    for (const [side, label] of this.lbTotalBets.entries()) numberTo(label, total[side]!, counting)
  }

  updateTimerInfo(seconds: number) {
    // True from 5 down to 0, but only while bets are open. When betting has ended the big digits
    // are still visible, without alarm, beat or sound.
    const isLate = seconds <= hurry && this.currentState === BETTING
    this.lbBigTimer.text = String(seconds).padStart(2, '0')
    this.lbBigTimer.colour = isLate ? colour.red300 : null
    this.alarm.active = isLate
    this.lbTimer.text = String(seconds)
    // With 25 seconds left the share is 25 / 50 = 0.5, and with 6 it is 0.12. At 5 the divisor
    // changes, so the ring jumps back to 5 / 5 = 1 and then loses a fifth with each second.
    this.ring.share = seconds / (isLate ? hurry : bettingTime)
    this.ring.colour = isLate ? colour.red500 : colour.gold500
    if (isLate) this.beat()
    // The exact comparison asks for the balance at one second of the result phase and not at every
    // later one.
    if (this.currentState === RESULT && seconds === paid) this.controller.refreshAccountInfo()
  }

  updateConnection(connected: boolean) {
    this.isConnected = connected
    this.showStatus()
  }

  /** A movement and a sound for each of the last seconds. */
  private beat() {
    const { node } = this.lbBigTimer
    // Tweens of the previous beat must end first, or they would go on changing the scale and
    // opacity that are set anew below.
    for (const moved of [node, this.alarm]) stopTweens(moved)
    node.scale = 1.3
    tween(node).to({ scale: 1 }, 0.45, cubicOut)
    this.alarm.opacity = 255
    tween(this.alarm).to({ opacity: 90 }, 0.8)
    this.controller.playCue('countdown')
  }

  private showStatus() {
    const text = this.isConnected && this.currentState !== null ? statusOf[this.currentState] : offlineText
    // Session updates can repeat the same phase. The pieces are set only when the words differ, so
    // the text is not rebuilt for nothing.
    if (text !== this.status.text) this.status.pieces = [{ text, bold: true }]
  }

  private jackpot() {
    const plate = picture('taixiu-plate-54', { width: 330, height: 54 })
    const name = text('HŨ', 'tag', { x: -130 })
    this.lbJackpot.node.x = 16
    // Decided once, when the view is built. On a table without a jackpot the plate stays hidden,
    // even if updateInfo writes a number to it.
    return new Node({
      ...at(1060, 122),
      active: this.controller.table.jackpot,
      children: [plate, name, this.lbJackpot],
    })
  }
}
