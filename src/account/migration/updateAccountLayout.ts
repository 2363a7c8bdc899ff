import { NoteDepth } from '#core/config/layers'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row } from '#engine/layout'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { mainButton } from '../kit/formButtons'
import { passwordBox } from '../kit/passwordBox'

const width = 880
const form = 'update-account'

export function updateAccountLayout() {
  const username = editBox({
    placeholder: 'Tên đăng nhập mới',
    icon: 'icon-identification-card',
    autocomplete: 'username',
    form,
    grow: 1,
  })
  const nickname = editBox({ placeholder: 'Tên nhân vật mới', icon: 'icon-crown', grow: 1 })
  const newPassword = (placeholder: string) => passwordBox({ placeholder, autocomplete: 'new-password', form, grow: 1 })
  const password = newPassword('Mật khẩu mới')
  const repassword = newPassword('Nhập lại mật khẩu')
  const otp = new OtpField({
    width,
    channels: [otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPForgotPass',
    active: false,
  })
  const passwords = row({ width, gap: 16, active: false }, [password, repassword])
  const update = mainButton({ text: 'CẬP NHẬT', width: 420 })
  const window = popupWindow({
    title: 'CẬP NHẬT TÀI KHOẢN',
    size: 'form',
    z: NoteDepth.POPUP_PORTAL,
    content: column({ width, gap: 22, y: -16 }, [
      text('Chọn tên đăng nhập và tên nhân vật cho trang mới.', 'body', { size: 24 }),
      row({ width, gap: 16 }, [username, nickname]),
      passwords,
      otp,
      update,
    ]),
  })
  return { window, username, nickname, passwords, password, repassword, otp, update }
}
