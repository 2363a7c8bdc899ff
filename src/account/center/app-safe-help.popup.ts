/*
 * Builds a popup that explains in numbered steps how to link the code app. The edition decides
 * whether the steps speak of a user name or a phone number.
 */
import { Config } from '#core/config'
import { type PopupWindow, popupWindow } from '#core/kit/PopupWindow'
import { column, row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { textButton } from '#engine/widgets/textButton'

const width = 860

const steps = (account: string) => [
  `Tải App OTP về điện thoại và đăng ký bằng ${account}.`,
  `Vào Tài khoản, mục App OTP, nhập ${account} đó rồi bấm LẤY OTP.`,
  'Mở App OTP, đọc mã vừa nhận và nhập vào ô Mã OTP.',
  'Bấm LIÊN KẾT. Từ nay mã OTP sẽ hiện ngay trong ứng dụng.',
]

/**
 * `i` counts from 0, so the first step shows 1. The text may be 730 wide: the padding (16 + 24),
 * the number (52) and one gap (20) take 112 of the 860, and 18 stay spare.
 */
const line = (step: string, i: number) =>
  row({ width, height: 76, gap: 20, padding: [0, 24, 0, 16] }, [
    picture('row-light', { pin: everywhere }),
    stack({ width: 52, height: 52 }, [picture('well', { pin: everywhere }), text(String(i + 1), 'amount')]),
    label({ text: step, maxWidth: width - 130, align: 'left' }),
  ])

/** Explains the code app and how to link an account to it. */
export function create(): PopupWindow {
  // When the address is empty, the last child below is `false` instead of a button.
  const address = Config.getDownloadUrl()
  const account = Config.isAlternateEdition() ? 'tên đăng nhập' : 'số điện thoại'
  return popupWindow({
    title: 'APP OTP',
    size: 'fit',
    content: column({ width, gap: 14 }, [
      text('App OTP hiện mã ngay trên điện thoại, không phải chờ tin nhắn.', 'strong', { maxWidth: width }),
      ...steps(account).map(line),
      address !== '' && textButton({ text: address, press: () => Config.openLink(address) }),
    ]),
  })
}
