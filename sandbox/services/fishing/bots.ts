/*
 * Keeps a fishing table busy with invented guests. Each call of `letBotsPlay` seats or removes at
 * most one bot, then gives the earlier ones a chance to shoot through the same `shoot` as players.
 * A guest without `push` counts as a bot.
 */
import { mirrored } from '#games/fishing/water/field'
import { gunPivot } from '#games/fishing/water/guns'
import { anyNumber } from '../../chance'
import { names } from '../../names'
import type { Guest, Table } from './Table'

let made = 0

/** A bot that shoots at the fish. */
export const bot = (): Guest => {
  const id = ++made
  return {
    id: 900_000 + id,
    playerId: `#BOT${id}`,
    nickname: names[id % names.length]!,
    purse: { cash: 2_000_000 + anyNumber(0, 40_000_000) },
    rfire: 0,
    idleSeconds: 0,
  }
}

/** Fills the free seats with bots, but leaves one for another player. */
export function letBotsPlay(table: Table) {
  // This list is older than the changes below: a new bot waits for the next call, and for one that
  // has just left `shoot` finds no seat.
  const bots = [...table.guests].filter(([, guest]) => !guest.push)
  if (table.guests.size < 3) table.sit(bot())
  if (table.isFull && bots.length) table.leave(bots[0]![1])
  for (const [seat, guest] of bots) {
    const fish = Math.random() < 0.45 && table.anyTarget()
    if (!fish) continue
    const pivot = mirrored(seat, gunPivot(0))
    const rad = Math.atan2(fish.y - pivot.y, fish.x - pivot.x)
    // The type stays the same for a bot's whole life: id 900001 leaves 1, so it fires type 2.
    table.shoot(guest, { rad, type: (guest.id % 4) + 1, target: -1, rapidFire: false })
  }
}
