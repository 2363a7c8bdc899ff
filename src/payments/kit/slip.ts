import { Config } from '#core/config'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import type { FrameName } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { Picture, picture } from '#engine/widgets/picture'

/** Dark colours for the light paper. */
const ink = { value: '#1a1d4d', caption: '#6b5a3a', main: '#7a3d02', unit: '#a8540b' }

/** The line where the paper looks torn. */
const tear = (tint = '#d8c7a0') => picture('white', { height: 2, pin: { left: 22, right: 22, top: 121 }, tint })

/** The light paper of a summary. */
const slip = (width: number, height: number, things: readonly Child[]) =>
  stack({ width, height }, [picture('slip', { pin: everywhere }), tear(), ...things])

const caption = (content: string, colour = ink.caption) => text(content, 'strong', { size: 21, colour })

/** The receiver's sign: the logo of a bank, or a square icon. */
function receiverSign(height: number, frame?: FrameName) {
  const sign = new Picture({ height, active: false })
  const show = (name: FrameName) => {
    sign.frame = name
    sign.node.resize(name.startsWith('bank-') ? height * 1.52 : height, height)
    sign.node.active = true
  }
  if (frame) show(frame)
  return { node: sign.node, show }
}

/** What a server has sent for a text. Some send the number of an account as a number, and null for an empty name. */
export type Sent = string | number | null | undefined

export const written = (sent: Sent) => String(sent ?? '')

const digits = /^\d{6,}$/

/** Writes long numbers in groups of four digits, so that they are easier to read. */
export function inGroups(sent: Sent) {
  const value = written(sent)
  return digits.test(value) ? value.replace(/(\d{4})(?=\d)/g, '$1 ') : value
}

export interface CopyLine {
  caption: string
  /** The message after it was copied. */
  copied: string
  /** True for the most important line. It is gold. */
  main?: boolean
  /** True for long texts, such as names. */
  small?: boolean
}

/** A large text with a button that copies it. The copy has no spaces between the digits. */
function copyLine(line: CopyLine, width: number) {
  const { main = false } = line
  const shown = label({
    style: 'name',
    size: line.small ? 34 : 43,
    colour: ink.value,
    align: 'left',
    maxWidth: width - 22 - 164,
  })
  let value = ''
  const copy = async () => {
    if (value && (await Tool.copyToClipboard(value))) PopupController.showMessage(line.copied)
  }
  const node = stack({ width, height: 132 }, [
    picture(main ? 'slip-row-main' : 'slip-row', { pin: everywhere }),
    column({ pin: { left: 22 }, gap: 0, align: 'start', y: 1 }, [
      caption(line.caption, main ? ink.main : ink.caption),
      shown,
    ]),
    button({
      kind: main ? 'gold' : 'azure',
      height: 72,
      width: 136,
      text: 'Copy',
      textSize: 29,
      icon: main ? 'sign-copy-gold' : 'sign-copy',
      caption: `Copy ${line.caption.toLowerCase()}`,
      press: () => void copy(),
      pin: { right: 14 },
    }),
  ])
  return {
    node,
    show: (content: Sent) => {
      value = written(content)
      shown.text = inGroups(content)
    },
  }
}

/** The data of a transfer, which the player copies into his banking app. */
export function transferSlip(width: number, figureName: string, lines: readonly CopyLine[]) {
  const sign = receiverSign(58)
  const receiver = label({ style: 'name', size: 28, colour: ink.value, align: 'left', maxWidth: width - 380 })
  const figure = label({ style: 'name', size: 40, colour: ink.value })
  const rows = lines.map(line => copyLine(line, width - 36))
  const node = slip(width, 142 + lines.length * 144, [
    stack({ pin: { left: 30, right: 34, top: 16 }, height: 92 }, [
      row({ gap: 16, pin: { left: 0, top: 7 } }, [
        sign.node,
        column({ gap: 6, align: 'start' }, [caption('Chuyển đến'), receiver]),
      ]),
      column({ gap: 0, align: 'end', pin: { right: 0, top: 7 } }, [caption(figureName), figure]),
    ]),
    column(
      { pin: { left: 18, right: 18, top: 136 }, gap: 12 },
      rows.map(line => line.node),
    ),
  ])
  return {
    node,
    figure,
    /** The values, in the order of the lines. */
    show(icon: FrameName, name: Sent, values: readonly Sent[]) {
      sign.show(icon)
      receiver.text = written(name)
      rows.forEach((line, i) => {
        line.show(values[i])
      })
    },
  }
}

/** Seconds in which the summary becomes paper. */
const printing = 0.2

/**
 * The summary of an order before it is sent: the amount at the top, and the receiver below it. Until there is an amount
 * it stays dark, because then the form is more important.
 */
export function orderSlip(
  width: number,
  height: number,
  title: string,
  lines: readonly string[],
  receiver?: FrameName,
) {
  const amount = label({ style: 'name', size: 46, maxWidth: width - 100 })
  const isLong = lines.length > 3
  const room = width - 60
  const sign = receiverSign(64, receiver)
  const values = lines.map((_, i) =>
    label({
      style: 'name',
      size: isLong ? 26 : 35,
      align: 'left',
      maxWidth: receiver && !i ? room - 112 : room,
    }),
  )
  const head = caption(title)
  const names = lines.map(name => caption(name))
  const unit = text(Config.currency() ?? '', 'unit')
  const quiet = stack({ pin: everywhere }, [picture('slip-quiet', { pin: everywhere }), tear(colour.indigo500)])
  const paper = stack({ pin: everywhere, opacity: 0 }, [picture('slip', { pin: everywhere }), tear()])
  const node = stack({ width, height }, [
    quiet,
    paper,
    column({ pin: { left: 0, right: 0, top: 16 }, gap: 0 }, [head, row({ gap: 8 }, [amount, unit])]),
    column(
      { pin: { left: 30, right: 30, top: isLong ? 134 : 148 }, gap: isLong ? 6 : 38, align: 'start' },
      names.map((name, i) => {
        const told = column({ gap: 0, align: 'start' }, [name, values[i]])
        return i ? told : row({ gap: 14 }, [sign.node, told])
      }),
    ),
  ])
  let isPaper: boolean | null = null
  const print = (wanted: boolean) => {
    if (wanted === isPaper) return
    isPaper = wanted
    for (const name of [head, ...names]) name.colour = wanted ? ink.caption : colour.mist
    amount.colour = wanted ? ink.value : colour.mist
    for (const value of values) value.colour = wanted ? ink.value : colour.ivory
    unit.colour = wanted ? ink.unit : colour.unit
    stopTweens(paper)
    tween(paper).to({ opacity: wanted ? 255 : 0 }, printing)
  }
  return {
    node,
    /** Shows another receiver beside the first line. */
    showSign: sign.show,
    show(sum: number | null, ...contents: string[]) {
      print(!!sum)
      amount.text = Tool.formatNumber(sum ?? 0)
      values.forEach((value, i) => {
        value.text = contents[i] || (sum ? '–' : ' ')
      })
    },
  }
}
