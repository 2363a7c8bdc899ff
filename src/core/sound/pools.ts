/*
 * Holds the tables from which `AudioPool` builds its sounds. A lookup takes two steps: `keys`
 * leads from an audio type to a slot, and `slots` leads from there to the clip. Several slots can
 * therefore use one clip and still have a source each, as `bonusClick` and `x2Click` do with
 * 'chip'. The optional fields decide what the two switches do to these sources.
 */
import type { PoolTable } from './AudioPool'
import { AudioTypes } from './AudioTypes'

/**
 * Returns the table unchanged and exists for its types. `Slot` is inferred from `slots` alone, so
 * a misspelled slot in `keys`, `muted` or `guard` does not compile.
 */
const pool = <Slot extends string>(table: PoolTable<Slot>) => table

/**
 * Shared by the slot games. Tables that spread it get the same props objects, so a change here
 * reaches all of them.
 */
const reelSlots = {
  musicBackground: { clip: 'riverFair', loop: true },
  normalWin: { clip: 'win' },
  bigWin: { clip: 'bigWin' },
  getBonus: { clip: 'sparkle' },
  spin: { clip: 'reelTurn' },
  stopSpin1: { clip: 'reelStop1' },
  stopSpin2: { clip: 'reelStop2' },
  stopSpin3: { clip: 'reelStop3' },
  stopSpin4: { clip: 'reelStop4' },
  stopSpin5: { clip: 'reelStop5' },
} as const

/**
 * `as const` is needed: as plain strings, the values would not fit the slot names that `PoolTable`
 * expects. BACKGROUND makes the music available through `getAudioClip` as well, beside the music
 * switch.
 */
const reelKeys = {
  [AudioTypes.BACKGROUND]: 'musicBackground',
  [AudioTypes.NORMAL_WIN]: 'normalWin',
  [AudioTypes.BIG_WIN]: 'bigWin',
  [AudioTypes.GET_BONUS]: 'getBonus',
  [AudioTypes.SPIN]: 'spin',
  [AudioTypes.STOP_SPIN_1]: 'stopSpin1',
  [AudioTypes.STOP_SPIN_2]: 'stopSpin2',
  [AudioTypes.STOP_SPIN_3]: 'stopSpin3',
  [AudioTypes.STOP_SPIN_4]: 'stopSpin4',
  [AudioTypes.STOP_SPIN_5]: 'stopSpin5',
} as const

/**
 * Without `muted` and `soundDrivesMusic`, the sound switch leaves the music alone. If a window
 * removes `normalWin` through `own`, the sound switch has no effect on its pool.
 */
export const AudioPoolSlots = pool({
  slots: reelSlots,
  keys: reelKeys,
  guard: 'normalWin',
})

/** For slot games with a bonus game, double-up, a mini game and wilds that spread. */
export const AudioPoolEgypt = pool({
  slots: {
    ...reelSlots,
    bonusClick: { clip: 'chip' },
    bonusMiss: { clip: 'error' },
    bonusWin: { clip: 'coin' },
    openCard: { clip: 'card' },
    miniGameActive: { clip: 'yourTurn' },
    x2Click: { clip: 'chip' },
    x2Win: { clip: 'win' },
    expandWild: { clip: 'sparkle' },
  },
  keys: {
    ...reelKeys,
    [AudioTypes.BONUS_CLICK]: 'bonusClick',
    [AudioTypes.BONUS_MISS]: 'bonusMiss',
    [AudioTypes.BONUS_WIN]: 'bonusWin',
    [AudioTypes.OPEN_CARD]: 'openCard',
    [AudioTypes.MINI_GAME_ACTIVE]: 'miniGameActive',
    [AudioTypes.X2_CLICK]: 'x2Click',
    [AudioTypes.X2_WIN]: 'x2Win',
    [AudioTypes.EXPAND_WILD]: 'expandWild',
  },
  guard: 'normalWin',
})

export const AudioPoolBaCay = pool({
  slots: {
    musicBackground: { clip: 'teaHouse', loop: true },
    moveCard: { clip: 'card' },
    chipBet: { clip: 'chip' },
  },
  keys: { [AudioTypes.MOVE_CARD]: 'moveCard', [AudioTypes.CHIP_BET]: 'chipBet' },
  soundDrivesMusic: true,
})

/**
 * The same object, not a copy: a change to the table above changes this game too.
 */
export const AudioPoolTienLenMN = AudioPoolBaCay

/**
 * CHIP_BET sounds as 'coin' here and not as 'chip' like in the table above, because 'chip' already
 * stands for selecting one.
 */
export const AudioPoolXocXoc = pool({
  slots: {
    musicBackground: { clip: 'riverFair', loop: true },
    chipSelect: { clip: 'chip' },
    chipBet: { clip: 'coin' },
  },
  keys: { [AudioTypes.CHIP_SELECT]: 'chipSelect', [AudioTypes.CHIP_BET]: 'chipBet' },
  soundDrivesMusic: true,
})

/** Its music plays only while both switches are on. */
export const AudioPoolBacarat = pool({
  slots: {
    musicBackground: { clip: 'teaHouse', loop: true },
    moveCard: { clip: 'card' },
    chipBet: { clip: 'coin' },
    chipSelect: { clip: 'chip' },
  },
  keys: {
    [AudioTypes.CHIP_SELECT]: 'chipSelect',
    [AudioTypes.CHIP_BET]: 'chipBet',
    [AudioTypes.OPEN_CARD]: 'moveCard',
  },
  muted: ['chipBet', 'moveCard', 'musicBackground'],
})

/** For card rooms with community cards. */
export const AudioPoolCardGame = pool({
  slots: {
    musicBackground: { clip: 'teaHouse', loop: true, playOnLoad: true },
    chipSelect: { clip: 'chip' },
    chipBet: { clip: 'coin' },
    drawCard: { clip: 'card' },
    handWin: { clip: 'win' },
  },
  keys: {
    [AudioTypes.CHIP_SELECT]: 'chipSelect',
    [AudioTypes.CHIP_BET]: 'chipBet',
    [AudioTypes.DRAW_CARD]: 'drawCard',
    [AudioTypes.HAND_WIN]: 'handWin',
  },
  soundDrivesMusic: true,
  musicRuns: true,
})

/** For windows that fill the screen but have no sounds of their own: the lobby's music goes on. */
export const AudioPoolLobby = pool({
  slots: { musicBackground: { clip: 'lanternNight', loop: true } },
  keys: {},
})

/** For a game whose window other teams deliver. */
export const AudioPoolMonkey = pool({
  slots: {
    musicBackground: { clip: 'riverFair', loop: true },
    background: { clip: 'reelTurn', loop: true },
    readyGo: { clip: 'yourTurn' },
  },
  keys: { [AudioTypes.MONKEY_READY_GO]: 'readyGo', [AudioTypes.MONKEY_BG]: 'background' },
})
