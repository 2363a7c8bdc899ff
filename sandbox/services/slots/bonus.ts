/*
 * Draws a complete bonus game from its kind and the line bet before the player picks anything. The
 * kind selects a function that draws the list of steps, and the total prize is worked out from
 * that list at once. `Play` then only counts the picks and pays this total at the end, so the
 * chosen positions do not change the prize.
 */
import { BonusPrizeId } from '#games/slots/engine/bonus/BonusPrizeId'
import type { BonusGame, BonusStep } from '#games/slots/engine/results'
import type { BonusKind } from '#games/slots/engine/theme'
import { anyNumber, anyOf } from '../../chance'

const prize = (bet: number, PrizeID: number = BonusPrizeId.P_X4): BonusStep => ({
  PrizeValue: bet * anyNumber(1, 4) * 5,
  PrizeID,
  Multiplier: 1,
})
/**
 * One object stands for all keys of a game, so a step must not be changed in place.
 */
const key: BonusStep = { PrizeValue: 0, PrizeID: BonusPrizeId.P_KEY, Multiplier: 1 }
const empty: BonusStep = { PrizeValue: 0, PrizeID: 0, Multiplier: 1 }

/** A key must not come last, because the game ends with the last pick. */
function withKeys(prizes: BonusStep[], keys: number) {
  const steps = [...prizes]
  // Inserting at the last index still leaves the final prize behind the key: with 10 steps, a key
  // at index 9 moves that prize to 10.
  for (let count = 0; count < keys; count++) steps.splice(anyNumber(0, steps.length - 1), 0, key)
  return steps
}

const { P_LUCK, P_X10, P_X15, P_X20, P_X4 } = BonusPrizeId
const chests = [P_X4, P_X4, P_LUCK, P_X10, P_X15, P_X20]

const steps: Record<BonusKind, (bet: number) => BonusStep[]> = {
  doors: bet => [...Array.from({ length: anyNumber(2, 8) }, () => prize(bet)), empty],
  tiles: bet =>
    [...Array.from({ length: anyNumber(2, 11) }, () => prize(bet)), empty].map((step, at) => ({
      ...step,
      Multiplier: 1 + Math.floor(at / 3),
    })),
  keys: bet =>
    withKeys(
      Array.from({ length: 10 }, () => prize(bet)),
      anyNumber(0, 3),
    ),
  chests: bet =>
    withKeys(
      Array.from({ length: 8 }, () => prize(bet, anyOf(chests))),
      anyNumber(0, 2),
    ),
}

/** Draws the whole bonus game at once, because servers send it together with the spin. */
export function drawBonus(kind: BonusKind, lineBet: number): BonusGame {
  const BonusData = steps[kind](lineBet)
  const found = BonusData.filter(({ PrizeID }) => PrizeID === BonusPrizeId.P_KEY).length
  const byKeys = kind === 'keys' || kind === 'chests'
  const Multiplier = byKeys ? 1 : anyNumber(1, 5)
  // Each key adds the sum once more: a sum of 300 with two keys pays 300 * 1 * 3 = 900.
  const sum = BonusData.reduce((total, { PrizeValue }) => total + PrizeValue, 0)
  return {
    BonusData,
    CurrentStep: 0,
    Position: '',
    Multiplier,
    TotalStep: BonusData.length,
    PrizeValue: sum * Multiplier * (1 + found),
  }
}
