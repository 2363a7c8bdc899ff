import { popupWindow } from '#core/kit/PopupWindow'
import { column, row, stack } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { editBox } from '#engine/widgets/editBox'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

const dots = 10
const dotRing = 56

export function busyLayout() {
  const lights = Array.from({ length: dots }, (_, i) => {
    const turn = (i / dots) * Math.PI * 2
    return picture('dot', {
      width: 13,
      height: 13,
      x: Math.sin(turn) * dotRing,
      y: Math.cos(turn) * dotRing,
    }).node
  })
  const coin = picture('coin', { width: 74, height: 74 }).node
  const wheel = new Node({
    children: [picture('glow', { width: 240, height: 240, tint: '#ffb03a', opacity: 128 }), ...lights, coin],
  })
  const dim = shade({ opacity: 115 }).node
  const node = stack({ name: 'busy', pin: { left: 0, right: 0, top: 0, bottom: 0 }, active: false }, [dim, wheel])
  return { node, dim, wheel, lights, coin }
}

export function toastLayout() {
  const face = picture('toast-success', { pin: { left: 0, right: 0, top: 0, bottom: 0 } })
  const mark = picture('mark-success', { width: 40, height: 40 })
  const message = label({ style: 'toast', maxWidth: 900 })
  const node = row({ name: 'toast', gap: 14, padding: [12, 34, 12, 16], active: false }, [face, mark, message])
  return { node, face, mark, message }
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
  return { window, content, red, blue }
}

export function otpLayout() {
  const content = label({ style: 'body', size: 24, wrap: 600, lineHeight: 34 })
  const channel = button({ kind: 'night', text: 'App OTP', width: 220, height: 62, textSize: 26 })
  const choices = ['App OTP', 'SMS'].map(choice =>
    button({ kind: 'night', text: choice, width: 220, height: 62, textSize: 26 }),
  )
  const menu = column({ name: 'menu', gap: 8, y: -120, z: 1, active: false }, choices)
  const code = editBox({ placeholder: 'Nhập mã OTP', icon: 'icon-locked', autocomplete: 'one-time-code', grow: 1 })
  const getCode = button({ kind: 'azure', text: 'LẤY OTP', width: 180, textSize: 26 })
  const confirm = button({ text: '', width: 300 })
  const window = popupWindow({
    title: 'XÁC THỰC OTP',
    size: [720, 450],
    active: false,
    content: column({ width: 720, height: 450, padding: [66, 40, 32, 40], justify: 'between' }, [
      new Node({ width: 620, height: 76, children: [content] }),
      stack({ width: 220, height: 62 }, [channel, menu]),
      row({ width: 640, gap: 14 }, [code, getCode]),
      confirm,
    ]),
  })
  return { window, content, channel, choices, menu, code, getCode, confirm }
}

export function miniMessageLayout() {
  const message = text('', 'strong')
  const face = picture('pill-50', { pin: { left: 0, right: 0, top: 0, bottom: 0 } })
  const node = row({ name: 'mini-message', padding: [10, 28], height: 50, y: -220, active: false }, [face, message])
  return { node, message }
}
