import type { Card } from '../../kit/deck'
import { TLMNActionName as Action } from '../codes'
import { ownSeat, type Table } from '../table'
import { companions } from './companions'

/** The raised cards, in the order in which they were chosen. */
export type Selection = readonly Card[]

/**
 * Selects or deselects a card. In the player's turn, matching cards are selected with it. They stay when the card is
 * deselected.
 */
export function tapped(selection: Selection, card: Card, { best, hand, ownId, turn }: Table): Selection {
  if (selection.includes(card)) return selection.filter(other => other !== card)
  const more = turn?.id === ownId ? companions(hand, card, best) : []
  return [...selection, card, ...more.filter(other => !selection.includes(other))]
}

/** What the player can do now. */
export interface Controls {
  start: boolean
  play: boolean
  pass: boolean
  deselect: boolean
  sort: boolean
}

const none: Controls = { start: false, play: false, pass: false, deselect: false, sort: false }

export function controlsOf(table: Table, selection: Selection): Controls {
  const { offer, ownId, phase, plays, turn } = table
  const actions = turn?.id === ownId ? turn.actions : []
  if (actions.includes(Action.START_GAME)) return { ...none, start: true }
  const isDealing = plays.length === 0 && !turn
  if (phase !== 'playing' || !ownSeat(table)?.isPlaying || isDealing || actions.includes(Action.WAIT)) return none
  const isChosen = selection.length > 0
  return {
    start: false,
    play: isChosen && (offer !== null || actions.includes(Action.DANH_BAI)),
    pass: actions.includes(Action.BO_LUOT),
    deselect: isChosen,
    sort: true,
  }
}
