import { AccountTab } from '#core/config/tabs'
import { sideButton, tabbedWindow } from '#core/kit/tabbedWindow'
import { accountPageSize } from '#core/windows/AccountTabs'
import { column } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

const items = [
  { id: AccountTab.PROFILE, text: 'Hồ sơ', icon: 'icon-identification-card' },
  { id: AccountTab.SECURITY, text: 'Bảo mật', icon: 'icon-shield' },
  { id: AccountTab.CHANGE_PASS, text: 'Mật khẩu', icon: 'icon-locked' },
  { id: AccountTab.SAFE_PLUS, text: 'App OTP', icon: 'icon-mobile-phone' },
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

/** Shown for a page that is not built yet. */
export const emptyPage = (page: PageId) =>
  column({ ...accountPageSize, gap: 20, justify: 'center' }, [
    picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
    picture(items.find(({ id }) => id === page)!.icon, { width: 120, height: 120, opacity: 77 }),
    text('Chức năng sẽ sớm ra mắt!', 'caption', { size: 24 }),
  ])
