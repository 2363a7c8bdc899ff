/*
 * Builds a fixed help page of four rows, each with an icon, a title and a note. It has no state
 * and reacts to no input, so SecurityView uses the returned node directly.
 */
import { accountPageSize } from '#core/windows/AccountTabs'
import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import { everywhere } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { panelHeight } from './panelHeight'

/**
 * Each row spans the whole page, because this panel has no card at the left as subjectPage does.
 */
const { width } = accountPageSize

/**
 * The background is pinned to all sides. The note wraps at the width less 130: padding takes 48,
 * the icon 60 and the gap 20, which is 128 and leaves 2 spare. Four rows of 114 use 456 of the
 * height, and 'between' spreads the rest as gaps. A fifth row or a taller one reduces those gaps.
 */
const point = (icon: FrameName, title: string, note: string) =>
  row({ width, height: 114, gap: 20, padding: [0, 24] }, [
    picture('row-light', { pin: everywhere }),
    picture(icon, { width: 60, height: 60 }),
    column({ gap: 4, align: 'start' }, [
      text(title, 'strong'),
      label({ text: note, style: 'caption', wrap: width - 130, align: 'left', lineHeight: 28 }),
    ]),
  ])

/** Explains how the security settings work together. */
export const infoPanel = () =>
  column({ width, height: panelHeight, justify: 'between' }, [
    point(
      'icon-mobile-phone',
      'Liên kết số điện thoại trước',
      'Mã OTP được gửi tới đó, và bạn lấy lại được mật khẩu khi quên.',
    ),
    point('icon-shield', 'Bật đăng nhập OTP', 'Người khác biết mật khẩu cũng không vào được nếu không có mã.'),
    point('icon-locked-with-key', 'Cất ZOL vào két', 'ZOL trong két không dùng để chơi. Bạn lấy ra bất cứ lúc nào.'),
    point(
      'icon-loudspeaker',
      'Không đưa mã OTP cho ai',
      'Nhân viên hỗ trợ không bao giờ hỏi mật khẩu hay mã OTP của bạn.',
    ),
  ])
