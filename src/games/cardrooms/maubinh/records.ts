import type { CardRecord } from '../kit/deck'
import type { GameHead } from '../kit/hostedTable'
import type { PlayerRecord } from '../kit/seats'
import type { MB_RESULT_TYPES, MB_SORT_CHI } from './codes'

// What the hub sends, in its own spelling.

/** Lit cards are those that make a line what it is. */
export interface MauBinhCard extends CardRecord {
  HighLight?: boolean
}

export interface MauBinhPlayer extends PlayerRecord {
  /** Thirteen cards, line by line. Those of others are hidden until they are laid down. */
  BaiRac?: MauBinhCard[]
  /** Won or lost in the whole game. */
  Money?: number
  BinhLung?: boolean
  MauBinhToiTrang?: MB_RESULT_TYPES
}

export type Players = Record<string, MauBinhPlayer>

export interface GameRecord extends GameHead {
  Players: Players
  /** Seconds until the cards are laid down. */
  GameLoop: { Elapsed: number }
}

export interface RoomRecord extends Omit<GameRecord, 'GameLoop'> {
  /** Account ids in the server's order, 0 for a free place. */
  Positions: number[]
}

export interface TimerRecord {
  AccountID: number
  AllowedActions: number[]
  TotalTime: number
  Time: number
}

/** A player in one step of the comparison. */
export interface StepEntry {
  /** 1 to 3: the lines. 4: all three together. */
  Index: number
  AccountID: number
  Money: number
  ResultFamily: MB_RESULT_TYPES
}

export interface ResultRecord {
  CountActivePlayer: number
  Players: Players
  GameLoop: {
    /** Above 0 when somebody's hand wins at once. */
    ToiTrang: number
    SessionResulted: { MauBinhResultList: StepEntry[] }
  }
}

/** "checkSortChi": what the three lines are worth, and the cards as the server has them. */
export type CheckArgs = [
  unread: unknown,
  unread: unknown,
  lines: MB_RESULT_TYPES[],
  state: MB_SORT_CHI,
  cards: MauBinhCard[],
]
