import { CaptchaField } from '#core/kit/CaptchaField'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { row, space } from '#engine/layout'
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
    width: 340,
    form,
    autocomplete: 'username',
  })
  const area = dropdown({ caption: 'Mã vùng', options: areas, value: '84', field: true, width: 236 })
  const phone = editBox({ placeholder: 'Số điện thoại', form, autocomplete: 'tel', numeric: true, grow: 1 })
  const code = new OtpField({
    cooldownKey: '@TimeGetOTPForgotPass',
    channels: [otpChannels.bot, otpChannels.sms],
    form,
    width,
  })
  const newPassword = (placeholder: string) => passwordBox({ placeholder, autocomplete: 'new-password', form })
  const password = newPassword('Mật khẩu mới')
  const rePassword = newPassword('Nhập lại mật khẩu mới')
  const captcha = new CaptchaField({ form, width })
  const confirm = mainButton({ text: 'ĐỔI MẬT KHẨU' })
  const back = textButton({ text: 'Đăng nhập' })

  const node = formGrid({ width }, [
    row({ height: 44, gap: 8 }, [
      text('Lấy mã OTP của số điện thoại đã liên kết, rồi đặt mật khẩu mới.', 'caption'),
      space(),
      back,
    ]),
    row({ gap: 14 }, [username, area, phone]),
    code,
    [password, rePassword],
    captcha,
    confirm,
  ])
  return { node, username, area, phone, code, password, rePassword, captcha, confirm, back }
}
