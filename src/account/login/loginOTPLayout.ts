import { Config } from '#core/config'
import { mainButton } from '#core/kit/formGrid'
import { largeIcon } from '#core/kit/largeIcon'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { column, row } from '#engine/layout'
import { label, text } from '#engine/widgets/label'
import { formWidth, sideArt, sideButton } from './layout'

export function loginOTPLayout() {
  const back = sideButton('Quay lại')
  const code = new OtpField({
    cooldownKey: '@TimeGetOTPLoginOTP',
    channels: [otpChannels.bot, otpChannels.sms],
    narrow: true,
    width: formWidth,
  })
  const confirm = mainButton({ text: 'XÁC NHẬN', width: formWidth })
  const form = column({ gap: 20 }, [
    largeIcon('icon-shield', { width: 96, height: 96 }),
    label({ text: 'Tài khoản của bạn được bảo vệ bằng mã OTP. Lấy mã rồi nhập vào ô dưới đây.', wrap: formWidth }),
    code,
    text(`(Phí 1.000 ${Config.currency()} / 1 lần)`, 'caption'),
    confirm,
  ])
  return { node: row({ gap: 32 }, [sideArt('Dùng tài khoản khác?', back), form]), code, confirm, back }
}
