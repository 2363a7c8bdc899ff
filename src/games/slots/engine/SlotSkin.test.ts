/*
 * Checks which look `lookOf` picks for a room, for the list of rooms and during free spins.
 */
import { expect, it, vi } from 'vitest'
import { picturesOf } from './pictures'
import { lookOf, type SlotSkin } from './SlotSkin'
import { firstState, type SlotState } from './state'

// PixiJS, which pictures bring along, asks which browser it runs in.
vi.hoisted(() => Object.assign(globalThis, { navigator: { userAgent: '' } }))

const pictures = picturesOf('natra')
/**
 * All looks share the same pictures, so `hour` serves as the label that tells them apart.
 */
const [list, cheap, middle, dear, free] = ['#0', '#1', '#2', '#3', '#free'].map(hour => ({ pictures, hour }))
const byRoom = { ...list!, rooms: [cheap!, middle!, dear!] } as Partial<SlotSkin> as SlotSkin

// Room 4 gives min(4, 3) - 1 = 2, the third look. Free spins count until they are null, so 0 left
// still shows '#free'.
it.each<[string, SlotSkin, number, Partial<SlotState>, string]>([
  ['the first room', byRoom, 1, {}, '#1'],
  ['the dearest room shares the third look', byRoom, 4, {}, '#3'],
  ['the list of rooms', byRoom, 4, { isChoosingRoom: true }, '#0'],
  ['free spins', { ...byRoom, freeSpins: free! }, 2, { freeSpins: 0 }, '#free'],
  ['free spins without a look of their own', byRoom, 2, { freeSpins: 3 }, '#2'],
])('%s', (_, skin, id, state, hour) => {
  const room = { id, bet: 1000, isTrial: false }
  expect(lookOf(skin, { ...firstState, room, isChoosingRoom: false, ...state }).hour).toBe(hour)
})
