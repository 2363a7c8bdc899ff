import type { BonusGame, X2Game } from './results'

export interface SlotRoom {
  id: number
  /** The stake on each line. */
  bet: number
  isTrial: boolean
}

/** A win that the player may double. */
export interface DoubleUp {
  stake: number
  game: X2Game | null
  /** True while its window is open. */
  isOpen: boolean
  /** True as soon as the player has picked a card. Until then the server does not report this double-up. */
  isBegun: boolean
}

/**
 * idle: the player may spin. asked: a spin has been sent, and there is no result yet. turning: the result has arrived,
 * and the reels turn. showing: the reels have stopped, and the player must see the result before he may spin again.
 */
export type Phase = 'idle' | 'asked' | 'turning' | 'showing'

/** Everything that the parts of a slot share. Each change makes a new record. */
export interface SlotState {
  /** Null until the server has let the player into a room. */
  readonly room: SlotRoom | null
  /** True while the list of rooms is shown instead of the reels. */
  readonly isChoosingRoom: boolean
  /** True when there is a connection and the server has let the player into the room. */
  readonly isConnected: boolean
  readonly phase: Phase
  /** The chosen pay lines. The lowest number is the first. */
  readonly lines: readonly number[]
  readonly isAutoSpin: boolean
  readonly isFastSpin: boolean
  /** How many free spins are left. It is 0 until the result of the last one has been shown, and then null. */
  readonly freeSpins: number | null
  /** How many free spins begin when the bonus game is over. */
  readonly owedFreeSpins: number
  /** The bonus game, while the player plays it. */
  readonly bonus: BonusGame | null
  readonly doubleUp: DoubleUp | null
}

export const firstState: SlotState = {
  room: null,
  isChoosingRoom: true,
  isConnected: false,
  phase: 'idle',
  lines: [],
  isAutoSpin: false,
  isFastSpin: false,
  freeSpins: null,
  owedFreeSpins: 0,
  bonus: null,
  doubleUp: null,
}

export const totalBetOf = ({ room, lines }: SlotState) => (room?.bet ?? 0) * lines.length

/** True from the request until all reels have stopped. */
export const isSpining = ({ phase }: SlotState) => phase === 'asked' || phase === 'turning'

/** True while the bonus game or the double-up is open. */
const isInPopup = ({ bonus, doubleUp }: SlotState) => bonus !== null || doubleUp?.isOpen === true

export const canSpin = (state: SlotState) =>
  state.room !== null && state.isConnected && state.phase === 'idle' && !isInPopup(state)

/** Tells which controls the player can use now. */
export function controlsOf(state: SlotState) {
  const spin = canSpin(state)
  const { room, isAutoSpin, freeSpins, doubleUp } = state
  const betweenRounds = spin && !isAutoSpin && freeSpins === null
  return {
    spin,
    /** The button that stops automatic spins takes the place of the spin button. */
    stopAuto: isAutoSpin,
    betLines: betweenRounds && !room?.isTrial,
    rooms: betweenRounds && !room?.isTrial,
    trial: betweenRounds,
    x2: spin && doubleUp !== null,
  }
}
