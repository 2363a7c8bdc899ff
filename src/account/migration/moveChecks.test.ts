import { expect, it } from 'vitest'
import { moveChecks } from './moveChecks'

const whole = { UserName: 'yen88', NickName: 'HoangYen', Otp: '123456', Password: 'matkhau1' }
const needed = { CutOffType: 1, UserType: 1, OtpNeed: true }

it.each([
  ['nothing filled in', { UserName: '', NickName: '' }, '', needed, 'Vui lòng nhập tên tài khoản mới'],
  ['no display name', { NickName: '' }, '', needed, 'Vui lòng nhập tên nhân vật mới'],
  ['no code, before equal names', { NickName: 'yen88', Otp: '' }, '', needed, 'Vui lòng nhập mã OTP'],
  ['no password', { Password: '' }, '', needed, 'Vui lòng nhập mật khẩu'],
  ['no second password', {}, '', needed, 'Vui lòng nhập mật khẩu xác nhận'],
  ['another second password', {}, 'matkhau2', needed, 'Mật khẩu xác nhận không đúng'],
  ['equal names', { NickName: 'yen88' }, 'matkhau1', needed, 'Tên nhân vật không được trùng với Tên đăng nhập'],
  ['all', {}, 'matkhau1', needed, undefined],
  [
    'names only, where no more is asked',
    { Otp: '', Password: '' },
    '',
    { ...needed, UserType: 0, OtpNeed: false },
    undefined,
  ],
])('the form with %s', (_what, changes, repeated, data, told) => {
  expect(moveChecks({ ...whole, ...changes }, repeated, data).find(([holds]) => !holds)?.[1]).toBe(told)
})
