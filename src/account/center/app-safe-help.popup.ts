import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { type PopupWindow, popupWindow } from '#core/kit/PopupWindow'
import { column } from '#engine/layout'
import { label, text } from '#engine/widgets/label'
import { textButton } from '#engine/widgets/textButton'

const steps = {
  standard: [
    '1. Tải App OTP về điện thoại và đăng ký bằng số điện thoại của bạn.',
    '2. Vào Tài khoản, mục App OTP, nhập số điện thoại đó rồi bấm LẤY OTP.',
    '3. Mở App OTP, đọc mã vừa nhận và nhập vào ô Mã OTP.',
    '4. Bấm LIÊN KẾT. Từ nay mã OTP sẽ hiện ngay trong ứng dụng.',
  ],
  alternate: [
    '1. Tải App OTP về điện thoại và tạo tên đăng nhập.',
    '2. Vào Tài khoản, mục App OTP, nhập tên đăng nhập đó rồi bấm LẤY OTP.',
    '3. Mở App OTP, đọc mã vừa nhận và nhập vào ô Mã OTP.',
    '4. Bấm LIÊN KẾT. Từ nay mã OTP sẽ hiện ngay trong ứng dụng.',
  ],
}

/** What the code app is, and how an account is linked to it. */
export function create(): PopupWindow {
  const address = Config.getDownloadUrl()
  const lines = steps[Config.isAlternateEdition() ? 'alternate' : 'standard']
  return popupWindow({
    title: 'APP OTP',
    z: NoteDepth.POPUP_PORTAL,
    content: column({ width: 860, height: 590, padding: [62, 0, 32, 0], gap: 24, justify: 'center' }, [
      text('App OTP hiện mã ngay trên điện thoại, không phải chờ tin nhắn.', 'strong', { wrap: 820 }),
      column(
        { gap: 18, align: 'start' },
        lines.map(line => label({ text: line, wrap: 820, align: 'left', lineHeight: 32 })),
      ),
      address !== '' && textButton({ text: address, press: () => Config.openLink(address) }),
    ]),
  })
}
