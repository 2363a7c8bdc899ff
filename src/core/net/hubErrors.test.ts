/*
 * Checks which text a hub's result code gets and how it is shown, with unknown codes giving no
 * text at all.
 */
import { expect, it } from 'vitest'
import { hubErrorOf } from './hubErrors'

it.each([
  [-10, 'toast', 'Đầu vào không hợp lệ (-10)'],
  [-100, 'none', 'Mã xác nhận không chính xác (-100)'],
  [-1001, 'login', 'Phiên đăng nhập kết thúc, vui lòng đăng nhập lại!'],
  [-1003, 'toast', 'Bạn đặt quá nhanh (-1003)'],
  [-1, 'none', ''],
  [-77, 'none', ''],
])('result %i is shown as %s', (code, shown, text) => {
  expect(hubErrorOf(code)).toEqual({ text, shown })
})
