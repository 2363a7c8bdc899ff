/*
 * Lays out the form for a new password and returns its fields and button. It has no behaviour of
 * its own, so checking and sending are left to the caller.
 */
import { CaptchaField } from '#core/kit/CaptchaField'
import { mainButton } from '#core/kit/formGrid'
import { passwordBox } from '../kit/passwordBox'
import { formWidth, type Subject, subjectPage } from '../kit/subjectPage'

const form = 'change-password'

export function changePassLayout() {
  // `autocomplete` uses the standard browser values that tell the old password, which may be
  // filled in, from the two boxes for a new one.
  const box = (placeholder: string, autocomplete: 'current-password' | 'new-password') =>
    passwordBox({ placeholder, autocomplete, form, width: formWidth })
  const oldPass = box('Mật khẩu cũ', 'current-password')
  const newPass = box('Mật khẩu mới', 'new-password')
  const rePassword = box('Nhập lại mật khẩu mới', 'new-password')
  const captcha = new CaptchaField({ form, width: formWidth })
  const confirm = mainButton({ text: 'ĐỔI MẬT KHẨU', width: formWidth })
  const subject: Subject = {
    full: true,
    icon: 'icon-locked-with-key',
    title: 'Đổi mật khẩu',
    note: 'Hãy chọn mật khẩu có cả chữ và số, và đừng cho ai biết.',
  }
  const node = subjectPage(subject, [oldPass, newPass, rePassword, captcha, confirm])
  return { node, oldPass, newPass, rePassword, captcha, confirm }
}
