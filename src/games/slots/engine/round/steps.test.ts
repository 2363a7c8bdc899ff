/*
 * Checks what happens after a spin, as a list of steps, and when each reel starts and stops. The
 * step tests build a server result with `result`, run it through `stepsOf` and compare a short
 * text from `textOf`, so a row shows order and seconds at a glance. The first table uses one theme
 * and varies the result, and the second covers what other themes do differently. The reel tests
 * call `reelPlan` directly, with fixed chances where the order is random.
 */
import { expect, it, vi } from 'vitest'
import { GameId } from '#core/config/games'
import { olderThemes } from '../olderThemes'
import type { BonusGame, SpinData, SpinResult } from '../results'
import { themeOf } from '../theme'
import { reelPlan } from './reelPlan'
import { type Situation, type Step, stepsOf } from './steps'

// PixiJS, which controllers bring along, asks which browser it runs in.
vi.hoisted(() => Object.assign(globalThis, { navigator: { userAgent: '' } }))

const nothing = [7, 8, 9, 7, 8, 9, 7, 8, 9, 7, 8, 9, 7, 8, 9]
/**
 * The copy keeps `nothing` free of wilds. Symbol 1 is the wild in the themes whose rows expect a
 * `wilds` step.
 */
const wild = Object.assign([...nothing], { 7: 1 })
const bonus = { BonusData: [{ PrizeValue: 100 }] } as unknown as BonusGame
const lines = [{ LineID: 1, Items: [6, 7, 8] }]

/** A result in room 1 with a stake of 100 on each line. There, 8.000 is a big win. */
function result(data: Partial<SpinData>, more: Partial<SpinResult> = {}): SpinResult {
  // Both records hold the same spin, so a row works whichever one the theme reads. `TotalFreeSpin`
  // is 0 unless a row sets it, which makes a free spin the last of its series.
  const spin = { SlotsData: nothing, PrizeLines: [], PaylinePrize: 0, TotalPrize: 0, TotalFreeSpin: 0, ...data }
  // The account id must be above 0, or doubling is not offered. The limit of 8.000 is this stake
  // of 100 times 80, the multiplier of room 1.
  const own = { AccountID: 5, RoomID: 1, BetValue: 100, BonusGame: null }
  return { ...own, SpinData: spin, FreeSpinData: spin, ...more } as SpinResult
}

/**
 * `TotalPrize` stays 0 here. That does not show in the texts, which leave prizes out.
 */
const won = (PaylinePrize: number, more: Partial<SpinData> = {}) => ({ PaylinePrize, PrizeLines: lines, ...more })

/** Writes the steps as a text. "ready win:BIG_WIN+5" has two steps, and the second one takes 5 seconds. */
function textOf(
  spin: SpinResult,
  { game = GameId.ZEV_ORO as GameId, ...more }: Partial<Situation & { game: GameId }> = {},
) {
  // `more` comes last, so a row can pass a whole `theme` that replaces the one of `game`.
  const situation = { theme: themeOf(game), isFast: false, isFreeSpin: false, ...more }
  // Only the kind, the detail and the seconds are written. Prizes, counts and stakes are not
  // compared, and a step with 0 seconds looks like one without any.
  return stepsOf(spin, situation)
    .map(step => `${step.kind}${detailOf(step)}${step.seconds ? `+${step.seconds}` : ''}`)
    .join(' ')
}

function detailOf(step: Step) {
  if (step.kind === 'wilds') return step.stick ? ':stick' : ''
  return step.kind === 'win' ? `:${step.type}` : ''
}

/**
 * The prize may be a number or a string, and the rows below use both. '0' must count as no prize,
 * so that only `collect` is added.
 */
const pieces = (PrizeValue: number | string) => ({
  Kernel: 2,
  Antiquity: 4,
  EndTime: 60,
  Accumulate: 5000,
  SpinID: 7,
  PrizeValue,
})

const free = { isFreeSpin: true }
const fast = { isFast: true }
const jackpot = { IsJackpot: true }

