import { NoteDepth } from '#core/config/layers'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { popupWindow } from '#core/kit/PopupWindow'
import { row } from '#engine/layout'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { passwordBox } from '../kit/passwordBox'

const width = 880
const form = 'update-account'

export function updateAccountLayout() {
  const username = editBox({
    placeholder: 'Tên đăng nhập mới',
    icon: 'icon-identification-card',
    autocomplete: 'username',
    form,
  })
  const nickname = editBox({ placeholder: 'Tên nhân vật mới', icon: 'icon-crown', form })
  const newPassword = (placeholder: string) => passwordBox({ placeholder, autocomplete: 'new-password', form, grow: 1 })
  const password = newPassword('Mật khẩu mới')
  const repassword = newPassword('Nhập lại mật khẩu')
  const otp = new OtpField({
    form,
    width,
    channels: [otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPForgotPass',
    active: false,
  })
  const passwords = row({ width, gap: 14, active: false }, [password, repassword])
  const update = mainButton({ text: 'CẬP NHẬT' })
  const window = popupWindow({
    title: 'CẬP NHẬT TÀI KHOẢN',
    size: 'fit',
    z: NoteDepth.POPUP_PORTAL,
    content: formGrid({ width }, [
      text('Chọn tên đăng nhập và tên nhân vật cho trang mới.', 'body', { size: 24 }),
      [username, nickname],
      passwords,
      otp,
      update,
    ]),
  })
  return { window, username, nickname, passwords, password, repassword, otp, update }
}
