/*
 * Checks the arithmetic of the race without any view: slots and gates, the length of a race, the
 * direction of the car and the droughts.
 */
import { expect, it } from 'vitest'
import { droughts } from './droughts'
import { carGates, PhiXeGate } from './rules'
import { braking, gateAt, placeAt, raceLength, ring, slotOf } from './track'

// MEC_GOLD is gate 3: 2 * 3 - 1 = 5 within its group, and position 4 adds 3 * 8, which gives slot
// 29. Gate 9 and position 5 are out of range and give 0.
it.each([
  [PhiXeGate.LABO_GOLD, 1, 1],
  [PhiXeGate.MEC_GOLD, 4, 29],
  [PhiXeGate.LABO_SILVER, 1, 2],
  [PhiXeGate.BMW_SILVER, 4, 32],
  [9, 1, 0],
  [3, 5, 0],
])('gate %i at position %i wins at slot %i', (GateID, Position, slot) => {
  expect(slotOf({ GateID, Position })).toBe(slot)
  if (slot) expect(gateAt(slot)).toBe(GateID)
})

// Places count from 0 and slots from 1. From 12 the car runs 64 - 12 + 20 - 1 = 71 slots to place
// 83, and 83 % 32 = 19 is slot 20.
it.each([
  [0, 1, 64],
  [31, 32, 64],
  [31, 1, 33],
  [12, 20, 71],
])('from place %i to slot %i the car runs %i slots and stands on it', (from, slot, length) => {
  expect(raceLength(from, slot)).toBe(length)
  const { x, y } = placeAt(from + length * braking(1))
  expect([x, y]).toEqual([ring[slot - 1]!.x, ring[slot - 1]!.y])
})

it('faces where it drives', () => {
  // The left bend gives -90, so the sign is dropped before comparing.
  const turns = [1, 8, 17, 24].map(slot => Math.abs(Math.round(placeAt(slot).angle)))
  expect(turns).toEqual([0, 90, 180, 90])
})

it('counts the races since each car has won', () => {
  const races = [{ GateID: 2 }, { GateID: 1 }, { GateID: 2 }]
  // Car 3 never wins here, so its count grows from row to row, while the winner of a row stands at
  // 0.
  expect(droughts(races).map(counts => counts.slice(0, 3))).toEqual([
    [1, 0, 1],
    [0, 1, 2],
    [1, 0, 3],
  ])
  expect(droughts([])).toEqual([])
  expect(droughts(races)[0]).toHaveLength(carGates.length)
})
