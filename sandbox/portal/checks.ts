import type { Account, Accounts } from '../accounts'
import type { Codes } from '../codes'
import { refuse } from '../refusal'

const refused = -1
const word = /^[\p{L}\p{N}_]{4,20}$/u
const plainWord = /^[a-z0-9_]{4,20}$/i

export function checkUserName(accounts: Accounts, name: string, owner?: Account) {
  if (!plainWord.test(name)) refuse(refused, 'Tên đăng nhập phải có từ 4 đến 20 chữ cái không dấu hoặc chữ số')
  const found = accounts.named(name)
  if (found && found !== owner) refuse(refused, 'Tên đăng nhập đã tồn tại')
}

export function checkDisplayName(accounts: Accounts, name: string, userName: string) {
  if (!word.test(name)) refuse(refused, 'Tên hiển thị phải có từ 4 đến 20 chữ cái hoặc chữ số')
  if (name.toLowerCase() === userName.toLowerCase()) refuse(refused, 'Tên nhân vật không được trùng với Tên đăng nhập')
  if (accounts.list().some(({ info }) => info.AccountName?.toLowerCase() === name.toLowerCase()))
    refuse(refused, 'Tên hiển thị đã tồn tại')
}

export function checkPassword(password: string) {
  if (password.length < 6) refuse(refused, 'Mật khẩu phải có ít nhất 6 ký tự')
}

export function checkCode(codes: Codes, account: Account, typed: string) {
  if (!codes.use(account, typed)) refuse(refused, 'Mã OTP không chính xác')
}
