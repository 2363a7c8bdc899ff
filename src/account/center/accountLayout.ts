/*
 * Builds the frame around the account pages: a tab for each entry of `items`, with the history and
 * logout buttons at the foot, which are also returned so that the caller can give them handlers.
 */
import { AccountTab } from '#core/config/tabs'
import { sideButton, tabbedWindow } from '#core/kit/tabbedWindow'

/**
 * `PageId` is derived from these ids, so a new entry adds a tab and widens the type together.
 */
const items = [
  { id: AccountTab.PROFILE, text: 'Hồ sơ', icon: 'icon-identification-card' },
  { id: AccountTab.SECURITY, text: 'Bảo mật', icon: 'icon-shield' },
  { id: AccountTab.CHANGE_PASS, text: 'Mật khẩu', icon: 'icon-locked' },
  { id: AccountTab.SAFE_PLUS, text: 'App OTP', icon: 'icon-code-app' },
  { id: AccountTab.VIP, text: 'VIP', icon: 'icon-crown' },
  { id: AccountTab.INBOX, text: 'Hộp thư', icon: 'icon-envelope' },
] as const

/** Pages with a tab. The safe has none, because it is part of the security page. */
export type PageId = (typeof items)[number]['id']

export function accountLayout() {
  const history = sideButton({ text: 'Lịch sử' })
  const logout = sideButton({ kind: 'red', text: 'Đăng xuất' })
  return { ...tabbedWindow<PageId>({ title: 'TÀI KHOẢN', items, foot: [history, logout] }), history, logout }
}
