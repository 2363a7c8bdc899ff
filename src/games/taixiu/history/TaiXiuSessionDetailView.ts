/*
 * Fills the window of one past session and lets the player step through the list. What the history
 * already holds, such as the dice, the sum and the time, is shown at once, while the stakes, and
 * for a hash table the proof, are requested afterwards. An answer counts only if the index is
 * still the one for which it was requested, as a turn can overtake a request.
 */
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { opening } from '../opening'
import { type PastSession, sideOf, TaiXiuBetSide } from '../records'
import type { DiceController } from '../TaiXiuController'
import { commandsOf, type SessionBet } from './commands'
import { sessionDetailLayout } from './sessionDetailLayout'

const faint = 70

const sum = (bets: readonly SessionBet[], value: (bet: SessionBet) => number) =>
  bets.reduce((total, bet) => total + value(bet), 0)

/** The details of a past session. Buttons lead to the sessions before and after it. */
export class TaiXiuSessionDetailView extends Component {
  private readonly ui
  private readonly commands
  /** The list is copied when the window opens, so a new session does not change what the player reads. */
  private readonly sessions: readonly PastSession[]
  private index: number

  constructor(private readonly controller: DiceController) {
    super()
    this.ui = sessionDetailLayout(controller.table)
    this.commands = commandsOf(controller.table)
    const history = controller.getGameHistory()
    this.sessions = history.filter(({ CreatedDate }) => CreatedDate !== '')
    // The filter can shift positions, so the chosen session is looked up again by identity. If it
    // was filtered out, indexOf gives -1 and the window starts at 0.
    this.index = Math.max(0, this.sessions.indexOf(history[controller.getDetailIndex()]!))
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    this.ui.btnNext.onPress = () => this.turn(-1)
    this.ui.btnBack.onPress = () => this.turn(1)
    this.showSession()
    this.after(opening, () => void this.fetch())
  }

  /** The first session in the list is the newest. */
  private turn(by: number) {
    // A turn during the opening delay would otherwise leave the first timer running, and the new
    // session would be requested twice.
    this.cancelTimers()
    this.index += by
    this.showSession()
    void this.fetch()
  }

  private showSession() {
    const { index, sessions, ui } = this
    ui.btnNext.interactable = index > 0
    ui.btnBack.interactable = index < sessions.length - 1
    const session = sessions[index]
    // With an empty history both buttons are off, since 0 > 0 and 0 < -1 are false, and nothing
    // more is filled in.
    if (!session) return
    const { CreatedDate, DiceSum, FirstDice, SecondDice, SessionId, ThirdDice } = session
    const { convertUTCTime2, convertUTCTime3 } = Tool
    const time = this.controller.table.hash ? convertUTCTime3(CreatedDate) : convertUTCTime2(CreatedDate)
    ui.lbSessionID.text = `#${SessionId}${time && ` (${time})`}`
    for (const [i, face] of [FirstDice, SecondDice, ThirdDice].entries())
      ui.dice[i]!.frame = numberedFrame('taixiu-die', face)
    for (const [side, { glow, name, sum }] of ui.names.entries()) {
      // The position in ui.names is compared with a TaiXiuBetSide, so the layout must list the
      // sides in the order of their values.
      const hasWon = side === sideOf(DiceSum)
      glow.node.active = hasWon
      name.node.opacity = hasWon ? 255 : faint
      sum.text = hasWon ? String(DiceSum) : ''
    }
    // The old stakes and proof go before the new ones arrive, so they do not stand under another
    // session's number.
    for (const list of ui.bets) list.clear()
    for (const total of ui.totals) total.text = ''
    ui.proof?.show()
  }

  private async fetch() {
    const { commands, index, ui } = this
    const session = this.sessions[index]
    if (!session) return
    const query = { sessionId: session.SessionId }
    // Runs beside the request for the stakes. If it fails, the proof just stays empty and no
    // message appears.
    if (ui.proof) void this.fetchProof(query)
    const answer = await this.whileAlive(commands.TXGetSessionInfoCommand.execute(query))
    // While the data were loading, the player may have chosen another session.
    if (index !== this.index) return
    if (answer.ok) this.showBets(answer.data)
    else PopupController.showMessageError(answer.message)
  }

  private async fetchProof(query: { sessionId: number }) {
    const { commands, index, ui } = this
    const answer = await this.whileAlive(commands.TXMD5GetResultSessionInfoCommand.execute(query))
    if (answer.ok && index === this.index) ui.proof?.show(answer.data[0])
  }

  private showBets(bets: readonly SessionBet[]) {
    const { table } = this.controller
    for (const [side, list] of this.ui.bets.entries()) {
      const own = bets.filter(bet => (bet.BetSide === TaiXiuBetSide.TAI ? 0 : 1) === side)
      list.records = own
      const staked = sum(own, bet => bet.Bet)
      const refunded = sum(own, bet => bet.Refund)
      this.ui.totals[side]!.text = table.hash
        ? Tool.formatNumberKTX(staked)
        : `${Tool.formatNumber(staked)}          /          ${Tool.formatNumber(refunded)}`
    }
  }
}
