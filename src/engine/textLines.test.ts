/*
 * Checks how a text is split into letters, broken into lines and cut with an ellipsis. Each letter
 * is 10 wide in most tests, so a width of 70 holds seven letters. `linesOf` joins the placed
 * letters to one string per line again.
 */
import { expect, test } from 'vitest'
import { type LetterMeasure, lineWidths, setLines } from './textLines'

/** Every letter is 10 wide. */
const even: LetterMeasure = { advance: () => 10, kerning: () => 0 }

function linesOf(texts: readonly string[], width?: number, most?: number) {
  const lines: string[] = []
  for (const { letter, line } of setLines(
    texts.map(text => ({ text })),
    even,
    width,
    most,
  )) {
    // A line break is not placed as a letter, so an empty line leaves a gap in the line numbers.
    while (lines.length <= line) lines.push('')
    lines[line] += letter
  }
  return lines
}

// With one line of 70, "một hai" loses its last letter, because six letters and the ellipsis fill
// the 70 exactly.
test.each([
  ['a text that fits stays on its line', ['Chào bạn'], 80, undefined, ['Chào bạn']],
  ['lines break between words', ['một hai ba'], 70, undefined, ['một hai ', 'ba']],
  ['a word keeps together over two looks', ['ab c', 'de'], 50, undefined, ['ab ', 'cde']],
  ['a word longer than a line breaks anywhere', ['abcdefg'], 30, undefined, ['abc', 'def', 'g']],
  ['the server breaks lines, too', ['21:25\n03-04'], 200, undefined, ['21:25', '03-04']],
  ['also on Windows', ['👨‍👩‍👧\r\nb'], 200, undefined, ['👨‍👩‍👧', 'b']],
  ['empty lines at the beginning take no space', ['\n\nLý do'], 200, 1, ['Lý do']],
  ['what does not fit ends with an ellipsis', ['một hai ba bốn'], 70, 1, ['một ha…']],
  ['on its last line', ['một hai ba bốn'], 70, 2, ['một hai ', 'ba bốn']],
  ['marks that come apart are joined', ['Tie\u0302\u0301n'], 40, undefined, ['Tiến']],
  ['joined pictures are one letter', ['👨‍👩‍👧a'], 10, undefined, ['👨‍👩‍👧', 'a']],
  ['but not without end', [`${'👨\u200d'.repeat(99)}👨a`], 10, undefined, ['👨\u200d'.repeat(6), 'a']],
])('%s', (_, texts, width, most, lines) => {
  expect(linesOf(texts, width, most)).toEqual(lines)
})

test('a word that moves to the next line begins at the left', () => {
  const letters = setLines([{ text: 'ab cd' }], even, 40)
  // The c still fits at 30, but the d would end at 50. So both move, 30 is subtracted, and they
  // stand at 0 and 10.
  expect(letters.filter(({ line }) => line === 1).map(({ x }) => x)).toEqual([0, 10])
  expect(lineWidths(letters)).toEqual([20, 20])
})

test('an amount that was made small enough for its line stays in one piece', () => {
  const amount = [{ text: '5.000.000' }]
  const measure = { advance: (letter: string) => (letter === '.' ? 5.27 : 13.61), kerning: () => -0.13 }
  const [widest = 0] = lineWidths(setLines(amount, measure))
  const broken = Array.from({ length: 99 }, (_, i) => i + 1).filter(width => {
    const shrink = width / widest
    // The division gives `widest` back only up to a rounding error, which `setLines` has to
    // tolerate.
    return lineWidths(setLines(amount, measure, width / shrink)).length > 1
  })
  expect(broken).toEqual([])
})
