import { TaiXiuState } from '#core/config/taixiu'
import { LobbyTaiXiuController, type TaiXiuBoard } from '#core/controllers/LobbyTaiXiuController'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import type { Child, NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'

export interface TaiXiuTimerProps extends Omit<NodeProps, 'layout' | 'children'> {
  size: number
  /** The picture below the number. */
  face: Child
  before?: Child
  after?: Child
}

/** White while bets are possible and just after, yellow when the dice have fallen. */
const colourOf: Partial<Record<number, string>> = {
  [TaiXiuState.BETTING]: '#ffffff',
  [TaiXiuState.END_BETTING]: '#ffffff',
  [TaiXiuState.RESULT]: colour.gold500,
  [TaiXiuState.PREPARE_NEW_SESSION]: colour.gold500,
}

/** Seconds. If the table sends nothing for longer, it is not running. */
const longestSilence = 5

/** The countdown of the dice table. Hidden while the table is not running. */
export class TaiXiuTimer extends Component implements TaiXiuBoard {
  private readonly number
  private silence = 0

  constructor({ size, face, before, after, ...props }: TaiXiuTimerProps) {
    super()
    this.number = numberLabel({ size })
    row({ gap: 6, justify: 'center', ...props, active: false }, [face, before, this.number, after]).attach(this)
    this.addCleanup(LobbyTaiXiuController.add(this))
  }

  updateTimer(seconds: number, state: TaiXiuState) {
    this.silence = 0
    this.node.active = true
    this.number.text = String(seconds)
    const colour = colourOf[state]
    if (colour) this.number.colour = colour
  }

  protected override update(seconds: number) {
    this.silence += seconds
    if (this.silence > longestSilence) this.node.active = false
  }
}
