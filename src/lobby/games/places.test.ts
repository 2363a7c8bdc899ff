/*
 * Checks the layout of usual and large tiles with window sizes that lead to different branches: no
 * lines below the banner, lines scaled to fit, and one line that overflows.
 */
import { expect, test } from 'vitest'
import { placeLargeTiles, placeTiles } from './places'

const room = { width: 1350, height: 476, upperLeft: 538 }

test('beside the banner there are two lines, which reach beyond the right edge', () => {
  const places = placeTiles(19, room)
  expect(places.slice(0, 3)).toEqual([
    { x: 538, y: 0, scale: 1 },
    { x: 538, y: 245, scale: 1 },
    { x: 730, y: 0, scale: 1 },
  ])
  // Tiles fill each column downwards before moving right, so index 18 is in column 9 on the upper
  // line.
  expect(places.at(-1)).toEqual({ x: 538 + 9 * 192, y: 0, scale: 1 })
})

test.each([1687, 2700])('a window with the height %i shows all games, and all lines end at its right edge', height => {
  // Eight tiles stand beside the banner and 16 below. At height 1687 these fit six to a line with
  // a scale of about 1.19, at 2700 four to a line with about 1.79.
  const places = placeTiles(24, { ...room, height })
  expect(places[7]).toEqual({ x: room.width - 178, y: 245, scale: 1 })
  expect(places[8]).toMatchObject({ x: 0, y: 490 })
  expect(places[8]!.scale).toBeGreaterThan(1.15)
  expect(Math.max(...places.map(({ x, scale }) => x + 178 * scale))).toBeCloseTo(room.width)
  expect(Math.max(...places.map(({ y, scale }) => y + 231 * scale))).toBeLessThanOrEqual(height)
})

test('if there is space for only one more line, it reaches beyond the right edge', () => {
  const places = placeTiles(19, { ...room, height: 738 })
  // Eleven tiles remain for one line. Fitting them to the width would need a scale below 0.85, so
  // they keep scale 1 and overflow.
  expect(places.filter(({ y }) => y === 490)).toHaveLength(11)
  expect(places.at(-1)).toMatchObject({ x: 10 * 192, y: 490 })
})

test.each([
  ['the usual window', 1350, 476, 5, 'first is high'],
  ['a wide window', 1677, 476, 6, 'all equal'],
  ['a square window', 1350, 1088, 5, 'first is high'],
])('in %s, the large tiles of a small group fill the space beside the banner', (_, width, height, count, kind) => {
  const boxes = placeLargeTiles(count, { width, height, upperLeft: 292 })
  expect(boxes).toHaveLength(count)
  expect(Math.max(...boxes.map(box => box.x + box.width))).toBeCloseTo(width)
  expect(Math.max(...boxes.map(box => box.y + box.height))).toBeCloseTo(height, -1)
  expect(boxes[0]!.height > boxes[1]!.height).toBe(kind === 'first is high')
  // With the gap added to each box, the boxes must cover the area exactly, so a hole or an overlap
  // changes the sum. In the usual window it is 1072 * 490.
  const covered = boxes.reduce((sum, box) => sum + (box.width + 14) * (box.height + 14), 0)
  expect(covered).toBeCloseTo((width - 292 + 14) * (Math.max(...boxes.map(box => box.y + box.height)) + 14))
})
