import { popupWindow } from '#core/kit/PopupWindow'
import { nameColumn, timeColumn } from '#core/kit/records/columns'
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
const panel = { width: 1220, height: 672 }
const short = (amount: number) => (amount ? Tool.formatMoneyToKMB(amount) : '')

const betList = (pin: { left?: number; right?: number }) =>
  recordList<RoundBet>({
    width: 568,
    height: 430,
    pin: { ...pin, bottom: 24 },
    columns: [
      timeColumn(bet => bet.CreateTime, { width: 110, text: bet => Tool.convertUTCTime3(bet.CreateTime) }),
      nameColumn(bet => bet.UserName),
      { title: 'Đặt', width: 90, align: 'right', text: bet => short(bet.Bet) },
      { title: 'Hoàn', width: 90, align: 'right', text: bet => short(bet.Refund) },
    ],
    empty: { text: 'Không có cược' },
  })

function detailLayout() {
  const turn = (icon: 'sign-left' | 'sign-right', caption: string) => iconButton({ face: 'icon-button', icon, caption })
  // The newest round comes first: "next" leads to a later one.
  const [back, next] = [turn('sign-left', 'Phiên trước'), turn('sign-right', 'Phiên sau')]
  const cards = [0, 1].map(() => picture('card-back', { width: 62, height: 86 }))
  const names = [RONG, HO].map(side => text(sideNames[side]!, 'heading', { size: 34 }))
  const result = text('', 'strong', { colour: colour.gold300, size: 26 })
  const totals = [RONG, HOA, HO].map(() => text('', 'caption'))
  const lists = [betList({ left: 32 }), betList({ right: 32 })]
  const head = row({ gap: 26, pin: { top: 66 } }, [
    back,
    names[0]!,
    cards[0]!,
    stack({ width: 190, height: 86 }, [result]),
    cards[1]!,
    names[1]!,
    next,
  ])
  const sums = row({ gap: 60, pin: { top: 164 } }, totals)
  const window = popupWindow({ title: 'CHI TIẾT PHIÊN', size: 'list', content: stack(panel, [head, sums, ...lists]) })
  return { window, back, next, cards, names, result, totals, lists }
}

/** A past round with everybody's bets, and the ways to the rounds before and after it. */
export class SessionDetailView extends Component {
  private readonly ui = detailLayout()

  constructor(
    /** The newest first. Rounds that end meanwhile don't move the one that is read. */
    private readonly rounds: readonly PastRound[],
    private index: number,
  ) {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    this.ui.next.onPress = () => this.turn(-1)
    this.ui.back.onPress = () => this.turn(1)
    this.turn(0)
  }

  private turn(by: number) {
    this.index += by
    const { ui, index, rounds } = this
    const round = rounds[index]
    ui.next.interactable = index > 0
    ui.back.interactable = index < rounds.length - 1
    if (!round) return
    ui.result.text = `#${round.SessionID}\n${sideNames[round.Result] ?? ''}`
    ui.cards[0]!.frame = faceByNumber(round.DragonCard)
    ui.cards[1]!.frame = faceByNumber(round.TigerCard)
    for (const [i, side] of [RONG, HO].entries())
      ui.names[i]!.node.opacity = round.Result === side || round.Result === HOA ? 255 : 90
    for (const list of ui.lists) list.clear()
    for (const total of ui.totals) total.text = ''
    void this.fetch(round.SessionID)
  }

  private async fetch(sessionId: number) {
    const { index } = this
    const answer = await this.whileAlive(DragonTigerGetSessionInfoCommand.execute({ sessionId }))
    // The player may have gone on.
    if (index !== this.index) return
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    const bets = Array.isArray(answer.data) ? answer.data : []
    const of = (side: number) => bets.filter(({ BetSide }) => BetSide === side)
    this.ui.lists[0]!.records = of(RONG)
    this.ui.lists[1]!.records = of(HO)
    for (const [i, side] of [RONG, HOA, HO].entries()) {
      const sum = of(side).reduce((total, { Bet }) => total + Bet, 0)
      this.ui.totals[i]!.text = `${sideNames[side]}: ${Tool.formatNumber(sum)}`
    }
  }
}
