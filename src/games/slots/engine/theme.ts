import { GameId } from '#core/config/games'
import { getRoomValue } from '#core/config/rooms'
import { HubName } from '#core/net/hubs'
import { type PayTable, withoutWild, withWild, withWildOfTen } from './lines/payTable'
import {
  AquariumConfig,
  BBConfig,
  CowboyConfig,
  DragonBallConfig,
  SlotsConfig,
  type SlotTimings,
  ThuongHaiConfig,
  TKConfig,
} from './timings'

/**
 * doors: picks until an empty one, then a multiplier. tiles: the same, twelve at most. keys: ten prizes, keys come free
 * and multiply. chests: so many picks, keys among them.
 */
export type BonusKind = 'doors' | 'tiles' | 'keys' | 'chests'

/** The result waits until the wilds have shown themselves. */
export interface Wilds {
  /** It fills its reel. Else it is a symbol like any other. */
  grow: boolean
  /** In free spins it does not grow, but stays in its place for the whole series. */
  stick: boolean
  isBriefInFreeSpins: boolean
}

/** "25.000" or "25K". */
export type AmountStyle = 'whole' | 'short'

/** All that tells one five-reel slot from another, apart from its pictures. The sandbox plays by it, too. */
export interface SlotTheme {
  gameId: GameId
  hub: HubName
  /** Before the names of its history and top lists. */
  api: string
  /** Pay lines; all are chosen when a player enters a room. */
  lines: 20 | 25 | 30
  payTable: PayTable
  bonus: BonusKind
  /** Lets the server play the rest of a bonus game, where it is another number than its kind usually sends. */
  bonusFinish?: number
  /** What the player collects from spin to spin. */
  collects: 'pieces' | 'points' | null
  /** How stakes are written. */
  amounts: { bet: AmountStyle; total: AmountStyle }
  timings: SlotTimings
  /** In which order the reels start, and stop again. */
  reels: 'inOrder' | 'random' | 'together'
  /** None in games whose pay table has no wild. */
  wilds: Wilds | null
  /** Symbols that come with a result only. */
  notOnIdleReels: readonly number[]
  /** Symbols that never stand on idle reels during free spins. */
  notInFreeSpins: readonly number[]
  freeSpins: {
    call: 'FreeSpin' | 'Spin'
    data: 'FreeSpinData' | 'SpinData'
    /** Where "joinGame" tells what an unfinished series has won. */
    resumed: 'FreeSpinData' | 'SpinData'
    /** What the player is told that he has won: so many spins, or what they multiply by. */
    tells: 'count' | 'multiplier'
    /** The reels step back into a light of their own, and begin anew. */
    changeScene: boolean
    /** The fund is not shown meanwhile. */
    hideJackpot: boolean
    /** Auto spin goes on when free spins are won, and plays them. */
    keepAuto: boolean
    /** In fast mode the series also ends fast. */
    endFast: boolean
    /** Tells at the end what the series has won. */
    summary: boolean
    /** The help button explains free spins while they last. */
    help: boolean
  }
  /** Some never offer to double a win, but go on with a game that was left. */
  doubleUp: 'offered' | 'resumedOnly' | 'never'
  /** The card of the double-up turns as soon as the server has answered. */
  revealsCardAtOnce: boolean
  /** So many seconds a jackpot is announced before its amount counts. */
  jackpotOpening: number
  /** Lights the lines of a result also when it pays nothing. */
  showsLinesWithoutPrize: boolean
  /** "updateJackpot" tells the funds of all rooms. */
  jackpotOfEachRoom: boolean
  /** Rooms for money; trial play has a number of its own. */
  rooms: readonly number[]
}

/** A win can be doubled so often in a row. */
export const doubleUpTurns = 3

/** Trial play counts as this room. */
export const trialRoom = 3

/** Line bets of the rooms where the portal's table of bets has none. */
const usualBets = [100, 1000, 5000, 10_000]

export const lineBetOf = (gameId: string, room: number) => getRoomValue(gameId, room) ?? usualBets[room - 1]

