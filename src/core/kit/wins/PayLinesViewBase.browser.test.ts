/*
 * Checks which lines, rims and pale cells a spin's win leaves at each moment, by stepping the loop
 * through the delay and the turns. The view gets six plain nodes for lines and six for rims, and a
 * subclass records when the turns begin.
 */
import { beforeEach, expect, test } from 'vitest'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { PayLinesViewBase } from './PayLinesViewBase'

const root = new Node()
Node.plant(root)
beforeEach(() => root.destroyChildren())

/**
 * Each line wins the cell with its own number and also cell 6, so cell 6 is framed whichever line
 * is shown.
 */
const won = [2, 5, 3].map(LineID => ({ LineID, Items: [LineID, 6] }))

function open() {
  const lines = Array.from({ length: 6 }, () => new Node())
  const ended: string[] = []
  class View extends PayLinesViewBase {
    protected override stopGameEffect() {
      ended.push('overlay')
    }
  }
  const rims = Array.from({ length: 6 }, () => new Node())
  const lost = new Set<number>()
  // `dim` counts cells from 0, but the set keeps them from 1, like the lists from `active`.
  const dim = (at: number, isLost: boolean) => void (isLost ? lost.add(at + 1) : lost.delete(at + 1))
  const view = new View({ nodeLines: lines, rims, dim })
  const board = new Node({ children: [...lines, ...rims] })
  board.attach(view)
  root.add(board)
  const active = (nodes: Node[]) => nodes.flatMap((node, i) => (node.active ? [i + 1] : []))
  return { view, lit: () => active(lines), framed: () => active(rims), dark: () => [...lost].sort(), ended }
}

test('shows all winning lines together, and then each for two seconds, again and again', () => {
  const { view, lit, framed, dark, ended } = open()
  expect([lit(), framed(), dark()]).toEqual([[], [], []])
  view.playEffect(won, 1)
  expect([lit(), framed(), dark()]).toEqual([
    [2, 3, 5],
    [2, 3, 5, 6],
    [1, 4],
  ])
  const seen = [1, 1.9, 0.2, 2, 2, 2].map(seconds => {
    loop.step(seconds)
    return lit()
  })
  expect(seen).toEqual([[2], [2], [5], [3], [2], [5]])
  expect(ended).toEqual(['overlay'])
  expect(dark()).toEqual([1, 2, 3, 4])
})

test('after a jackpot the lines stay together; the next spin ends everything', () => {
  const { view, lit, ended } = open()
  view.playEffect(won, -1)
  loop.step(20)
  expect(lit()).toEqual([2, 3, 5])
  view.playEffect(won, 1)
  // Stopping before the delay of 1 second is over cancels the timer, so the turns never begin and
  // `ended` stays empty.
  view.stopEffect()
  loop.step(20)
  expect([lit(), ended]).toEqual([[], []])
})
