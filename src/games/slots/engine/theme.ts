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
 * The kinds of bonus games.
 * doors: the player picks until he finds nothing. Then he opens a door with a multiplier.
 * tiles: the same, but he also sees a multiplier and how many picks are left.
 * keys: he finds ten prizes. Keys do not count as prizes, and they raise the multiplier.
 * chests: he has a fixed number of picks. There are keys, too, and some prizes lie in chests on a second board.
 */
export type BonusKind = 'doors' | 'tiles' | 'keys' | 'chests'

/** How the wilds of a result are shown. The win follows after that. */
export interface Wilds {
  /** True if a wild fills its reel. Otherwise it looks like the other symbols. */
  grow: boolean
  /** True if a wild does not fill its reel during free spins, but stays in its cell until they are over. */
  stick: boolean
  /** True if wilds are shown for a shorter time during free spins. */
  isBriefInFreeSpins: boolean
}

/** "25.000" or "25K". */
export type AmountStyle = 'whole' | 'short'

/** The rules of a five-reel slot. The sandbox uses the same record. */
export interface SlotTheme {
  gameId: GameId
  hub: HubName
  /** The beginning of the paths for its history and its winners. */
  api: string
  /** The number of pay lines. All are chosen when a player enters a room. */
  lines: 20 | 25 | 30
  payTable: PayTable
  bonus: BonusKind
  /** The number that asks the server to finish a bonus game, if it is not the usual one for this kind. */
  bonusFinish?: number
  /** What the player collects with his spins. */
  collects: 'pieces' | 'points' | null
  /** How stakes are written. */
  amounts: { bet: AmountStyle; total: AmountStyle }
  timings: SlotTimings
  /** The order in which the reels start and stop. Reels that start together still stop from left to right. */
  reels: 'inOrder' | 'random' | 'together'
  /** Null if the pay table has no wild. */
  wilds: Wilds | null
  /** Symbols that appear only in results. The client never puts them on the reels by chance. */
  notOnIdleReels: readonly number[]
  /** More symbols that the client does not put on the reels during free spins. */
  notInFreeSpins: readonly number[]
  freeSpins: {
    /** The method that the client calls on the hub. */
    call: 'FreeSpin' | 'Spin'
    /** The part of a result that contains a free spin. */
    data: 'FreeSpinData' | 'SpinData'
    /** The part of "joinGame" that contains what unfinished free spins have won. */
    resumed: 'FreeSpinData' | 'SpinData'
    /** The message about new free spins contains either their number or their multiplier. */
    tells: 'count' | 'multiplier'
    /** True if the reels become smaller and get another frame and light. They also get new symbols. */
    changeScene: boolean
    /** True if the jackpot is hidden. This needs `changeScene`. */
    hideJackpot: boolean
    /** True if automatic spins go on when the player wins free spins. */
    keepAuto: boolean
    /** True if the pause after the last free spin is shorter when the player has chosen fast spins. */
    endFast: boolean
    /** True if a message at the end shows what all free spins have won together. */
    summary: boolean
    /** True if the help button opens the rules of free spins. */
    help: boolean
  }
  /** resumedOnly: the player cannot double a new win, but he can finish a double-up that he has left. */
  doubleUp: 'offered' | 'resumedOnly' | 'never'
  /** True if the card of the double-up is turned over as soon as the server has answered. */
  revealsCardAtOnce: boolean
  /** The jackpot is announced for this many seconds before its amount counts. */
  jackpotOpening: number
  /** True if the lines of a result are lit although they win nothing. */
  showsLinesWithoutPrize: boolean
  /** True if "updateJackpot" also changes the jackpots in the list of rooms. */
  jackpotOfEachRoom: boolean
  /** The numbers of the rooms for real money. */
  rooms: readonly number[]
}

/** How often a win can be doubled. */
export const doubleUpTurns = 3

/** The number of the room for trial play. */
export const trialRoom = 3

/** The stakes on a line in rooms 1 to 4, for games that are not in the portal's table of stakes. */
const usualBets = [100, 1000, 5000, 10_000]

export const lineBetOf = (gameId: string, room: number) => getRoomValue(gameId, room) ?? usualBets[room - 1]

export const wholeAmounts = { bet: 'whole', total: 'whole' } as const

/** The values that most slots share. */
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

/** Two slots whose wilds stay in their cells during free spins. */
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
    amounts: { bet: 'short', total: 'short' },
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
    amounts: { bet: 'short', total: 'whole' },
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
    amounts: wholeAmounts,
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
    amounts: wholeAmounts,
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

/** The numbers of all pay lines. */
export const allLines = ({ lines }: SlotTheme): readonly number[] => Array.from({ length: lines }, (_, i) => i + 1)
