/** Screen readers cannot read a canvas. This hidden element holds the texts that they read aloud to the player. */
let region: HTMLElement | null = null

function makeRegion(): HTMLElement {
  const made = document.createElement('div')
  made.setAttribute('role', 'status')
  made.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  document.body.append(made)
  return made
}

export function announce(text: string) {
  if (!globalThis.document) return
  region ??= makeRegion()
  region.textContent = text
}
