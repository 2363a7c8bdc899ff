/*
 * Checks which buttons a table and a selection allow, and how tapping a card changes the
 * selection. Each case lays a few changed fields over a fresh sample table, so the cases do not
 * affect each other.
 */
import { expect, it } from 'vitest'
import { cardsFrom } from '../../kit/deck'
import { sampleTable } from '../sampleTable'
import { follow, type Table } from '../table'
import { controlsOf, type Selection, tapped } from './selection'

const own = (actions: number[]) => ({ ...sampleTable().turn!, actions })
/**
 * Has actions 1 and 2, yet they must not enable anything, because controlsOf reads the actions of
 * the player's own turn only.
 */
const other = { ...own([1, 2]), id: 2 }
const some = cardsFrom('3s')
const watching = () => {
  const { seats } = sampleTable()
  // Assigns into a copy of the seats, so the sample's own array stays as it was.
  return { seats: Object.assign([...seats], { 0: { ...seats[0]!, isPlaying: false } }) }
}

it.each<[string, Partial<Table>, Selection, string]>([
  ['between games the host starts', { phase: 'waiting', turn: own([1000]) }, [], 'start'],
  ['between games the others wait', { phase: 'waiting', turn: { ...other, actions: [1000] } }, some, ''],
  ['leading, nobody can pass', { turn: own([1]) }, some, 'play deselect sort'],
  ['in the own turn', { turn: own([1, 2]) }, some, 'play pass deselect sort'],
  ['in the own turn without a chosen card', { turn: own([1, 2]) }, [], 'pass sort'],
  ['when only passing is allowed', { turn: own([2]) }, some, 'pass deselect sort'],
  ['when there is nothing to do', { turn: own([-1]) }, some, ''],
  ['in the turn of another', { turn: other }, some, 'deselect sort'],
  ['when the cards may be played out of turn', { turn: other, offer: some }, some, 'play deselect sort'],
  ['while cards are dealt', { turn: null, plays: [] }, some, ''],
  ['who only watches', { ...watching(), turn: other }, [], ''],
  ['when the game is over', { phase: 'result', turn: own([]) }, some, ''],
])('%s', (_, change, selection, expected) => {
  const controls = controlsOf({ ...sampleTable(), ...change }, selection)
  // Names come out in the key order of Controls, so the expected text must list them as start,
  // play, pass, deselect, sort.
  const on = Object.entries(controls).flatMap(([name, isOn]) => (isOn ? [name] : []))
  expect(on.join(' ')).toBe(expected)
})

it('a play out of turn uses the offer up', () => {
  const table = { ...sampleTable(), turn: other, offer: some }
  const play = { Key: 1, Value: { Cards: some, Type: 0, Count: 1 } }
  const played = follow(table, 'danhBai', [1, 0, { Players: {}, GameLoop: { CurrTurnCards: [play] } }], 0)
  // A card is chosen here, so play could only be on through an offer or an allowed play action.
  expect(controlsOf(played, cardsFrom('3d')).play).toBe(false)
})

it('brings companions in the own turn only, and leaves them when the tapped card goes back', () => {
  const table = sampleTable()
  const [queen, ...rest] = cardsFrom('Qh Jh 10c Ks')
  const chosen = tapped([], queen!, table)
  expect(chosen).toHaveLength(4)
  // The tapped card stands first in the selection, so slice(1) is exactly its three companions.
  expect(tapped(chosen, queen!, table)).toEqual(chosen.slice(1))
  expect(tapped([], queen!, { ...table, turn: other })).toEqual([queen])
  expect(rest).toHaveLength(3)
})
