/*
 * Invents players with names, balances and chat lines, and turns them into the seat records that a
 * table sends.
 */
import type { SeatRecord } from '#games/tables/kit/seats'
import { anyNumber, anyOf } from '../../chance'
import { someNames } from '../../names'

/** An invented player. */
export interface Bot {
  id: number
  name: string
  avatar: number
  balance: number
}

const lines = [
  'Chào cả nhà!',
  'Ván này chắc thắng',
  '22-cool',
  'Theo tôi nào',
  '1-waaaht',
  'Đen quá...',
  'May mắn nhé!',
]

/**
 * Raised before use: the first bot gets id 900001 and avatar 1 + 900001 % 13 = 12.
 */
let lastId = 900_000

export const newBots = (count: number): Bot[] =>
  someNames(count).map(name => ({
    id: ++lastId,
    name,
    avatar: 1 + (lastId % 13),
    balance: 500_000 + anyNumber(0, 899) * 100_000,
  }))

export const seatOf = ({ id, name, avatar, balance }: Bot): SeatRecord => ({
  AccountID: id,
  Account: { NickName: name, Avatar: avatar, Balance: balance },
})

export const anyLine = () => anyOf(lines)
