import { PKAction } from '#games/cardrooms/holdem/codes'
import type { Card } from '#games/cardrooms/kit/deck'
import { wholeDeck } from '../deal'
import type { Fighter, Hand } from './Hand'
import { bestHand, compareHands } from './hands'

const { CHECK, BET, CALL, RAISE, FOLD, ALL_IN } = PKAction

export interface Choice {
  action: PKAction
  amount: number
}

const samples = 120

/** Draws this many cards at random. */
export function draw(from: readonly Card[], count: number): Card[] {
  const left = [...from]
  return Array.from({ length: count }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]!)
}

/** The chance that these cards win against unknown hands, from 0 to 1. */
function chanceOf(own: readonly Card[], community: readonly Card[], others: number): number {
  const hidden = wholeDeck.filter(card => !own.includes(card) && !community.includes(card))
  let won = 0
  for (let sample = 0; sample < samples; sample++) {
    const missing = 5 - community.length
    const drawn = draw(hidden, missing + 2 * others)
    const board = [...community, ...drawn.slice(0, missing)]
    const mine = bestHand([...own, ...board])
    const results = Array.from({ length: others }, (_, at) =>
      compareHands(mine, bestHand([...drawn.slice(missing + 2 * at, missing + 2 * at + 2), ...board])),
    )
    if (results.every(result => result >= 0)) won += 1 / (1 + results.filter(result => result === 0).length)
  }
  return won / samples
}

/**
 * What a careful player would do. It decides by its chance to win, and sometimes takes a risk. It knows only its own
 * cards.
 */
export function choose(hand: Hand, bot: Fighter): Choice {
  const { actions, toCall, community, fighters } = hand
  const others = fighters.filter(other => other !== bot && !other.folded).length
  const chance = chanceOf(bot.cards, community, others)
  /** 1 means an average chance among all players who are left. */
  const strength = chance * (others + 1)
  const money = fighters.reduce((sum, { total }) => sum + total, 0)
  const can = (action: PKAction) => actions.find(({ Action }) => Action === action)

  const mood = Math.random()
  const more = can(BET) ?? can(RAISE)
  const isBold = strength > 1.6 ? mood < 0.55 : strength > 1.2 ? mood < 0.15 : toCall === 0 && mood < 0.06
  if (more && isBold) {
    const wished = toCall + money * (0.4 + Math.random() * 0.5)
    const whole = Math.ceil(wished / 1000) * 1000
    return { action: more.Action, amount: Math.min(Math.max(whole, more.Min), more.Max) }
  }
  if (can(CHECK)) return { action: CHECK, amount: 0 }
  const isWorthIt = chance > (toCall / (money + toCall)) * (0.9 + mood * 0.3)
  if (isWorthIt && can(CALL)) return { action: CALL, amount: 0 }
  return { action: isWorthIt && can(ALL_IN) ? ALL_IN : FOLD, amount: 0 }
}
