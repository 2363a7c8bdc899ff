import { column } from '#engine/layout'
import type { Child } from '#engine/node'
import { tabs } from '#engine/widgets/tabs'

export interface Page {
  readonly title: string
  /** Shown from the top to the bottom. */
  readonly parts: readonly Child[]
}

/** The tabs and the pages of a large popup. The first page is shown when the popup opens. */
export function tabbedPages(pages: readonly Page[]) {
  const columns = pages.map(({ parts }, i) => column({ gap: 10, pin: { top: 136 }, active: i === 0 }, parts))
  const choice = tabs({
    items: pages.map(({ title }, i) => ({ id: String(i), text: title })),
    pin: { left: 32, top: 62 },
    change: id => {
      for (const [i, page] of columns.entries()) page.active = i === Number(id)
    },
  })
  return [choice, ...columns]
}
