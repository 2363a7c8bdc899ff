import { Config } from '#core/config'
import { CaptchaField } from '#core/kit/CaptchaField'
import { passes, submitOrder } from '#core/kit/form'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { type SpinResult, spin, VQMMGetCaptchaCommand } from './commands'

/**
 * Asks for a captcha before every spin. It closes after each answer, right or wrong, because a captcha can be used only
 * once.
 */
export class VQMMCaptchaView extends Component {
  private readonly captcha = new CaptchaField({ command: VQMMGetCaptchaCommand })
  private readonly window

  /** `onEnd` gets the result, or null when there is none. */
  constructor(private readonly onEnd: (result: SpinResult | null) => void) {
    super()
    const confirm = mainButton({ text: 'XÁC NHẬN', press: () => void this.confirmSpinClicked() })
    this.window = popupWindow({
      title: 'MÃ CAPTCHA',
      size: 'fit',
      content: formGrid({ width: 620 }, [this.captcha, confirm]),
    })
    this.window.node.attach(this)
    this.captcha.onReturn = () => void this.confirmSpinClicked()
  }

  protected override onEnable() {
    void this.captcha.refresh()
  }

  private async confirmSpinClicked() {
    const { captcha, window } = this
    if (PopupController.isBusy || !window.isOpen || !passes([[captcha.text, 'Vui lòng nhập mã xác nhận']])) return
    const order = { ...captcha.answer, DeviceID: Config.getDeviceType() }
    const answer = await this.whileAlive(submitOrder({ button: null, checks: [], send: () => spin(order) }))
    window.close()
    this.onEnd(answer?.data ?? null)
  }
}
