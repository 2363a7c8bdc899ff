/*
 * Checks that only exact texts count as emotions.
 */
import { expect, test } from 'vitest'
import { emotionNames, emotionStr, indexOfEmotion } from './emotions'

// The numbers in the texts skip 17 to 19, so "20-burn_joss_stick" has index 16.
test.each([
  ['1-waaaht', 0],
  ['16-extreme', 15],
  ['20-burn_joss_stick', 16],
  ['25-BigSmile', 21],
  ['16-extreme ', -1],
  ['17-extreme', -1],
  ['', -1],
])('"%s" is emotion %i', (text, index) => {
  expect(indexOfEmotion(['demo01', text])).toBe(index)
})

test('every emotion has a name', () => {
  expect(emotionNames).toHaveLength(emotionStr.length)
})