// In a plain result `ready` moves up to stand right after `balance`. A jackpot, a bonus game, won
// free spins or a running free spin keep it later, so the player cannot skip what comes before it.
// A jackpot also leaves out the `win` step for the lines, and as its prize is above 0, no `wait`
// for a lost spin follows.
it.each<[string, string, SpinResult, Parameters<typeof textOf>[1]?]>([
  ['nothing won', 'balance ready total wait+0.8 next', result({})],
  ['nothing won, fast', 'balance ready total wait+0.5 next', result({}), fast],
  ['one short of a big win', 'balance ready total win:NORMAL_WIN+2.25 next', result(won(7999))],
  ['a big win', 'balance ready total win:BIG_WIN+5 next', result(won(8000))],
  ['a big win, fast', 'balance ready total win:BIG_WIN+2.5 next', result(won(8000)), fast],
  ['room 2 asks for more', 'balance ready total win:NORMAL_WIN+2.25 next', result(won(8000), { RoomID: 2 })],
  ['room 4 for less', 'balance ready total win:BIG_WIN+5 next', result(won(5000), { RoomID: 4 })],
  ['wilds first', 'balance ready wilds+4 total wait+0.8 next', result({ SlotsData: wild })],
  ['wilds, fast', 'balance ready wilds+2 total wait+0.5 next', result({ SlotsData: wild }), fast],
  [
    'a win that can be doubled',
    'balance ready total x2 win:NORMAL_WIN+2.25 next',
    result(won(500, { DoubleSet: 500 })),
  ],
  [
    'no doubling in trial play',
    'balance ready total win:NORMAL_WIN+2.25 next',
    result(won(500, { DoubleSet: 500 }), { AccountID: -1 }),
  ],
  ['a jackpot', 'balance stopAuto win:JACKPOT+2 total ready next', result(won(900, jackpot))],
  [
    'a bonus game, and a line',
    'balance bonus total ready win:NORMAL_WIN+2.25 next',
    result(won(500), { BonusGame: bonus }),
  ],
  [
    'free spins, also with a line: the player cannot spin them away',
    'balance stopAuto total freeSpinsWon+2 startFreeSpins ready next',
    result(won(500, { TotalFreeSpin: 8 })),
  ],
  [
    'a free spin',
    'balance wilds:stick+0.5 freeSpinsLeft total ready wait+0.8 next',
    result({ SlotsData: wild, TotalFreeSpin: 3 }),
    free,
  ],
  [
    'the last free spin',
    'balance freeSpinsLeft total win:NORMAL_WIN+2.25 freeSpinsOver wait+2 endFreeSpins ready next',
    result(won(500)),
    free,
  ],
  [
    'a jackpot on the last free spin ends the series, too',
    'balance stopAuto win:JACKPOT+2 freeSpinsLeft total freeSpinsOver wait+2 endFreeSpins ready next',
    result(won(900, jackpot)),
    free,
  ],
])('%s', (_, steps, ...round) => {
  expect(textOf(...round)).toBe(steps)
})

