/*
 * Builds the page for linking the App OTP account and for removing the link, and returns its nodes
 * without behaviour. Three groups cover the states: not linked, linked, and confirming the
 * removal. They are created hidden, so the caller has to show one and attach the handlers.
 */
import { Config } from '#core/config'
import { mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { formGroup, formWidth, type Subject, statusLine, subjectPage } from '../kit/subjectPage'

/**
 * Offers the app as the only channel and uses a cooldownKey different from that of the phone and
 * sign-in panels. Linking and unlinking each get their own field.
 */
const codeField = () =>
  new OtpField({ width: formWidth, channels: [otpChannels.app], cooldownKey: '@TimeGetOTPTeleSafe' })

export function teleSafeLayout() {
  const alternate = Config.isAlternateEdition()
  const help = button({ kind: 'night', text: 'Hướng dẫn', height: 62, width: 200, textSize: 26 })

  // The alternate edition identifies the account by a user name, which may contain letters, so the
  // numeric setting is turned off along with the changed hint.
  const account = editBox({
    placeholder: alternate ? 'Tên đăng nhập App OTP' : 'Số điện thoại App OTP',
    icon: 'icon-mobile-phone',
    numeric: !alternate,
    width: formWidth,
  })
  const linkCode = codeField()
  const link = mainButton({ text: 'LIÊN KẾT', width: formWidth })

  const linked = statusLine('', true, 'Tài khoản App OTP:')
  const unlink = button({ kind: 'night', text: 'Hủy liên kết', width: 300 })

  const unlinkCode = codeField()
  const back = button({ kind: 'night', text: 'Quay lại', width: 200 })
  const confirmUnlink = button({ kind: 'red', text: 'Hủy liên kết', grow: 1 })

  const groups = {
    unlinked: formGroup([account, linkCode, link]),
    linked: formGroup([linked.node, unlink]),
    confirm: formGroup([
      text('Nhập mã OTP để hủy liên kết App OTP.'),
      unlinkCode,
      row({ width: formWidth, gap: 16 }, [back, confirmUnlink]),
    ]),
  }
  // No height is given, so subjectPage uses the full page height. The help button appears below
  // the note.
  const subject: Subject = {
    icon: 'icon-code-app',
    title: 'App OTP',
    note: 'Nhận mã OTP ngay trong ứng dụng, không phải chờ tin nhắn.',
    more: help,
  }
  const node = subjectPage(subject, Object.values(groups))
  return { node, groups, help, account, linkCode, link, linked: linked.status, unlink, unlinkCode, back, confirmUnlink }
}
