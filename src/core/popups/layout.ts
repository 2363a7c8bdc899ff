/*
 * Builds the node trees of the system's popups and hands back the parts that `PopupView` changes
 * later. Nothing here shows itself: the visible part of each popup starts inactive, and the view
 * places it, sets its depth and then activates it or opens its window. Button labels and message
 * texts start empty or undefined, because the view fills them in before each showing.
 */
import { BusySign } from '#core/kit/BusySign'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

export function busyLayout() {
  const sign = new BusySign().node
  // The same opacity to which `setBusy` fades the shade in after setting it to 0, so both numbers
  // must change together.
  const dim = shade({ opacity: 115, brief: true }).node
  const node = stack({ name: 'busy', pin: everywhere, active: false }, [dim, sign])
  return { node, dim, sign }
}

export function toastLayout() {
  const face = picture('toast-success', { pin: everywhere })
  const mark = picture('mark-success', { width: 40, height: 40 })
  const message = label({ style: 'toast', maxWidth: 900 })
  const [gap, left, right, edgeHeight] = [14, 16, 34, 12]
  const node = row({ gap, padding: [edgeHeight, right, edgeHeight, left], active: false }, [face, mark, message])
  /** The space that the message needs around its words. The row itself gets its new size only with the next frame. */
  const frameHeight = 2 * edgeHeight
  // A function, because the mark is hidden for notes: 16 + 34 + 40 + 14 = 104 with the mark, 50
  // without it. Set `mark.node.active` before calling it, or the width belongs to the previous
  // toast.
  const frameWidth = () => left + right + (mark.node.active ? mark.node.width + gap : 0)
  // Always at the upper edge of the window, also after the phone was turned.
  const edge = new Node({ name: 'toast', height: 0, pin: { left: 0, right: 0, top: 0 }, children: [node] })
  // The view places `edge` and never moves it; only `node` slides inside it.
  return { edge, node, face, mark, message, frameWidth, frameHeight }
}

export function questionLayout() {
  const content = label({ style: 'body', size: 24, wrap: 470, lineHeight: 34 })
  const red = button({ kind: 'red', text: '', width: 212, textSize: 28 })
  const blue = button({ kind: 'azure', text: '', width: 212, textSize: 28 })
  const window = popupWindow({
    title: 'THÔNG BÁO',
    size: 'question',
    closable: false,
    active: false,
    content: column({ width: 560, height: 320, padding: [64, 32, 32, 32], justify: 'between' }, [
      new Node({ width: 480, height: 116, children: [content] }),
      row({ gap: 20 }, [red, blue]),
    ]),
  })
  // `ask` hides `red` when a question has just one answer, so its state must be set again for each
  // question.
  return { window, content, red, blue }
}

export function otpLayout() {
  const content = label({ style: 'body', size: 24, wrap: 620, lineHeight: 34 })
  const field = new OtpField({ cooldownKey: '@TimeGetOTPPopupOTP', channels: [otpChannels.app, otpChannels.sms] })
  const confirm = button({ text: '', width: 300 })
  const window = popupWindow({
    title: 'XÁC THỰC OTP',
    size: [760, 390],
    active: false,
    content: column({ width: 760, height: 390, padding: [66, 40, 32, 40], justify: 'between' }, [
      new Node({ width: 640, height: 90, children: [content] }),
      field,
      confirm,
    ]),
  })
  return { window, content, field, confirm }
}

export function miniMessageLayout() {
  const message = text('', 'strong')
  const face = picture('pill-50', { pin: everywhere })
  const node = row({ name: 'mini-message', padding: [10, 28], height: 50, y: -220, active: false }, [face, message])
  return { node, message }
}
