import { column, row, space, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { toggle } from '#engine/widgets/toggle'

const width = 420

const line = (name: string, control: Child) => row({ width: width - 64, height: 62 }, [text(name), space(), control])

export function settingLayout() {
  const sound = toggle({ caption: 'Âm thanh' })
  const music = toggle({ caption: 'Nhạc nền' })
  const item = (name: string) => button({ kind: 'night', text: name, height: 62, width: width - 64, textSize: 26 })
  const buttons = {
    security: item('Bảo mật'),
    history: item('Lịch sử giao dịch'),
    inbox: item('Hộp thư'),
    password: item('Đổi mật khẩu'),
    support: item('Hỗ trợ OTP'),
  }
  const logout = button({ kind: 'red', text: 'Đăng xuất', height: 62, width: width - 64, textSize: 26 })
  const outside = shade({ opacity: 1 })
  const panel = column({ name: 'content', padding: 32, gap: 10, anchor: 1, pin: { right: 24, top: 100 } }, [
    picture('panel', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
    line('Âm thanh', sound),
    line('Nhạc nền', music),
    ...Object.values(buttons),
    logout,
  ])
  const node = stack({ name: 'setting', pin: { left: 0, right: 0, top: 0, bottom: 0 } }, [outside, panel])
  return { node, outside, panel, sound, music, logout, ...buttons }
}
