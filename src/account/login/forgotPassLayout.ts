import { CaptchaField } from '#core/kit/CaptchaField'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { column, row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { textButton } from '#engine/widgets/textButton'
import { areas } from '../kit/numbers'
import { passwordBox } from '../kit/passwordBox'

const width = 900
const form = 'forgotten'

export function forgotPassLayout() {
  const username = editBox({
    placeholder: 'Tên tài khoản',
    icon: 'icon-identification-card',
    form,
    autocomplete: 'username',
    grow: 1,
  })
  const area = dropdown({ caption: 'Mã vùng', options: areas, value: '84', width: 250 })
  const phone = editBox({ placeholder: 'Số điện thoại', form, autocomplete: 'tel', numeric: true, width: 230 })
  const code = new OtpField({
    cooldownKey: '@TimeGetOTPForgotPass',
    channels: [otpChannels.bot, otpChannels.sms],
    width,
  })
  const newPassword = (placeholder: string) => passwordBox({ placeholder, autocomplete: 'new-password', form, grow: 1 })
  const password = newPassword('Mật khẩu mới')
  const rePassword = newPassword('Nhập lại mật khẩu mới')
  const captcha = new CaptchaField({ width: 560 })
  const confirm = button({ text: 'ĐỔI MẬT KHẨU', height: 72, grow: 1 })
  const back = textButton({ text: 'Đăng nhập' })

  const line = { width, gap: 14 }
  const node = column({ gap: 18 }, [
    text('Lấy mã OTP của số điện thoại đã liên kết, rồi đặt mật khẩu mới.', 'body', { size: 24 }),
    row(line, [username, area, phone]),
    code,
    row(line, [password, rePassword]),
    row(line, [captcha, confirm]),
    row({ height: 56, gap: 8 }, [text('Đã nhớ ra mật khẩu?'), back]),
  ])
  return { node, username, area, phone, code, password, rePassword, captcha, confirm, back }
}
