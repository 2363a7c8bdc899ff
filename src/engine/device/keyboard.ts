/** A phone's keyboard that lies over the page; the standard types lack it. */
interface VirtualKeyboard extends EventTarget {
  readonly boundingRect: DOMRect
}

/** Kept free between a field and the keyboard. */
const margin = 16

/** Tells how many pixels the picture has to move up, so that the field in use stands free of a phone's keyboard. */
export function onKeyboard(move: (pixels: number) => void) {
  const { virtualKeyboard: keyboard } = navigator as { virtualKeyboard?: VirtualKeyboard }
  if (!keyboard) return
  let moved = 0
  let raised: Element | null = null
  /** Where that field ends while nothing is moved. Measured once: it follows a move only with the next picture. */
  let bottom = 0
  const follow = () => {
    const { top, height } = keyboard.boundingRect
    const field = document.activeElement
    const isCovering = height > 0 && field instanceof HTMLInputElement
    if (isCovering && field !== raised) bottom = field.getBoundingClientRect().bottom + moved
    raised = isCovering ? field : null
    const pixels = isCovering ? Math.max(bottom + margin - top, 0) : 0
    if (pixels === moved) return
    moved = pixels
    move(moved)
  }
  keyboard.addEventListener('geometrychange', follow)
  document.addEventListener('focusin', follow)
}
