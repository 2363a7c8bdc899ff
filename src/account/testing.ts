import { vi } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'
import { stage } from '#engine/stage'

export { button, press } from '#engine/testButtons'

/** What the portal answers to each path, when the test lets it; a path is known by its last word. */
export const answers: Record<string, () => Promise<object>> = {}
/** What the player has read. */
export const told: string[] = []
export const sent: { path: string; body: unknown }[] = []

export async function openStage() {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
}

/** Puts the answers in the place of the network, and the list of texts in that of the toasts. */
export function standInForPortal() {
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const path = new URL(String(address)).pathname.split('/').at(-1)!
    sent.push({ path, body: JSON.parse(String(options?.body ?? 'null')) })
    return Response.json(await (answers[path]?.() ?? { ResponseCode: -1, Message: `No ${path}` }))
  })
  const tell = (text: string) => void told.push(text)
  PopupController.setPopupView({
    alive: true,
    setBusy() {},
    closePopup() {},
    showMessage: tell,
    showMessageError: tell,
  } as never)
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
