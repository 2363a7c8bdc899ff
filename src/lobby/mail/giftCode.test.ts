/*
 * Checks that the first marked code is cut out, that an unclosed mark yields no code, and that
 * null gives empty strings.
 */
import { expect, test } from 'vitest'
import { readContent } from './giftCode'

test.each([
  ['Tặng bạn <gc>TANTHU88</gc>. Dùng một lần.', 'Tặng bạn TANTHU88. Dùng một lần.', 'TANTHU88'],
  ['<gc>A1</gc> hoặc <gc>B2</gc>', 'A1 hoặc <gc>B2</gc>', 'A1'],
  ['Mã <gc>TANTHU88', 'Mã TANTHU88', ''],
  ['Không có mã', 'Không có mã', ''],
  [null, '', ''],
])('%s', (content, text, giftcode) => {
  expect(readContent(content)).toEqual({ text, giftcode })
})
