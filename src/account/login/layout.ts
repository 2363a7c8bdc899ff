import { CaptchaField } from '#core/kit/CaptchaField'
import { mainButton } from '#core/kit/formGrid'
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row, space } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { textButton } from '#engine/widgets/textButton'
import { toggle } from '#engine/widgets/toggle'

/** The form stands at the right of the picture. */
export const formWidth = 538

/** The login popup contains all its panels. One is shown at a time, and the window is as large as that one. */
export const loginWindow = (panels: readonly Child[]) =>
  popupWindow({ title: 'ĐĂNG NHẬP', size: 'fit', content: column({}, panels) })

/** The picture at the side of a panel. A question and a button on it lead to another panel. */
export function sideArt(question: string, way: Child) {
  return new Node({
    width: 330,
    height: 502,
    children: [picture('login-art', { width: 330, height: 502 }), text(question, 'body', { y: -125 }), way],
  })
}

/** The button on that picture. */
export const sideButton = (text: string) => button({ kind: 'azure', text, width: 240, textSize: 30, y: -187 })

/** Stands at the end of a password field and shows the typed password. */
export const eyeButton = () =>
  iconButton({ icon: 'icon-eye', caption: 'Hiện mật khẩu', width: 60, iconSize: 38, pin: { right: 12 } })

const countries = [
  { value: 'Taiwan', text: 'Đài Loan' },
  { value: 'Japan', text: 'Nhật Bản' },
  { value: 'Korea', text: 'Hàn Quốc' },
] as const

export function loginLayout() {
  const register = sideButton('Đăng ký')

  const showPassword = eyeButton()
  const username = editBox({
    placeholder: 'Tên đăng nhập',
    icon: 'icon-identification-card',
    form: 'login',
    autocomplete: 'username',
    width: formWidth,
  })
  const password = editBox({
    placeholder: 'Mật khẩu',
    icon: 'icon-locked',
    form: 'login',
    autocomplete: 'current-password',
    password: true,
    tail: showPassword,
    width: formWidth,
  })
  const captcha = new CaptchaField({ form: 'login', width: formWidth })
  const remember = toggle({ caption: 'Nhớ mật khẩu' })
  const forgot = textButton({ text: 'Quên mật khẩu?' })
  const login = mainButton({ text: 'ĐĂNG NHẬP', width: formWidth })
  const facebook = button({ kind: 'azure', text: 'Facebook', height: 62, grow: 1, textSize: 26 })
  const country = dropdown({ caption: 'Quốc gia', options: countries, grow: 1 })

  const form = column({ gap: 14 }, [
    username,
    password,
    captcha,
    row({ width: formWidth, height: 56, gap: 16 }, [remember, text('Nhớ mật khẩu'), space(), forgot]),
    login,
    row({ width: formWidth, gap: 16 }, [facebook, country]),
  ])
  const node = row({ gap: 32 }, [sideArt('Chưa có tài khoản?', register), form])
  return {
    node,
    username,
    password,
    showPassword,
    captcha,
    remember,
    forgot,
    login,
    facebook,
    register,
    country,
  }
}
