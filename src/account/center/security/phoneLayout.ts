/*
 * Builds the nodes of the phone page and returns them grouped by step, without any behaviour.
 * PhonePanel attaches the handlers, fills the number labels and chooses the step. The groups start
 * hidden, so the caller must show one.
 */
import { mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { label, text } from '#engine/widgets/label'
import { backButton } from '../../kit/formButtons'
import { type Area, areas } from '../../kit/numbers'
import { formGroup, formWidth, type Subject, statusLine, subjectPage } from '../../kit/subjectPage'
import { panelHeight } from './panelHeight'

/**
 * Makes a new field on each call, since linking and removal each need their own node. Both use the
 * same cooldownKey, which is also that of the field in LoginCodePanel.
 */
const codeField = () =>
  new OtpField({
    width: formWidth,
    channels: [otpChannels.bot, otpChannels.sms],
    cooldownKey: '@TimeGetOTPSecurity',
  })

/**
 * The steps for a phone number. One is shown at a time: enter the number, enter its code, see the linked number, remove
 * it.
 */
export function phoneLayout() {
  // The value is the digits that fullNumber puts before the number. It starts at '84', and the
  // menu's last choice has an empty value, which leaves the number as typed.
  const area = dropdown<Area>({ caption: 'Mã vùng', options: areas, value: '84', field: true, width: 240 })
  const phone = editBox({
    placeholder: 'Số điện thoại',
    icon: 'icon-mobile-phone',
    autocomplete: 'tel-national',
    numeric: true,
    grow: 1,
  })
  const register = mainButton({ text: 'ĐĂNG KÝ', width: formWidth })

  // Empty until PhonePanel writes the number for which the code is wanted.
  const askedNumber = label({ style: 'amount', size: 40 })
  const linkCode = codeField()
  const backToNumber = backButton()
  const confirm = mainButton({ text: 'XÁC NHẬN', grow: 1 })

  // Created with empty text. Only its status label is returned for updating, while the whole node
  // goes into the 'linked' step.
  const linkedNumber = statusLine('', true, 'Số điện thoại của bạn:')
  const remove = button({ kind: 'night', text: 'Hủy số điện thoại', width: 320 })

  const removedNumber = label({ style: 'amount', size: 40 })
  const removeCode = codeField()
  const backToLinked = backButton()
  const confirmRemoval = mainButton({ kind: 'red', text: 'HỦY SỐ', grow: 1 })

  // PhonePanel passes these keys to showOnly, so renaming one means changing its calls too. In the
  // 'code' and 'removal' rows the back button takes 200 and the gap 16, and the main button grows
  // into the rest of formWidth.
  const steps = {
    number: formGroup([
      text('Nhập số điện thoại để nhận mã OTP.'),
      row({ width: formWidth, gap: 14 }, [area, phone]),
      register,
    ]),
    code: formGroup([
      text('Nhập mã OTP để xác thực số'),
      askedNumber,
      linkCode,
      row({ width: formWidth, gap: 16 }, [backToNumber, confirm]),
    ]),
    linked: formGroup([linkedNumber.node, remove]),
    removal: formGroup([
      text('Nhập mã OTP để hủy số'),
      removedNumber,
      removeCode,
      row({ width: formWidth, gap: 16 }, [backToLinked, confirmRemoval]),
    ]),
  }
  const subject: Subject = {
    icon: 'icon-mobile-phone',
    title: 'Số điện thoại',
    note: 'Số điện thoại giúp bạn nhận mã OTP và lấy lại mật khẩu khi quên.',
    height: panelHeight,
  }
  return {
    node: subjectPage(subject, Object.values(steps)),
    steps,
    number: { area, phone, register },
    code: { askedNumber, field: linkCode, back: backToNumber, confirm },
    linked: { number: linkedNumber.status, remove },
    removal: { number: removedNumber, field: removeCode, back: backToLinked, confirm: confirmRemoval },
  }
}
