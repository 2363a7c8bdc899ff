/*
 * Shows one round of a list at a time and loads its bets from the server. turn is the single way
 * to change rounds: it moves the index, fills in what the list already knows, empties the bets and
 * totals, and starts fetch. fetch fills those in later, and only if the index is still the one it
 * started with. detailLayout builds the widgets once, and turn and fetch just change their
 * contents.
 */
import { listSize, popupWindow } from '#core/kit/PopupWindow'
import { moneyColumn, nameColumn, timeColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { faceByNumber } from '#games/kit/cards/faces'
import { DragonTigerGetSessionInfoCommand, type RoundBet } from './commands'
import type { PastRound } from './marks'
import { DragonTigerBetSide, sideNames } from './rules'

const { RONG, HOA, HO } = DragonTigerBetSide
/**
 * The order fixes which total belongs to which side: fetch writes totals by position in this
 * array.
 */
const sides = [RONG, HOA, HO] as const

/**
 * Builds the widgets and returns those that change later, together with the window. cards and
 * names hold the dragon at 0 and the tiger at 1, as turn expects.
 */
function detailLayout() {
  const turn = (icon: 'sign-left' | 'sign-right', caption: string) => iconButton({ face: 'icon-button', icon, caption })
  // The list begins with the newest round, so "next" goes towards its beginning.
  const [back, next] = [turn('sign-left', 'Phiên trước'), turn('sign-right', 'Phiên sau')]
  const cards = [0, 1].map(() => picture('card-back', { width: 62, height: 86 }))
  const names = [RONG, HO].map(side => text(sideNames[side]!, 'heading', { size: 34 }))
  const result = text('', 'strong', { colour: colour.gold300, size: 26 })
  const session = text('', 'caption', { pin: { top: 62 } })
  const totals = sides.map(() => text('', 'strong'))
  const bets = recordList<RoundBet>({
    height: 400,
    pin: { bottom: 24 },
    columns: [
      timeColumn(bet => bet.CreateTime, { width: 150, text: bet => Tool.convertUTCTime2(bet.CreateTime) }),
      nameColumn(bet => bet.UserName),
      { title: 'Cửa', width: 160, text: bet => sideNames[bet.BetSide] ?? '' },
      moneyColumn('Đặt cược', bet => bet.Bet, { width: 200 }),
      moneyColumn('Hoàn trả', bet => bet.Refund || '', { width: 200 }),
    ],
    empty: { text: 'Không có cược' },
  })
  const head = row({ gap: 26, pin: { top: 96 } }, [
    back,
    names[0]!,
    cards[0]!,
    stack({ width: 150, height: 86 }, [result]),
    cards[1]!,
    names[1]!,
    next,
  ])
  const sums = row({ gap: 90, pin: { top: 194 } }, totals)
  const content = stack(listSize, [session, head, sums, bets])
  const window = popupWindow({ title: 'CHI TIẾT PHIÊN', size: 'list', content })
  return { window, back, next, cards, names, result, session, totals, bets }
}

/** Shows a past round with the bets of all players. Two buttons lead to the rounds before and after it. */
export class SessionDetailView extends Component {
  private readonly ui = detailLayout()

  constructor(
    /** The newest round comes first. The list does not change while the popup is open. */
    private readonly rounds: readonly PastRound[],
    private index: number,
  ) {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    this.ui.next.onPress = () => this.turn(-1)
    this.ui.back.onPress = () => this.turn(1)
    // A step of 0 draws the round with which the popup was opened.
    this.turn(0)
  }

  private turn(by: number) {
    this.index += by
    const { ui, index, rounds } = this
    const round = rounds[index]
    // These limits keep the index inside the list. They are set before the check for a missing
    // round, so an empty list leaves both buttons off.
    ui.next.interactable = index > 0
    ui.back.interactable = index < rounds.length - 1
    if (!round) return
    ui.session.text = `Phiên: #${round.SessionID} - Ngày: ${Tool.convertUTCTime(round.CreateTime)}`
    ui.result.text = sideNames[round.Result] ?? ''
    ui.cards[0]!.frame = faceByNumber(round.DragonCard)
    ui.cards[1]!.frame = faceByNumber(round.TigerCard)
    // The loser's name is dimmed. After a tie both names stay at full opacity.
    for (const [i, side] of [RONG, HO].entries())
      ui.names[i]!.node.opacity = round.Result === side || round.Result === HOA ? 255 : 90
    // Emptied before the request, so the previous round's bets never stand under the new heading.
    // If the request fails, they stay empty.
    ui.bets.clear()
    for (const total of ui.totals) total.text = ''
    // Not awaited: the round's cards and result appear at once, and the bets follow.
    void this.fetch(round.SessionID)
  }

  private async fetch(sessionId: number) {
    // Remembers the round being asked for, since turn can change this.index during the wait.
    const { index } = this
    const answer = await this.whileAlive(DragonTigerGetSessionInfoCommand.execute({ sessionId }))
    // The player may have opened another round meanwhile.
    if (index !== this.index) return
    // Comes after the index check, so a failed request for a round that the player has left shows
    // no message.
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    // Anything but an array counts as no bets, which gives a total of 0 for each side.
    const bets = Array.isArray(answer.data) ? answer.data : []
    this.ui.bets.records = bets
    for (const [i, side] of sides.entries()) {
      // Adds up the stakes of all players on this side; refunds are not taken off.
      const sum = bets.filter(({ BetSide }) => BetSide === side).reduce((total, { Bet }) => total + Bet, 0)
      this.ui.totals[i]!.text = `${sideNames[side]}: ${Tool.formatNumber(sum)}`
    }
  }
}
