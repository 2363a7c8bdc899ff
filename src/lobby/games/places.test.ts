import { expect, test } from 'vitest'
import { placeTiles } from './places'

const room = { width: 1350, height: 476, upperLeft: 538 }

test('beside the banner neighbours stand one below the other and run off the edge', () => {
  const places = placeTiles(19, room)
  expect(places.slice(0, 3)).toEqual([
    { x: 538, y: 0 },
    { x: 538, y: 245 },
    { x: 730, y: 0 },
  ])
  expect(places.at(-1)).toEqual({ x: 538 + 9 * 192, y: 0 })
})

test('a high window shows all games at once', () => {
  const places = placeTiles(19, { ...room, height: 1687 })
  expect(places[7]).toEqual({ x: 538 + 3 * 192, y: 245 })
  expect(places[8]).toEqual({ x: 0, y: 490 })
  expect(places[15]).toEqual({ x: 0, y: 735 })
  expect(Math.max(...places.map(({ x }) => x + 178))).toBeLessThanOrEqual(room.width)
})

test('where one more line has to hold the rest, that line runs off the edge', () => {
  const places = placeTiles(19, { ...room, height: 738 })
  expect(places.filter(({ y }) => y === 490)).toHaveLength(11)
  expect(places.at(-1)).toEqual({ x: 10 * 192, y: 490 })
})
