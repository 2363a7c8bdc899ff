import { BalanceView } from '#core/balance/BalanceView'
import { Config } from '#core/config'
import { Tool } from '#core/tool'
import { column, row, space, stack } from '#engine/layout'
import { type Child, everywhere, type NodeProps } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type Sent, written } from './slip'

/** A field with its name above it. */
export const captioned = (caption: string, field: Child, note?: Child) =>
  column({ gap: 4, align: 'stretch' }, [
    row({ height: 28, padding: [0, 6] }, [text(caption, 'caption', { size: 21 }), space(), note]),
    field,
  ])

/** The player's balance. It stands beside the name of an amount field. */
export function balanceNote() {
  const amount = text('', 'caption', { size: 21, maxWidth: 150 })
  const node = row({ gap: 6 }, [text('Số dư:', 'caption', { size: 21 }), amount])
  node.attach(new BalanceView(amount))
  return node
}

/** Shows how many percent the player gets extra. Hidden when there is no bonus. */
export function bonusTag(props: NodeProps = {}) {
  const percent = text('', 'tag')
  const node = stack({ width: 64, height: 30, active: false, ...props }, [
    picture('tag-jade', { pin: everywhere }),
    percent,
  ])
  return {
    node,
    show: (bonus: number) => {
      percent.text = `+${bonus}%`
      node.active = bonus > 0
    },
  }
}

/** Shows how much the player will get, with the bonus. */
export function received(width: number) {
  const amount = numberLabel({ size: 38, maxWidth: width - 110, text: '0' })
  const bonus = bonusTag({ pin: { right: 14, top: 13 } })
  const node = stack({ width, height: 104 }, [
    picture('well', { pin: everywhere }),
    column({ pin: { left: 20 }, gap: 2, align: 'start' }, [
      text('Bạn nhận', 'caption', { size: 21 }),
      row({ gap: 8 }, [amount, text(Config.currency() ?? '', 'unit')]),
    ]),
    bonus.node,
  ])
  return {
    node,
    show: (value: number) => {
      amount.text = Tool.formatNumber(value)
    },
    showBonus: bonus.show,
  }
}

/** A well with an important value, such as the number of an account that gets the money, and this many small lines. */
export function valueNote(width: number, caption: string, lines = 0) {
  const value = label({ style: 'name', size: 40, align: 'left', maxWidth: width - 40 })
  const more = label({ style: 'strong', size: 22, lineHeight: 28, align: 'left', maxWidth: width - 40 })
  const node = stack({ width, height: 106 + lines * 28 }, [
    picture('well', { pin: everywhere }),
    column({ pin: { left: 20, top: 12 }, gap: 0, align: 'start' }, [
      text(caption, 'caption', { size: 21 }),
      value,
      more,
    ]),
  ])
  return {
    node,
    show(content: Sent, ...rest: Sent[]) {
      value.text = written(content)
      more.text = rest.map(written).join('\n')
    },
  }
}

/** A short note above the button. */
export const hint = (content: string) =>
  row({ gap: 14, padding: [0, 8] }, [
    picture('icon-hourglass-done', { width: 46, height: 46 }),
    label({ text: content, style: 'caption', size: 21, wrap: 250, align: 'left' }),
  ])
