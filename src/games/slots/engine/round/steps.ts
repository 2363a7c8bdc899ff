import { getMultiplierByRoomId } from '#core/config/rooms'
import { EffectType } from '#core/kit/wins/EffectType'
import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import {
  type AccumulateGame,
  type BonusGame,
  collectedPrize,
  type SpinData,
  type SpinResult,
  symbolsOf,
  type X2Game,
} from '../results'
import type { SlotTheme } from '../theme'

/** How a win is shown over the reels. */
interface Win {
  type: EffectType
  prize: number
  lines: readonly PrizeLine[]
  /** After this many seconds the lines are shown one after another. If it is below 0, they stay lit together. */
  turnsAfter: number
  /** Seconds for which the amount counts. Without it, the panel's own time is used. */
  counting?: number
}

/** One thing that happens after the reels have stopped. The next step follows after `seconds`, or at once. */
export type Step = { seconds?: number } & (
  | { kind: 'balance' }
  | { kind: 'collect'; game: AccumulateGame }
  /** From now on the player may spin again. If he does, the steps that follow are dropped. */
  | { kind: 'ready' }
  /** Shows the wilds. With `stick` they stay in their cells, otherwise they fill their reels if the theme allows it. */
  | { kind: 'wilds'; isLoud: boolean; stick: boolean }
  | { kind: 'stopAuto' }
  | ({ kind: 'win' } & Win)
  | { kind: 'bonus'; game: BonusGame }
  | { kind: 'total'; prize: number }
  | { kind: 'freeSpinsLeft'; count: number }
  | { kind: 'freeSpinsWon'; count: number; coefficient: number }
  | { kind: 'startFreeSpins'; count: number }
  | { kind: 'x2'; stake: number; game: X2Game | null }
  | { kind: 'wait' }
  | { kind: 'freeSpinsOver'; prize: number }
  | { kind: 'endFreeSpins' }
  | { kind: 'next' }
)

/** Besides the result itself, the steps depend on this. */
export interface Situation {
  theme: SlotTheme
  isFast: boolean
  isFreeSpin: boolean
}

const jackpotSeconds = 2

/**
 * Seconds when the player has found all pieces. First he sees the pieces, then the prize, whose amount counts for
 * `counting` seconds. After that comes the rest of the result.
 */
const collected = { pieces: 3, prize: 5, counting: 1 }

/** The part of the result that is shown. Some servers send free spins in `FreeSpinData`, but not always. */
export const spinDataOf = (result: SpinResult, { theme, isFreeSpin }: Omit<Situation, 'isFast'>): SpinData =>
  (isFreeSpin && theme.freeSpins.data === 'FreeSpinData' && result.FreeSpinData) || result.SpinData

/** Everything that happens after the reels have stopped, in order. */
export function stepsOf(result: SpinResult, situation: Situation): Step[] {
  const { theme, isFreeSpin } = situation
  const data = spinDataOf(result, situation)
  const bonus = result.BonusGame?.BonusData ? result.BonusGame : null
  const winsFreeSpins = !isFreeSpin && data.TotalFreeSpin > 0
  const isPlain = !isFreeSpin && !data.IsJackpot && !bonus && !winsFreeSpins
  const rest = [
    ...wilds(data, situation),
    ...bigPrizes(result, data),
    ...(bonus ? [{ kind: 'bonus', game: bonus } as const] : []),
    ...(winsFreeSpins ? freeSpinsWon(data, theme) : usualSteps(result, data, situation)),
  ]
  const { AccumulateGame: game } = result
  const first: Step[] = [{ kind: 'balance' }, ...(game ? [{ kind: 'collect', game } as const] : [])]
  // After a plain result the player may spin again at once. He only misses some animations.
  return [...first, ...(isPlain ? readyFirst(rest) : rest)]
}

const readyFirst = (steps: readonly Step[]): Step[] => [
  { kind: 'ready' },
  ...steps.filter(({ kind }) => kind !== 'ready'),
]

function wilds(data: SpinData, { theme, isFast, isFreeSpin }: Situation): Step[] {
  if (!theme.wilds || !symbolsOf(data).some(icon => icon === theme.payTable.wild)) return []
  const { timings } = theme
  const stick = isFreeSpin && theme.wilds.stick
  if (isFreeSpin && theme.wilds.isBriefInFreeSpins)
    return [{ kind: 'wilds', isLoud: false, stick, seconds: timings.TIME_PLAY_EFFECT_EXPAND_WILD_FREE_SPIN }]
  const seconds = isFast ? timings.TIME_PLAY_EFFECT_EXPAND_WILD_FAST : timings.TIME_PLAY_EFFECT_EXPAND_WILD
  return [{ kind: 'wilds', isLoud: true, stick, seconds }]
}

