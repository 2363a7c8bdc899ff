import { BalanceView } from '#core/balance/BalanceView'
import { Config } from '#core/config'
import { Tool } from '#core/tool'
import { column, row, space, stack } from '#engine/layout'
import { type Child, everywhere, type NodeProps } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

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

/** An amount of money with its name. */
export function purse(width: number, name: string) {
  const amount = numberLabel({ size: 34, maxWidth: width - 110 })
  const node = row({ width, height: 104, gap: 14, padding: [0, 18] }, [
    picture('well', { pin: everywhere }),
    picture('coin', { width: 58, height: 58 }),
    column({ gap: 0, align: 'start' }, [text(name, 'caption', { size: 21 }), amount]),
  ])
  return { node, amount }
}

/** Shows the account that gets the money, while there is no order yet. */
export function accountNote(width: number, caption: string) {
  const lines = label({ style: 'strong', size: 22, lineHeight: 30, align: 'left', maxWidth: width - 40 })
  const node = stack({ width, height: 148 }, [
    picture('well', { pin: everywhere }),
    column({ pin: { left: 20 }, gap: 2, align: 'start' }, [text(caption, 'caption', { size: 21 }), lines]),
  ])
  return { node, lines }
}

/** A short note above the button. */
export const hint = (content: string) =>
  row({ gap: 14, padding: [0, 8] }, [
    picture('icon-hourglass-done', { width: 46, height: 46 }),
    label({ text: content, style: 'caption', size: 21, wrap: 250, align: 'left' }),
  ])
