import { AccountTab } from '#core/config/tabs'
import { popupWindow } from '#core/kit/PopupWindow'
import { accountPageSize } from '#core/windows/AccountTabs'
import { column, row, space } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { tabs as tabList } from '#engine/widgets/tabs'

const tabWidth = 200

const items = [
  { id: AccountTab.PROFILE, text: 'Hồ sơ', icon: 'icon-identification-card' },
  { id: AccountTab.SECURITY, text: 'Bảo mật', icon: 'icon-shield' },
  { id: AccountTab.CHANGE_PASS, text: 'Mật khẩu', icon: 'icon-locked' },
  { id: AccountTab.SAFE_PLUS, text: 'App OTP', icon: 'icon-mobile-phone' },
  { id: AccountTab.VIP, text: 'VIP', icon: 'icon-crown' },
  { id: AccountTab.INBOX, text: 'Hộp thư', icon: 'icon-envelope' },
] as const

/** The pages that have a tab; the safe is a part of the security page. */
export type PageId = (typeof items)[number]['id']

export function accountLayout() {
  const { height } = accountPageSize
  const tabs = tabList<PageId>({ vertical: true, items })
  const history = button({ kind: 'night', text: 'Lịch sử', height: 62, width: tabWidth, textSize: 26 })
  const logout = button({ kind: 'red', text: 'Đăng xuất', height: 62, width: tabWidth, textSize: 26 })
  const pages = new Node(accountPageSize)
  const window = popupWindow({
    title: 'TÀI KHOẢN',
    size: 'list',
    content: row({ height, gap: 22, y: -15 }, [
      column({ width: tabWidth, height, gap: 10 }, [tabs, space(), history, logout]),
      pages,
    ]),
  })
  return { window, tabs, history, logout, pages }
}

/** Stands in for a page that no room has built yet. */
export const emptyPage = (page: PageId) =>
  column({ ...accountPageSize, gap: 20, justify: 'center' }, [
    picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
    picture(items.find(({ id }) => id === page)!.icon, { width: 120, height: 120, opacity: 77 }),
    text('Chức năng sẽ sớm ra mắt!', 'caption', { size: 24 }),
  ])
