import type { FrameName } from '#engine/frames'
import { column, space, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { type Button, button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'

export const listHeight = 322
export const tileGap = 14

/** wait: it cannot be taken yet. ready: it can be taken now. done: the player has it. */
export type TileState = 'wait' | 'ready' | 'done'

const faces: Record<TileState, FrameName> = { wait: 'vip-tile', ready: 'vip-tile-ready', done: 'vip-tile-done' }

export const showState = (face: Picture, state: TileState) => {
  face.frame = faces[state]
}

/**
 * Sets the button that takes a benefit. Many of these buttons have the same text, so screen readers also get `about`.
 */
export function showClaim(claim: Button, caption: string, interactable: boolean, about: string) {
  claim.text = caption
  claim.caption = `${caption}: ${about}`
  claim.interactable = interactable
}

export const benefitWidth = 302
export const descriptionWidth = benefitWidth - 40

/** A tile with the picture of a benefit. */
export function benefitTile(art: FrameName, content: readonly Child[]) {
  const face = picture('vip-tile', { pin: everywhere })
  const title = text('', 'name', { maxWidth: benefitWidth - 32 })
  const claim = button({ kind: 'jade', text: '', height: 62, width: benefitWidth - 32, textSize: 26 })
  const node = column({ width: benefitWidth, height: listHeight, padding: [12, 16, 16, 16], gap: 2 }, [
    face,
    stack({ width: 146, height: 96 }, [
      picture('glow', { width: 230, height: 180, tint: '#ffb24a', opacity: 90 }),
      picture(art, { width: 146, height: 96 }),
    ]),
    title,
    ...content,
    space(),
    claim,
  ])
  return { node, face, title, claim }
}
