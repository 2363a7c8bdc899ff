/*
 * Arranges the window of a bonus game: a header row, the boards below it, and the panels for the
 * start and the result. The caller passes the panels by state and gets back the window with the
 * parts that it has to keep up to date. Nothing here changes after the build.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import type { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { BonusGameState } from './BonusGameState'

/** The size of a board. The total win stands above it. */
export const boardSize = { width: 1156, height: 474 }

export type BonusPanels = Partial<Record<BonusGameState, Component>>

export function bonusLayout(title: string, panels: BonusPanels) {
  const lbTime = text('', 'caption', { pin: { left: 4, top: 17 }, size: 24, align: 'left', width: 420 })
  const lbiWin = numberLabel({ size: 42, maxWidth: 250 })
  const lbCourse = text('', 'strong', { pin: { right: 244, top: 18 }, size: 23, colour: colour.gold300 })
  const btnQuickPlay = button({
    kind: 'night',
    height: 62,
    width: 220,
    textSize: 24,
    text: 'CHƠI NHANH',
    pin: { right: 4, top: 0 },
  })
  const total = new Node({
    width: 290,
    height: 62,
    pin: { top: 0 },
    children: [picture('pill-62', { pin: everywhere }), lbiWin],
  })
  // START goes beside `nodeBonus` and not into it, so hiding `nodeBonus` does not hide START.
  // RESULT goes inside but is not lowered with the boards.
  const { START, RESULT, ...boards } = panels
  // A centred board of 474 in a node of 560 leaves 43 above and below. Lowered by 42, it leaves 85
  // above, enough for the header of 62, and 1 below.
  for (const board of Object.values(boards)) board.node.y = -42
  const nodeBonus = new Node({
    ...boardSize,
    height: 560,
    children: [lbTime, total, lbCourse, btnQuickPlay, ...Object.values(boards), RESULT],
  })
  const window = popupWindow({
    title,
    size: 'list',
    closable: false,
    content: new Node({ y: -18, children: [nodeBonus, START] }),
  })
  return { window, nodeBonus, lbTime, lbiWin, lbCourse, btnQuickPlay }
}
