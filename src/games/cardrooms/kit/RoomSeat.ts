import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { stack } from '#engine/layout'
import { loop } from '#engine/loop'
import type { Node, NodeProps } from '#engine/node'
import type { Timer } from '#engine/timers'
import { stopTweens, tween } from '#engine/tween'
import { now } from '#engine/wallclock'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'
import { type SeatPlayer, type SeatProps, SeatView } from '#games/kit/SeatView'
import type { Turn } from './seats'
import { Tag, type TagWords } from './Tag'

/** Everything that a seat in a card room can show. */
export interface SeatLook {
  /** Null on a free seat. */
  player: SeatPlayer | null
  /** True makes the player paler, for example while he waits for the next game. */
  isAway?: boolean
  /** True when the player leaves as soon as the game ends. */
  isLeaving?: boolean
  turn?: Pick<Turn, 'endsAt' | 'total'> | null
  /** A word above the face, such as the player's last action or his result. */
  tag?: TagWords | null
  /** What the player has won. It is negative when he has lost. */
  change?: number
  /** The part of the result to which `change` belongs. The same amount is shown again for the next part. */
  step?: number
}

/** The mark of a player who leaves, at the outer side of his face. */
const leaving = { x: 44, y: 24, size: 38 }
/** Money that is paid rises from the middle of the face to its upper edge. */
const rise = { from: -10, to: 44, seconds: 1.2 }

/** A seat. What it shows depends only on the last look, not on earlier ones. */
export class RoomSeat extends Component {
  private readonly seat: SeatView
  private readonly light: Picture
  private readonly tag = new Tag({ y: 62 })
  private readonly leaving: Node
  private readonly paid = label({ style: 'heading', size: 32, active: false })
  private dimming: Timer | null = null
  private change = 0
  private step = 0

  constructor({ short, wonAt, ...props }: NodeProps & Pick<SeatProps, 'short' | 'wonAt'> = {}) {
    super()
    this.seat = new SeatView({ inRoom: true, showsFree: true, short, wonAt })
    this.light = picture('glow', { width: 250, height: 250, tint: colour.gold500, opacity: 120, active: false })
    const { size, x, y } = leaving
    this.leaving = stack({ x: (props.x ?? 0) > 0 ? x : -x, y, width: size, height: size, active: false }, [
      picture('dot', { width: size, height: size, tint: colour.red500 }),
      picture('sign-left', { width: size * 0.55, height: size * 0.55 }),
    ])
    stack(props, [this.light, this.seat, this.leaving, this.tag, this.paid]).attach(this)
  }

  /** What the player says shows beside him. */
  get chat() {
    return this.seat.chat
  }

  show({ change = 0, isAway = false, isLeaving = false, player, step = 0, tag, turn }: SeatLook) {
    const { seat } = this
    const isOther = seat.player?.nickName !== player?.nickName
    seat.seat(player)
    seat.setAway(isAway && player !== null)
    if (change !== this.change || step !== this.step || isOther) seat.showResult(change === 0 ? null : change)
    this.change = change
    this.step = step
    this.showTurn(turn ?? null)
    this.leaving.active = isLeaving && player !== null
    this.tag.show(player ? (tag ?? null) : null)
  }

  /** Shows for a moment what the player has got back. A negative amount is what he has paid. */
  showPaid(amount: number) {
    if (loop.paused) return
    const { node } = this.paid
    this.paid.text = `${amount < 0 ? '-' : '+'}${Tool.formatNumber(Math.abs(amount))}`
    this.paid.colour = amount < 0 ? colour.ivory : colour.jade300
    stopTweens(node)
    Object.assign(node, { active: true, opacity: 255, y: rise.from })
    tween(node)
      .to({ y: rise.to }, rise.seconds, cubicOut)
      .to({ opacity: 0 }, 0.3)
      .call(() => {
        node.active = false
      })
  }

  private showTurn(turn: Pick<Turn, 'endsAt' | 'total'> | null) {
    const left = turn ? (turn.endsAt - now()) / 1000 : 0
    this.light.node.active = left > 0
    this.dimming?.cancel()
    if (left > 0)
      this.dimming = this.after(left, () => {
        this.light.node.active = false
      })
    if (turn && left > 0) this.seat.turn.begin(left, turn.total)
    else this.seat.turn.end()
  }
}