/**
 * The jackpot, and the prize for all pieces. If both come together, the jackpot is shown while the player looks at the
 * pieces, so they take less time than one after the other.
 */
function bigPrizes({ AccumulateGame }: SpinResult, data: SpinData): Step[] {
  const prize = collectedPrize(AccumulateGame)
  const { pieces, counting, prize: seconds } = collected
  const shown = { kind: 'win', lines: data.IsJackpot ? data.PrizeLines : [], turnsAfter: -1 } as const
  const steps: Step[] = []
  if (data.IsJackpot) {
    const jackpot = { type: EffectType.JACKPOT, prize: data.PaylinePrize, seconds: prize > 0 ? pieces : jackpotSeconds }
    steps.push({ kind: 'stopAuto' }, { ...shown, ...jackpot })
  } else if (prize > 0) steps.push({ kind: 'wait', seconds: pieces })
  if (prize > 0) steps.push({ ...shown, type: EffectType.SUPER_WIN, prize, counting, seconds })
  return steps
}

function freeSpinsWon(data: SpinData, { timings, freeSpins }: SlotTheme): Step[] {
  return [
    ...(freeSpins.keepAuto ? [] : [{ kind: 'stopAuto' } as const]),
    { kind: 'total', prize: data.PaylinePrize },
    {
      kind: 'freeSpinsWon',
      count: data.TotalFreeSpin,
      coefficient: data.FreeCoefficient,
      seconds: timings.TIME_WAIT_START_FREE_SPIN,
    },
    { kind: 'startFreeSpins', count: data.TotalFreeSpin },
    { kind: 'ready' },
    { kind: 'next' },
  ]
}

function usualSteps(result: SpinResult, data: SpinData, situation: Situation): Step[] {
  const { theme, isFast, isFreeSpin } = situation
  const { timings } = theme
  const isLast = isFreeSpin && data.TotalFreeSpin === 0
  const shown = data.IsJackpot ? [] : win(result, data, situation)
  const lost = isFast ? timings.TIME_WAIT_LOST_FAST : timings.TIME_WAIT_LOST
  return [
    ...(isFreeSpin ? [{ kind: 'freeSpinsLeft', count: data.TotalFreeSpin } as const] : []),
    { kind: 'total', prize: isFreeSpin ? data.TotalPrize : data.PaylinePrize },
    ...(isLast ? [] : [{ kind: 'ready' } as const]),
    ...(data.PaylinePrize > 0 ? offer(result, theme) : []),
    ...shown,
    ...(shown.length > 0 || data.PaylinePrize > 0 ? [] : [{ kind: 'wait', seconds: lost } as const]),
    ...(isLast ? freeSpinsOver(data, situation) : []),
    { kind: 'next' },
  ]
}

function win({ BetValue, RoomID }: SpinResult, data: SpinData, { theme, isFast }: Situation): Step[] {
  const { timings } = theme
  const { PaylinePrize: prize, PrizeLines: lines } = data
  const isEmpty = prize <= 0
  if (isEmpty && !(theme.showsLinesWithoutPrize && lines.length > 0)) return []
  const isBig = !isEmpty && prize >= BetValue * getMultiplierByRoomId(RoomID)
  const normal = isFast ? timings.TIME_MONEY_EFFECT_NORMAL_WIN_FAST : timings.TIME_MONEY_EFFECT_NORMAL_WIN
  const big = isFast ? timings.TIME_MONEY_EFFECT_BIG_WIN_FAST : timings.TIME_MONEY_EFFECT_BIG_WIN
  const turnsAfter = isBig ? big : normal
  return [
    {
      kind: 'win',
      type: isBig ? EffectType.BIG_WIN : EffectType.NORMAL_WIN,
      prize,
      lines,
      turnsAfter,
      ...(isFast && { counting: timings.TIME_TWEEN_MONEY_FAST }),
      seconds: turnsAfter,
    },
  ]
}

function offer({ AccountID, SpinData: { DoubleSet }, X2Game = null }: SpinResult, { doubleUp }: SlotTheme): Step[] {
  if (doubleUp !== 'offered' || AccountID <= 0 || !(DoubleSet > 0)) return []
  return [{ kind: 'x2', stake: DoubleSet, game: X2Game }]
}

const freeSpinsOver = (data: SpinData, { theme: { timings, freeSpins }, isFast }: Situation): Step[] => [
  ...(freeSpins.summary ? [{ kind: 'freeSpinsOver', prize: data.TotalPrize } as const] : []),
  {
    kind: 'wait',
    seconds: isFast && freeSpins.endFast ? timings.TIME_WAIT_LOST_FAST : timings.TIME_WAIT_RESULT_FREE_SPIN,
  },
  { kind: 'endFreeSpins' },
  { kind: 'ready' },
]
