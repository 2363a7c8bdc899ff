/*
 * Opens the real stage with two popups over a lobby button and reads the titles of the page's
 * buttons, polling because they may follow a change of the nodes later.
 */
import { expect, it } from 'vitest'
import { everywhere, Node } from './node'
import { stage } from './stage'

import { shade } from './widgets/shade'
import { textButton } from './widgets/textButton'

it('the keyboard and screen readers reach only what no cover hides', async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await stage.open({ element, accessible: true })
  const within = () => [...document.querySelectorAll('button')].map(({ title }) => title).sort()

  // The shade comes before the button: a cover hides only earlier siblings, at its own level and
  // at each level above.
  const popup = (caption: string) =>
    new Node({ active: false, pin: everywhere, children: [shade(), textButton({ text: caption })] })
  const [first, second] = [popup('first'), popup('second')]
  stage.root.add(new Node({ children: [textButton({ text: 'lobby' }), first, second] }))
  await expect.poll(within).toEqual(['lobby'])

  first.active = second.active = true
  await expect.poll(within).toEqual(['second'])
  // Swaps the order of the siblings, so the same two covers now hide the other popup.
  first.toFront()
  await expect.poll(within).toEqual(['first'])
  first.destroy()
  second.active = false
  await expect.poll(within).toEqual(['lobby'])
})
