/*
 * Lays out a panel near the upper right corner over a shade: two switches, six menu rows and a red
 * logout button. It attaches no handlers. It returns the root node together with each control, so
 * the caller wires them up.
 */
import { column, row, space, stack } from '#engine/layout'
import { type Child, everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { menuRow } from '#engine/widgets/menuRow'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { toggle } from '#engine/widgets/toggle'

const width = 380

/**
 * Puts the name on the left and the control on the right, with the space node between them. The
 * row has the same width as the menu rows, so all lines of the panel end at the same edge.
 */
const line = (name: string, control: Child) =>
  row({ width, height: 62, padding: [0, 0, 0, 14] }, [text(name), space(), control])

export function settingLayout() {
  const sound = toggle({ caption: 'Âm thanh' })
  const music = toggle({ caption: 'Nhạc nền' })
  // The order of the keys is the order on the screen, because Object.values keeps it. The keys are
  // also spread into the result, so renaming one changes what the caller receives.
  const rows = {
    security: menuRow({ text: 'Bảo mật', icon: 'icon-shield', width }),
    password: menuRow({ text: 'Đổi mật khẩu', icon: 'icon-locked', width }),
    history: menuRow({ text: 'Lịch sử giao dịch', icon: 'icon-scroll', width }),
    transfer: menuRow({ text: 'Chuyển khoản', icon: 'icon-money-with-wings', width }),
    redeem: menuRow({ text: 'Đổi thưởng', icon: 'icon-wrapped-gift', width }),
    inbox: menuRow({ text: 'Hộp thư', icon: 'icon-envelope', width }),
  }
  const logout = button({ kind: 'red', text: 'Đăng xuất', height: 62, width, textSize: 26 })
  const outside = shade({ opacity: 1 })
  const panel = column({ name: 'content', padding: [20, 30, 30, 30], gap: 6, pin: { right: 24, top: 114 } }, [
    picture('panel', { pin: everywhere }),
    line('Âm thanh', sound),
    line('Nhạc nền', music),
    ...Object.values(rows),
    new Node({ height: 2 }),
    logout,
  ])
  // The shade comes before the panel, so the panel lies over it.
  const node = stack({ name: 'setting', pin: everywhere }, [outside, panel])
  return { node, outside, panel, sound, music, logout, ...rows }
}
