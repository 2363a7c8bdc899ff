/*
 * Builds the nodes of the VIP page and leaves its behaviour to the caller: the texts start empty
 * and no button gets a handler here. vipLayout joins the stage, the section tabs, the purse and
 * the list into one page, lays the policy page in the same stack, and returns the parts to fill in
 * and wire up.
 */
import { accountPageSize } from '#core/windows/AccountTabs'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { tabs } from '#engine/widgets/tabs'
import { policyPage } from './policyPage'
import { VIP2ListView } from './VIP2ListView'

/**
 * The bar and the row of numbers below it share this width, so the current and next values stand
 * under its two ends.
 */
const wayWidth = 430
const sideWidth = 216

/** The player's level, and how many points the next one needs. */
function stageLayout() {
  const badge = picture('vip-1', { width: 168, height: 168 })
  const level = text('', 'display', { size: 58 })
  const way = progressBar({ width: wayWidth, withText: false })
  const current = text('', 'strong')
  const next = text('', 'strong')
  const total = text('', 'amount')
  const policy = button({
    kind: 'night',
    text: 'Chính sách',
    icon: 'icon-open-book',
    height: 62,
    width: sideWidth,
    textSize: 26,
  })
  const node = row({ width: accountPageSize.width, height: 172, padding: [0, 24, 0, 20], gap: 26 }, [
    picture('vip-stage', { pin: everywhere }),
    badge,
    column({ gap: 2, align: 'start' }, [level, way, row({ width: wayWidth, height: 34 }, [current, space(), next])]),
    space(),
    column({ gap: 10 }, [
      stack({ width: sideWidth, height: 62 }, [
        picture('pill-60', { width: sideWidth, height: 60 }),
        row({ gap: 8 }, [total, text('VP', 'unit')]),
      ]),
      policy,
    ]),
  ])
  return { node, badge, level, way, current, next, total, policy }
}

/** The balance. It is shown here because rewards are added to it. */
function purseLayout() {
  const purse = picture('coin', { width: 56, height: 56, pin: { left: 2 } })
  const balance = numberLabel({ size: 28, maxWidth: 196 })
  // The purse grows into the width that the tabs leave in the head. Its pill is pinned left and
  // right to stretch with it.
  const node = stack({ grow: 1, height: 60 }, [
    picture('pill-60', { height: 60, pin: { left: 0, right: 0 } }),
    purse,
    row({ width: 210, height: 60, justify: 'center', pin: { right: 14 } }, [balance]),
  ])
  return { node, purse, balance }
}

export function vipLayout() {
  const stage = stageLayout()
  const sections = tabs({
    items: [
      { id: 'levels', text: 'Thưởng cấp VIP' },
      { id: 'cards', text: 'Thẻ cào' },
      { id: 'loans', text: 'Thưởng quý & Vay' },
    ],
  })
  const { node: purseNode, purse, balance } = purseLayout()
  const head = row({ width: accountPageSize.width, gap: 16 }, [sections, purseNode])
  const list = new VIP2ListView()
  const rules = policyPage()
  // Both pages have the full size and lie on each other. Neither is hidden here, so the caller has
  // to show one of them by its key.
  const pages = { benefits: column({ ...accountPageSize, gap: 10 }, [stage.node, head, list]), policy: rules.node }
  const node = stack(accountPageSize, Object.values(pages))
  // The order matters: the stage has a `node` of its own, and the one written after the spread
  // replaces it. Callers therefore get the node of the whole page.
  return { ...stage, node, sections, purse, balance, list, pages, policyBack: rules.back }
}
