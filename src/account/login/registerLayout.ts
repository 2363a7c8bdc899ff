import { CaptchaField } from '#core/kit/CaptchaField'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { row } from '#engine/layout'
import { everywhere } from '#engine/node'
import { editBox } from '#engine/widgets/editBox'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { textButton } from '#engine/widgets/textButton'
import { eyeButton, formWidth, sideArt, sideButton } from './layout'

const form = 'register'

const help = (caption: string) =>
  iconButton({ icon: 'icon-open-book', caption, width: 60, iconSize: 34, pin: { right: 12 } })

export function registerLayout() {
  const back = sideButton('Đăng nhập')
  const helpUsername = help('Cách đặt tên đăng nhập')
  const helpPassword = help('Cách đặt mật khẩu')
  const showPassword = eyeButton()
  const username = editBox({
    placeholder: 'Tên đăng nhập',
    icon: 'icon-identification-card',
    form,
    autocomplete: 'username',
    tail: helpUsername,
    width: formWidth,
  })
  const newPassword = { form, autocomplete: 'new-password', password: true } as const
  const password = editBox({ ...newPassword, placeholder: 'Mật khẩu', tail: helpPassword })
  const rePassword = editBox({ ...newPassword, placeholder: 'Nhập lại', tail: showPassword })
  const accountName = editBox({ placeholder: 'Tên hiển thị', form })
  const refAgency = editBox({ placeholder: 'Mã giới thiệu', form })
  const captcha = new CaptchaField({ form, width: formWidth })
  const create = mainButton({ text: 'ĐĂNG KÝ', width: formWidth })

  const policy = textButton({ text: 'Điều khoản sử dụng' })

  const fields = formGrid({ width: formWidth }, [
    username,
    [password, rePassword],
    [accountName, refAgency],
    captcha,
    row({ height: 56, gap: 8, justify: 'center' }, [text('Đăng ký là đồng ý với'), policy]),
    create,
  ])
  const hint = label({ wrap: 254, align: 'left', lineHeight: 32 })
  // It stands beside the fields, because their texts would be seen through it.
  const bubble = row({ padding: 18, opacity: 0, pin: { left: 20, top: 20 } }, [
    picture('menu', { pin: everywhere }),
    hint,
  ])
  return {
    node: row({ gap: 32 }, [sideArt('Đã có tài khoản?', back), fields, bubble]),
    hint,
    bubble,
    username,
    accountName,
    password,
    rePassword,
    refAgency,
    captcha,
    policy,
    create,
    back,
    helpUsername,
    helpPassword,
    showPassword,
  }
}
