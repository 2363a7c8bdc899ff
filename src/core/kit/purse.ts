import type { FrameName } from '#engine/frames'
import { column, row, space } from '#engine/layout'
import { type Child, everywhere, type NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

interface PurseProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  width: number
  name: string
  icon?: FrameName
  /** Stands after the amount. */
  unit?: string
  /** Where the amount is not what the page is about. */
  small?: boolean
  /** Stands at the right end, such as a button. */
  more?: Child
}

const looks = {
  large: { height: 124, icon: 76, amount: 44, gap: 18, edge: 20 },
  small: { height: 104, icon: 52, amount: 32, gap: 12, edge: 14 },
}
const [unitSpace, moreSpace] = [70, 82]

/** An amount of money with its name and picture, on a dark ground. */
export function purse({ name, icon = 'coin', unit, small, more, width, ...place }: PurseProps) {
  const look = looks[small ? 'small' : 'large']
  const taken = 2 * look.edge + look.icon + look.gap + (unit ? unitSpace : 0) + (more ? moreSpace : 0)
  const amount = numberLabel({ size: look.amount, align: 'left', maxWidth: width - taken })
  const node = row({ ...place, width, height: look.height, gap: look.gap, padding: [0, look.edge] }, [
    picture('well', { pin: everywhere }),
    picture(icon, { width: look.icon, height: look.icon }),
    column({ gap: 0, align: 'start' }, [
      text(name, 'caption', { size: 21 }),
      row({ gap: 8 }, [amount, unit ? text(unit, 'unit') : null]),
    ]),
    more ? space() : null,
    more,
  ])
  return { node, amount }
}
