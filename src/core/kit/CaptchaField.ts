import { portalRead } from '#core/net/command'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { Node } from '#engine/node'
import { type EditBox, type EditBoxProps, editBox } from '#engine/widgets/editBox'
import { iconButton } from '#engine/widgets/iconButton'
import { imageUrl } from '#engine/widgets/imageUrl'
import { picture } from '#engine/widgets/picture'
import type { Check } from './form'
import { readUnasked } from './readUnasked'

/** Returns the captcha's id and its picture as base64 text. */
export const GetCaptchaCommand = portalRead<[id: string, picture: string]>('api/Account/Captcha')

export interface CaptchaFieldProps extends Omit<NodeProps, 'layout' | 'children'>, Pick<EditBoxProps, 'form'> {
  /** For a service that has its own captchas. */
  command?: typeof GetCaptchaCommand
}

/** Milliseconds. The second press of a double press comes before the player has read the answer to the first one. */
const doublePress = 500

/** A captcha: its picture, a button for a new one, and the field for the answer. Each form has its own captcha. */
export class CaptchaField extends Component {
  onReturn: () => void = () => {}
  private readonly command: typeof GetCaptchaCommand
  private id = ''
  private emptiedAt = -Infinity
  private readonly box: EditBox
  private readonly image = imageUrl({ width: 160, height: 56 })

  constructor({ command = GetCaptchaCommand, form, ...props }: CaptchaFieldProps = {}) {
    super()
    this.command = command
    this.box = editBox({ placeholder: 'Mã captcha', icon: 'icon-shield', grow: 1, maxLength: 10, form })
    const paper = new Node({
      width: 180,
      height: 70,
      children: [picture('paper', { width: 180, height: 70 }), this.image],
    })
    const refresh = iconButton({
      face: 'icon-button',
      icon: 'icon-counterclockwise-arrows-button',
      caption: 'Đổi mã captcha',
      width: 70,
      press: () => void this.refresh(true),
    })
    row({ height: 70, gap: 14, ...props }, [this.box, paper, refresh]).attach(this)
    this.box.onReturn = () => this.onReturn()
  }

  get text() {
    return this.box.text.trim()
  }

  /** The fields with the captcha's answer, to be added to a portal request. */
  get answer() {
    return { PrivateKey: this.id, Captcha: this.text }
  }

  /**
   * The condition that the player has typed something. When an answer has just emptied the field, the message must not
   * replace that answer.
   */
  check(message: string): Check {
    return [this.text, performance.now() - this.emptiedAt < doublePress ? '' : message]
  }

  /** `isAsked` is true when the player has pressed for a new one. Then he is always told why none has come. */
  async refresh(isAsked = false) {
    if (this.text) this.emptiedAt = performance.now()
    this.box.text = ''
    const request = this.whileAlive(this.command.execute())
    const reply = isAsked ? await request : await readUnasked(request)
    if (!reply) return
    if (!reply.ok) return PopupController.showMessageError(reply.message, reply.code)
    const [id, base64] = reply.data
    this.id = id
    ServerConnector.setCaptchaPrivateKey(id)
    const address = `data:image/png;base64,${Tool.removeStr(base64, '\r\n')}`
    this.box.clue = address
    await this.image.load(address)
  }
}
