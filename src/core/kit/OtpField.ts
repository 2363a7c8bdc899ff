import { OTPType } from '#core/config/otp'
import type { StorageKey } from '#core/tool/storageKeys'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { Button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { type EditBoxProps, editBox } from '#engine/widgets/editBox'
import { OtpCooldown } from './OtpCooldown'

export interface OtpChannel {
  value: OTPType
  text: string
}

/** The ways to receive a one-time code, as most forms call them. */
export const otpChannels = {
  app: { value: OTPType.TELE_SAFE, text: 'App OTP' },
  sms: { value: OTPType.SMS, text: 'SMS' },
  bot: { value: OTPType.TELEGRAM, text: 'OTP TELE' },
} satisfies Record<string, OtpChannel>

export interface OtpFieldProps extends Omit<NodeProps, 'layout' | 'children' | 'height'>, Pick<EditBoxProps, 'form'> {
  /**
   * The key under which the remaining waiting time is stored. So the wait continues when the form is closed and opened
   * again.
   */
  cooldownKey?: StorageKey
  /** The ways that the player can choose from. With only one, there is no menu. */
  channels?: readonly OtpChannel[]
  placeholder?: string
  /** For narrow forms: the menu with the ways has its own line. */
  narrow?: boolean
}

const [choiceWidth, buttonWidth, gap] = [194, 150, 14]
/** A field that is narrower than this has no icon, because the icon would leave too little room for the hint. */
const leastWithIcon = (hint: string) => 94 + 15 * hint.length

/** The field for a one-time code, the button that requests one, and the menu with the ways to receive it. */
export class OtpField extends Component {
  /**
   * Called when the player wants a code. The form sends the request and calls `begin`, which starts the waiting time.
   */
  onGetCode: () => void = () => {}
  onReturn: () => void = () => {}
  private readonly box
  private readonly choice
  private readonly cooldown: OtpCooldown
  private only: OTPType

  constructor(props: OtpFieldProps = {}) {
    super()
    const {
      cooldownKey,
      channels = [otpChannels.sms],
      placeholder = 'Nhập mã OTP',
      narrow,
      form,
      width = 640,
      ...place
    } = props
    this.only = channels[0]!.value
    const beside = buttonWidth + gap + (narrow || channels.length < 2 ? 0 : choiceWidth + gap)
    const icon = width - beside > leastWithIcon(placeholder) ? 'icon-locked' : undefined
    this.box = editBox({ placeholder, icon, autocomplete: 'one-time-code', numeric: true, grow: 1, form })
    this.choice = dropdown({
      caption: 'Nhận mã qua',
      options: channels,
      field: true,
      width: choiceWidth,
      active: channels.length > 1,
    })
    const getCode = new Button({
      kind: 'azure',
      text: 'LẤY OTP',
      width: buttonWidth,
      textSize: 26,
      press: () => this.onGetCode(),
    })
    this.cooldown = new OtpCooldown({ buttons: [getCode], key: cooldownKey })
    const line = { width, height: 72, gap }
    const node = narrow
      ? column({ ...place, width, gap, align: 'stretch' }, [row(line, [this.box, getCode]), this.choice])
      : row({ ...place, ...line }, [this.box, this.choice, getCode])
    node.attach(this)
    node.attach(this.cooldown)
    this.box.onReturn = () => this.onReturn()
  }

  get code() {
    return this.box.text.trim()
  }

  get channel(): OTPType {
    return this.choice.node.active ? this.choice.value : this.only
  }

  /** Allows only this way. Null shows the menu again. */
  fixChannel(channel: OTPType | null) {
    this.choice.node.active = channel === null
    if (channel !== null) this.only = channel
  }

  /** Starts the waiting time. */
  begin() {
    this.cooldown.begin()
  }

  /** Ends the waiting time, because no code was sent. */
  offerAgain() {
    this.cooldown.clear()
  }

  /** Removes the code and ends the waiting time. */
  reset() {
    this.offerAgain()
    this.clearCode()
  }

  clearCode() {
    this.box.text = ''
  }
}
