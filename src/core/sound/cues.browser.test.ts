/*
 * Presses one button under different stored switches. `openSound` connects the button's feedback
 * to `playCue`, and the button's own `sound` chooses the effect, or none with null.
 */
import { expect, it } from 'vitest'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { listen } from '#engine/sound/testing'
import { Pressable } from '#engine/widgets/pressable'
import { openSound } from './cues'

it('every press has a sound, unless the player has switched the sounds off', () => {
  openSound()
  const key = new Pressable()
  const root = new Node()
  root.attach(key)
  Node.plant(root)
  const press = (on: boolean) => {
    // Must come before the press, because `playCue` reads the switch at that moment.
    Tool.setItem('@Sound', on)
    const heard = listen()
    key.press()
    return heard()
  }
  expect(press(true)).toEqual(['tap'])
  expect(press(false)).toEqual([])
  key.sound = 'chip'
  expect(press(true)).toEqual(['chip'])
  key.sound = null
  expect(press(true)).toEqual([])
})