// When free spins end fast, the first 0.5 s is the wait after a lost spin and the second is the
// wait before the series ends. With all pieces and a jackpot, the jackpot takes the 3 s meant for
// the pieces instead of its own 2 s, and the prize takes 5 s: 3 + 5 = 8, not 2 + 3 + 5 = 10.
it.each<[string, string, SpinResult, Parameters<typeof textOf>[1]]>([
  [
    'auto spin plays free spins',
    'balance total freeSpinsWon+2 startFreeSpins ready next',
    result({ TotalFreeSpin: 8 }),
    { game: GameId.RE_VOD },
  ],
  [
    'no wilds, never doubled',
    'balance ready total win:NORMAL_WIN+2 next',
    result(won(500, { DoubleSet: 500, SlotsData: wild })),
    { game: GameId.RE_VOD },
  ],
  [
    'wilds take as long in free spins',
    'balance wilds+0.7 freeSpinsLeft total ready wait+0.5 next',
    result({ SlotsData: wild, TotalFreeSpin: 3 }),
    { game: GameId.RUVO_RAZO, ...free },
  ],
  [
    'wilds that fill their reels in free spins, too, never stick',
    'balance wilds+0.7 freeSpinsLeft total ready wait+0.5 next',
    result({ SlotsData: wild, TotalFreeSpin: 3 }),
    { theme: olderThemes.thuycung, ...free },
  ],
  [
    'lines light without a prize',
    'balance ready total win:NORMAL_WIN+2.25 next',
    result({ PrizeLines: lines }),
    { game: GameId.RUZA_DOR },
  ],
  [
    'free spins also end fast',
    'balance freeSpinsLeft total wait+0.5 wait+0.5 endFreeSpins ready next',
    result({}),
    { game: GameId.RUZA_DOR, ...free, ...fast },
  ],
  [
    'one more piece collected',
    'balance collect ready total wait+0.8 next',
    result({}, { AccumulateGame: pieces('0') }),
    { game: GameId.RUZA_DOR },
  ],
  [
    'all pieces collected: their prize comes before that of the lines',
    'balance collect ready wait+3 win:SUPER_WIN+5 total win:NORMAL_WIN+2.25 next',
    result(won(500), { AccumulateGame: pieces('90000') }),
    { game: GameId.RUZA_DOR },
  ],
  [
    'all pieces collected with a jackpot: the result waits 8 s, not 10',
    'balance collect stopAuto win:JACKPOT+3 win:SUPER_WIN+5 total ready next',
    result(won(900, jackpot), { AccumulateGame: pieces(90_000) }),
    { game: GameId.RUZA_DOR },
  ],
])('other themes: %s', (_, steps, ...round) => {
  expect(textOf(...round)).toBe(steps)
})

it('reads free spins from their own record, unless the server sent none', () => {
  // The two prizes differ, so the `total` step tells which record was read. In a free spin it
  // carries `TotalPrize`.
  const [main, own] = [result({ TotalPrize: 1 }).SpinData, result({ TotalPrize: 900 }).SpinData]
  const prize = (FreeSpinData: SpinData | null) =>
    stepsOf(result({}, { SpinData: main, FreeSpinData }), {
      theme: themeOf('4'),
      isFast: false,
      isFreeSpin: true,
    }).find(step => step.kind === 'total')
  expect([prize(own), prize(null)]).toMatchObject([{ prize: 900 }, { prize: 1 }])
})

// A stop is the first wait plus turn times gap. For the last reel that is 1 + 4 × 0.4 = 2.6, and
// fast 0.5 + 4 × 0.25 = 1.5. Reels that start together still stop 0.2 s apart.
it.each<[string, GameId, boolean, number[], number[]]>([
  ['one by one', GameId.ZEV_ORO, false, [0, 0.4, 0.8, 1.2, 1.6], [1, 1.4, 1.8, 2.2, 2.6]],
  ['one by one, fast', GameId.ZEV_ORO, true, [0, 0.25, 0.5, 0.75, 1], [0.5, 0.75, 1, 1.25, 1.5]],
  ['together', GameId.RE_VOD, false, [0, 0, 0, 0, 0], [1, 1.2, 1.4, 1.6, 1.8]],
])('reels turn %s', (_, game, isFast, starts, stops) => {
  const plan = reelPlan(themeOf(game), isFast)
  // Sums of fractions are not exact, as 3 × 0.4 gives 1.2000000000000002, so times are compared in
  // hundredths.
  const rounded = (times: number[]) => times.map(time => Math.round(time * 100) / 100)
  expect(plan.map(({ reel }) => reel)).toEqual([0, 1, 2, 3, 4])
  expect([rounded(plan.map(({ start }) => start)), rounded(plan.map(({ stop }) => stop))]).toEqual([starts, stops])
})

it('reels that start in any order stop in the same', () => {
  // One chance is drawn for each reel, and the lowest goes first: 0.1 for reel 1, 0.2 for reel 3,
  // 0.5 for reel 0, 0.7 for reel 4 and 0.9 for reel 2.
  const chances = [0.5, 0.1, 0.9, 0.2, 0.7]
  const plan = reelPlan(themeOf(GameId.RUVO_RAZO), false, () => chances.shift()!)
  expect(plan.map(({ reel }) => reel)).toEqual([1, 3, 0, 4, 2])
  // Start and stop grow by the same gap, so each reel turns for 1 s before it stops.
  expect(plan.every(({ start, stop }) => Math.abs(stop - start - 1) < 1e-9)).toBe(true)
})
