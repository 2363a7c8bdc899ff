import { row } from '#engine/layout'
import { flushLayouts } from '#engine/layout/layout'
import { type Child, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { scrollView } from '#engine/widgets/scrollView'

const gap = 14
/** The window must be wide enough for its name. */
const narrowest = 520

/** Cards side by side. If they are wider than the window may be, they scroll. */
export function shelf(width: number, height: number, whenEmpty: string) {
  const cards = row({ height, gap }, [])
  const view = scrollView({ direction: 'horizontal', width, height, content: cards })
  const hint = text('', 'body', { colour: colour.mist })
  const node = new Node({ width, height, children: [view, hint] })
  return {
    node,
    fill(list: readonly Child[]) {
      cards.destroyChildren()
      for (const card of list) cards.add(card)
      hint.text = list.length ? '' : whenEmpty
      flushLayouts()
      node.width = Math.max(Math.min(cards.width, width), narrowest)
      view.node.width = Math.min(cards.width, width)
    },
    /** Shows why there are no cards. Older cards stay. */
    fail() {
      if (!cards.children.length) hint.text = 'Không tải được dữ liệu'
    },
  }
}
