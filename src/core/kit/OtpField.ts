import { OTPType } from '#core/config/otp'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { Button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { OtpCooldown } from './OtpCooldown'

export interface OtpChannel {
  value: OTPType
  text: string
}

/** The ways of a one-time code as most forms name them. */
export const otpChannels = {
  app: { value: OTPType.TELE_SAFE, text: 'App OTP' },
  sms: { value: OTPType.SMS, text: 'SMS' },
  bot: { value: OTPType.TELEGRAM, text: 'OTP TELE' },
} satisfies Record<string, OtpChannel>

export interface OtpFieldProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  /** Where the seconds left until the next code are kept while the form is closed. */
  cooldownKey?: string
  /** The ways the player may choose from; with one there is nothing to choose. */
  channels?: readonly OtpChannel[]
  placeholder?: string
  idle?: string
  /** The way stands on a line of its own, for forms with little width. */
  narrow?: boolean
}

const [choiceWidth, buttonWidth, gap] = [190, 170, 14]
/** In a narrower box the code has the room for itself. */
const roomForIcon = 200

/** The box for a one-time code, the button that asks for one with its wait, and the way by which it comes. */
export class OtpField extends Component {
  /** The player asks for a code. The form sends the request and starts the wait with `begin`. */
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
      idle = 'LẤY OTP',
      narrow,
      width = 640,
      ...place
    } = props
    this.only = channels[0]!.value
    const beside = buttonWidth + gap + (narrow || channels.length < 2 ? 0 : choiceWidth + gap)
    const icon = width - beside > roomForIcon ? 'icon-locked' : undefined
    this.box = editBox({ placeholder, icon, autocomplete: 'one-time-code', numeric: true, grow: 1 })
    this.choice = dropdown({
      caption: 'Nhận mã qua',
      options: channels,
      field: true,
      width: choiceWidth,
      active: channels.length > 1,
    })
    const getCode = new Button({
      kind: 'azure',
      text: idle,
      width: buttonWidth,
      textSize: 26,
      press: () => this.onGetCode(),
    })
    this.cooldown = new OtpCooldown({ buttons: [getCode], key: cooldownKey, idle })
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

  /** Leaves one way alone, or offers the choice again. */
  fixChannel(channel: OTPType | null) {
    this.choice.node.active = channel === null
    if (channel !== null) this.only = channel
  }

  /** Starts the wait for the next code. */
  begin() {
    this.cooldown.begin()
  }

  /** Ends the wait: no code is on its way. */
  offerAgain() {
    this.cooldown.clear()
  }

  /** As new: a code can be asked for at once. */
  reset() {
    this.offerAgain()
    this.clearCode()
  }

  clearCode() {
    this.box.text = ''
  }
}
