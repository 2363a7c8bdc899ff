/*
 * Builds the widgets of the session window and hands them back without data, for the view to fill.
 * The names, totals and bets are matched by position, with TAI first and XIU second. A table with
 * a hash gets an extra row for the proof, and its bet lists are shorter to make room.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { nameColumn, timeColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { Tool } from '#core/tool'
import { column, row, stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { Picture, picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { TaiXiuBetSide } from '../records'
import { colourOfSide, nameOfSide } from '../sides'
import type { DiceTable } from '../table'
import type { SessionBet } from './commands'
import { proofView } from './proofView'

const width = 1156
/**
 * Two halves and the gap of 16 between them give the width: 570 + 16 + 570 = 1156.
 */
const half = 570
const headHeight = 116
const { TAI, XIU } = TaiXiuBetSide

/** The name of a side. If it has won, it is bright and shows the sum of the dice. */
function sideName(side: TaiXiuBetSide) {
  const glow = picture('glow', { width: 380, height: 170, tint: colour.gold500, opacity: 130, additive: true })
  const name = label({ text: nameOfSide(side).toUpperCase(), style: 'display', size: 68 })
  const sum = numberLabel({ size: 46, width: 70, colour: colour.ivory })
  // TAI stands left of the dice and XIU right, so the order is mirrored and the sum is on the
  // inner side, next to the dice.
  const words = row({ gap: 14 }, side === TAI ? [name, sum] : [sum, name])
  return { node: stack({ width: 300, height: headHeight }, [glow, words]), glow, name, sum }
}

function betList(table: DiceTable) {
  const money = (title: string, amount: (bet: SessionBet) => number) => ({
    title,
    width: 92,
    align: 'right' as const,
    text: (bet: SessionBet) => Tool.formatMoneyToKMB(amount(bet)),
  })
  // The proof row is 62 high and brings one more gap of 8. The lists give up 424 - 350 = 74 for
  // these 70.
  return recordList<SessionBet>({
    width: half,
    height: table.hash ? 350 : 424,
    columns: [
      timeColumn(bet => bet.CreateTime, {
        title: 'Giờ',
        width: 100,
        text: bet => Tool.convertUTCTime2(bet.CreateTime),
      }),
      nameColumn(bet => bet.UserName, table.hash ? { text: bet => bet.UserName ?? '' } : {}),
      money('Cược', bet => bet.Bet),
      money('Hoàn', bet => bet.Refund),
    ],
    rowHeight: 44,
    empty: { text: 'Không có người đặt' },
  })
}

const totalLabel = (side: TaiXiuBetSide) =>
  richText({ width: half, align: 'center', lines: 1, colour: colourOfSide(side) })

/** A past session: the dice stand between the two sides, and below are all stakes. */
export function sessionDetailLayout(table: DiceTable) {
  const turn = (icon: 'sign-left' | 'sign-right', caption: string) =>
    iconButton({ face: 'icon-button', icon, caption, width: 68 })
  const btnBack = turn('sign-left', 'Phiên trước')
  const btnNext = turn('sign-right', 'Phiên sau')
  const names = [sideName(TAI), sideName(XIU)]
  // The frames stay unset until a session is shown. The view fills them in the order of the first,
  // second and third die.
  const dice = [0, 1, 2].map(() => new Picture({ width: 62, height: 62 }))
  const lbSessionID = richText({ width: 340, align: 'center', lines: 1, colour: colour.mist })
  const totals = [totalLabel(TAI), totalLabel(XIU)]
  const bets = [betList(table), betList(table)]
  // Null for a table without a hash. The view uses this to decide whether it requests a proof.
  const proof = table.hash ? proofView() : null
  const head = row({ width, height: headHeight, justify: 'between' }, [
    btnBack,
    names[TAI]!.node,
    column({ gap: 8 }, [row({ gap: 10 }, dice), lbSessionID]),
    names[XIU]!.node,
    btnNext,
  ])
  const window = popupWindow({
    title: 'CHI TIẾT PHIÊN',
    size: 'list',
    content: column({ gap: 8, y: -20 }, [head, proof?.node, row({ gap: 16 }, totals), row({ gap: 16 }, bets)]),
  })
  return { window, btnBack, btnNext, names, dice, lbSessionID, totals, bets, proof }
}
