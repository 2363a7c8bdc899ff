import { vi } from 'vitest'
import { loadSheets, type SheetName } from '#assets/sheets'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { NumberLabel } from '#engine/widgets/numberLabel'
import { RichText } from '#engine/widgets/richText'
import { loadFirstPictures } from './pictures'
import { standInForPopups } from './popups/testing'
import { Windows } from './windows/Windows'

export { button, press } from '#engine/testButtons'

/** The portal's answers. The key is the last word of the path. The test decides when an answer comes. */
export const answers: Record<string, () => Promise<object>> = {}
/** All messages that were shown to the player. */
export const told: string[] = []
export const sent: { path: string; body: unknown }[] = []

/** Covers the page with the stage, and loads the first pictures and these sheets. */
export async function openStage(...sheets: SheetName[]) {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures(), loadSheets(...sheets)])
  // The canvas and the fields join the page with the first picture.
  const first = new Node()
  stage.root.add(first)
  await vi.waitUntil(() => stage.drawn, 30_000)
  first.destroy()
}

/** Replaces the network by these answers, and the shown messages by that list. */
export function standInForPortal() {
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const path = new URL(String(address)).pathname.split('/').at(-1)!
    sent.push({ path, body: JSON.parse(String(options?.body ?? 'null')) })
    return Response.json(await (answers[path]?.() ?? { ResponseCode: -1, Message: `No ${path}` }))
  })
  standInForPopups(told)
  Windows.setParent(stage.root)
}

export function leaveStage() {
  stage.root.destroyChildren()
  vi.restoreAllMocks()
  for (const list of [told, sent]) list.length = 0
}

export function fill(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts))
    document.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`)!.value = text
}

/** The numbers and the texts with several colours that are shown in a node. */
export function textsIn(node: Node): string[] {
  const own = (node.get(RichText) ?? node.get(NumberLabel))?.text
  return [...(own ? [own] : []), ...node.children.filter(child => child.active).flatMap(textsIn)]
}
