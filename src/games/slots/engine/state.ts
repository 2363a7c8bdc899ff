import type { BonusGame, X2Game } from './results'

export interface SlotRoom {
  id: number
  /** On each line. */
  bet: number
  isTrial: boolean
}

/** A win that may be doubled. */
export interface DoubleUp {
  stake: number
  game: X2Game | null
  /** Its window is open. */
  isOpen: boolean
}

/**
 * Where a round stands.
 * idle: the player may spin. asked: a spin is on its way and has no result yet. turning: the reels turn, the result is
 * known. showing: the result is being shown and something of it must not be cut short.
 */
export type Phase = 'idle' | 'asked' | 'turning' | 'showing'

/** All that the parts of a slot window share. Its record is replaced with every change. */
export interface SlotState {
  /** None until the server has let the player into one. */
  readonly room: SlotRoom | null
  /** The room list covers the game. */
  readonly isChoosingRoom: boolean
  /** The connection stands and the server knows the room: a spin would be heard. */
  readonly isConnected: boolean
  readonly phase: Phase
  /** In rising order. */
  readonly lines: readonly number[]
  readonly isAutoSpin: boolean
  readonly isFastSpin: boolean
  /** Free spins left; none outside free spins. */
  readonly freeSpins: number | null
  /** Free spins that wait for the end of a bonus game. */
  readonly owedFreeSpins: number
  /** The bonus game that is being played. */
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

/** From the request to the last reel's stop. */
export const isSpining = ({ phase }: SlotState) => phase === 'asked' || phase === 'turning'

/** A window over the game asks for the player's move. */
const isPlayingAside = ({ bonus, doubleUp }: SlotState) => bonus !== null || doubleUp?.isOpen === true

export const canSpin = (state: SlotState) =>
  state.room !== null && state.isConnected && state.phase === 'idle' && !isPlayingAside(state)

/** Which controls answer, as the round goes on. */
export function controlsOf(state: SlotState) {
  const spin = canSpin(state)
  const { room, isAutoSpin, freeSpins, doubleUp } = state
  const betweenRounds = spin && !isAutoSpin && freeSpins === null
  return {
    spin,
    /** In place of the spin button. */
    stopAuto: isAutoSpin,
    betLines: betweenRounds && !room?.isTrial,
    rooms: betweenRounds && !room?.isTrial,
    trial: betweenRounds,
    x2: spin && doubleUp !== null,
  }
}
