/*
 * Builds the help window and returns the parts that its owner must drive; neither button has an
 * `onPress` here, so the caller has to set it.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import type { FrameName } from '#engine/frames'
import { type Child, Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { pageView } from '#engine/widgets/pageView'

export const helpPage = { width: 1000, height: 570 }

/** The pages with the rules, between two buttons. */
export function pagedHelpLayout(pages: readonly Child[]) {
  const pageViews = pageView({ pages, ...helpPage })
  // Both buttons share this recipe and differ in picture, caption and side. With one page or none
  // they are inactive.
  const turn = (icon: FrameName, caption: string, x: number) =>
    iconButton({ face: 'icon-button', icon, caption, x, active: pages.length > 1 })
  const back = turn('sign-left', 'Trang trước', -550)
  const next = turn('sign-right', 'Trang sau', 550)
  const window = popupWindow({
    title: 'HƯỚNG DẪN',
    size: 'list',
    content: new Node({ y: -18, children: [pageViews, back, next] }),
  })
  return { window, pageView: pageViews, back, next }
}
