import { beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { iconButton } from './iconButton'
import { scrollView } from './scrollView'

let page: HTMLElement

beforeAll(async () => {
  page = document.body.appendChild(document.createElement('main'))
  page.style.cssText = 'position:fixed;inset:0;overflow:hidden'
  await stage.open({ element: page, accessible: true })
})

test('a button that a key reaches beyond the edge comes into view, and the page stays in place', async () => {
  const games = ['first', 'last'].map((caption, i) => iconButton({ caption, x: (i * 2 - 1) * 900 }))
  const list = scrollView({
    direction: 'horizontal',
    width: 1300,
    height: 200,
    content: new Node({ width: 1900, height: 200, children: games }),
  })
  stage.root.add(list)
  const last = () => document.querySelector<HTMLElement>('[title=last]')
  await expect.poll(last).not.toBeNull()
  last()!.focus()
  await expect.poll(() => list.offset).toBeGreaterThan(200)
  expect(page.scrollLeft).toBe(0)
  const { x, width } = games[1]!.node.bounds
  expect(x + width).toBeLessThanOrEqual(stage.canvas!.clientWidth)
})
