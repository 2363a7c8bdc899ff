/*
 * Holds what forms for a first user name and password have in common: the fields, their checks,
 * and the step after the portal has accepted them.
 */
import { LoginController } from '#core/controllers/LoginController'
import type { Check } from '#core/kit/form'
import { type EditBox, editBox } from '#engine/widgets/editBox'
import { passwordBox } from '../kit/passwordBox'
import { changeAccount } from './account'

/** The fields for a new user name and password. */
export function credentialBoxes(form: string, width: number) {
  const password = (placeholder: string) => passwordBox({ placeholder, autocomplete: 'new-password', form, width })
  return {
    username: editBox({
      placeholder: 'Tên đăng nhập',
      icon: 'icon-identification-card',
      autocomplete: 'username',
      form,
      width,
    }),
    newPass: password('Mật khẩu'),
    rePassword: password('Nhập lại mật khẩu'),
  }
}

/**
 * The texts are read when this is called, so it must be called anew for each submission. The name
 * is trimmed, so spaces alone count as empty, but the passwords are taken as typed. The comparison
 * comes last, after both passwords are known to be filled in.
 */
export function credentialChecks(boxes: { username: EditBox; newPass: EditBox; rePassword: EditBox }): Check[] {
  const { username, newPass, rePassword } = boxes
  return [
    [username.text.trim(), 'Vui lòng nhập tên đăng nhập'],
    [newPass.text, 'Vui lòng nhập mật khẩu'],
    [rePassword.text, 'Vui lòng nhập lại mật khẩu'],
    [rePassword.text === newPass.text, 'Nhập lại mật khẩu không khớp'],
  ]
}

/** Remembers that the player can now sign in with a name and password. */
export function acceptCredentials(name: string, password: string) {
  // Call this only after the portal has accepted the values.
  LoginController.setUsername(name)
  LoginController.setPassword(password)
  changeAccount({ IsUpdatedFB: true })
}
