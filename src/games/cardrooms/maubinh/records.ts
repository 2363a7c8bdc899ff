import type { CardRecord } from '../kit/deck'
import type { GameHead } from '../kit/hostedTable'
import type { PlayerRecord } from '../kit/seats'
import type { MB_RESULT_TYPES, MB_SORT_CHI } from './codes'

// Messages of the server. The names are the server's. It may write null in place of an empty list, or leave it out.

/** `HighLight` marks the cards that count, such as the two cards of a pair. */
export interface MauBinhCard extends CardRecord {
  HighLight?: boolean
}

export interface MauBinhPlayer extends PlayerRecord {
  /** Thirteen cards, line by line. Other players' cards are hidden until the hands are compared. */
  BaiRac?: MauBinhCard[] | null
  /** What the player has won in the whole game. It is negative when he has lost. */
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
  /** The account id on each seat, in the server's order. It is 0 on a free seat. */
  Positions?: number[] | null
}

export interface TimerRecord {
  AccountID: number
  AllowedActions?: number[] | null
  TotalTime: number
  Time: number
}

/** A player in one step of the comparison. */
export interface StepEntry {
  /** 1 to 3 are the lines. 4 compares all three together. */
  Index: number
  AccountID: number
  Money: number
  ResultFamily: MB_RESULT_TYPES
}

export interface ResultRecord {
  CountActivePlayer: number
  Players: Players
  GameLoop: {
    /** It is above 0 when a hand wins at once. */
    ToiTrang: number
    SessionResulted: { MauBinhResultList?: StepEntry[] | null }
  }
}

/** Arguments of "checkSortChi": the value of each line, and the cards in the server's order. */
export type CheckArgs = [
  unread: unknown,
  unread: unknown,
  lines: MB_RESULT_TYPES[],
  state: MB_SORT_CHI,
  cards: MauBinhCard[],
]
