/*
 * Checks what players type for names, passwords and one-time codes. Each check returns nothing
 * when the input is good and otherwise throws through `refuse`, so callers must run it before they
 * change an account.
 */
import type { Account, Accounts } from '../accounts'
import type { Codes } from '../codes'
import { refuse } from '../refusal'

const refused = -1
/**
 * Display names may have letters of any script, so Vietnamese accents pass. User names are limited
 * to plain Latin letters, digits and the underscore.
 */
const word = /^[\p{L}\p{N}_]{4,20}$/u
const plainWord = /^[a-z0-9_]{4,20}$/i

function checkNoBlank(what: string, name: string) {
  if (/\s/.test(name)) refuse(refused, `${what} không được có khoảng trắng`)
}

export function checkUserName(accounts: Accounts, name: string, owner?: Account) {
  checkNoBlank('Tên đăng nhập', name)
  if (!plainWord.test(name)) refuse(refused, 'Tên đăng nhập phải có từ 4 đến 20 chữ cái không dấu hoặc chữ số')
  const found = accounts.named(name)
  // With `owner` given, a player may keep the name that is already his.
  if (found && found !== owner) refuse(refused, 'Tên đăng nhập đã tồn tại')
}

export function checkDisplayName(accounts: Accounts, name: string, userName: string) {
  checkNoBlank('Tên hiển thị', name)
  if (!word.test(name)) refuse(refused, 'Tên hiển thị phải có từ 4 đến 20 chữ cái hoặc chữ số')
  if (name.toLowerCase() === userName.toLowerCase()) refuse(refused, 'Tên nhân vật không được trùng với Tên đăng nhập')
  // Ignores case, so "daigia01" is refused beside "DaiGia01". An account without a display name
  // gives undefined here and matches nothing.
  if (accounts.list().some(({ info }) => info.AccountName?.toLowerCase() === name.toLowerCase()))
    refuse(refused, 'Tên hiển thị đã tồn tại')
}

export function checkPassword(password: string) {
  if (password.length < 6) refuse(refused, 'Mật khẩu phải có ít nhất 6 ký tự')
}

/** Carries out what the player confirms with his code. If that is refused, the code can be used again. */
export function checkCode(codes: Codes, account: Account, typed: string, confirmed = () => {}) {
  if (!codes.knows(account, typed)) refuse(refused, 'Mã OTP không chính xác')
  confirmed()
  codes.use(account, typed)
}
