/*
 * Puts any ranking into a popup window, with its title in upper case and a `TabEventView` of fixed
 * size, moved by -19, as content.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { Node } from '#engine/node'
import type { Ranking } from './ranking'
import { TabEventView } from './TabEventView'

const size = { width: 1156, height: 586 }

/** A window with one ranking. */
export const rankingWindow = <Source>(ranking: Ranking<Source>) =>
  popupWindow({
    title: ranking.title.toUpperCase(),
    size: 'list',
    content: new Node({ y: -19, children: [new TabEventView(ranking, size)] }),
  })