/** What most have in common. */
const usual = {
  timings: SlotsConfig,
  reels: 'inOrder',
  wilds: null,
  payTable: withoutWild,
  bonus: 'doors',
  collects: null,
  amounts: { bet: 'whole', total: 'short' },
  notOnIdleReels: [],
  notInFreeSpins: [],
  freeSpins: {
    call: 'Spin',
    data: 'SpinData',
    resumed: 'SpinData',
    tells: 'count',
    changeScene: false,
    hideJackpot: false,
    keepAuto: true,
    endFast: false,
    summary: false,
    help: false,
  },
  doubleUp: 'offered',
  revealsCardAtOnce: false,
  jackpotOpening: 0,
  showsLinesWithoutPrize: false,
  jackpotOfEachRoom: true,
  rooms: [1, 2, 4],
} as const

/** The two whose wilds stick during free spins, which they ask for by a call of their own. */
const stickyWilds = {
  ...usual,
  lines: 25,
  payTable: withWildOfTen,
  wilds: { grow: true, stick: true, isBriefInFreeSpins: true },
  notInFreeSpins: [withWild.freeSpin, withWild.bonus],
  freeSpins: {
    call: 'FreeSpin',
    data: 'FreeSpinData',
    resumed: 'FreeSpinData',
    tells: 'multiplier',
    changeScene: true,
    hideJackpot: false,
    keepAuto: false,
    endFast: false,
    summary: false,
    help: true,
  },
} as const

const themes: readonly SlotTheme[] = [
  {
    ...stickyWilds,
    gameId: GameId.ZEV_ORO,
    hub: HubName.EgyptHub,
    api: 'api/egypt/',
    freeSpins: { ...stickyWilds.freeSpins, summary: true },
  },
  {
    ...stickyWilds,
    gameId: GameId.RIZADAR,
    hub: HubName.RizAdarHub,
    api: 'api/GirlJump/',
    freeSpins: { ...stickyWilds.freeSpins, hideJackpot: true },
  },
  {
    ...usual,
    gameId: GameId.RUVADIRU,
    hub: HubName.ThreeKingdomHub,
    api: 'api/tayduky/',
    lines: 20,
    bonus: 'chests',
    timings: TKConfig,
    doubleUp: 'resumedOnly',
  },
  {
    ...usual,
    gameId: GameId.RE_VOD,
    hub: HubName.AquariumHub,
    api: 'api/Game/',
    lines: 30,
    bonus: 'keys',
    timings: AquariumConfig,
    reels: 'together',
    doubleUp: 'never',
  },
  {
    ...usual,
    gameId: GameId.RUVO_RAZO,
    hub: HubName.DragonBallHub,
    api: 'api/Game/',
    lines: 20,
    payTable: withWild,
    timings: DragonBallConfig,
    reels: 'random',
    wilds: { grow: false, stick: false, isBriefInFreeSpins: false },
    collects: 'points',
    revealsCardAtOnce: true,
    showsLinesWithoutPrize: true,
  },
  {
    ...usual,
    gameId: GameId.BUM_BUM,
    hub: HubName.BumBumHub,
    api: 'api/Game/',
    lines: 20,
    timings: BBConfig,
    doubleUp: 'resumedOnly',
  },
  {
    ...usual,
    gameId: GameId.RUZA_DOR,
    hub: HubName.CowboyHub,
    api: 'api/Cowboys/',
    lines: 25,
    bonus: 'tiles',
    collects: 'pieces',
    freeSpins: { ...usual.freeSpins, endFast: true },
    timings: CowboyConfig,
    notOnIdleReels: [withoutWild.jackpot],
    jackpotOpening: 1.2,
    showsLinesWithoutPrize: true,
    jackpotOfEachRoom: false,
  },
  {
    ...usual,
    gameId: GameId.VIREDI_REV,
    hub: HubName.ThuongHaiHub,
    api: 'api/DemThuongHai/',
    lines: 30,
    bonus: 'keys',
    timings: ThuongHaiConfig,
    reels: 'together',
    doubleUp: 'never',
  },
]

export function themeOf(gameId: string): SlotTheme {
  const theme = themes.find(one => one.gameId === gameId)
  if (!theme) throw new Error(`Game ${gameId} is no five-reel slot`)
  return theme
}

/** "1,2,3" is what a spin sends for its lines. */
export const allLines = ({ lines }: SlotTheme): readonly number[] => Array.from({ length: lines }, (_, i) => i + 1)
