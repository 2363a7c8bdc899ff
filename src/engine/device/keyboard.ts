/** The keyboard that a phone shows over the page. TypeScript's types do not have it yet. */
interface VirtualKeyboard extends EventTarget {
  readonly boundingRect: DOMRect
}

/** Space between the field and the keyboard. */
const margin = 16

/**
 * Calls `move` with the number of pixels that the picture must move up, so that the keyboard does not cover the field
 * in use.
 */
export function onKeyboard(move: (pixels: number) => void) {
  const { virtualKeyboard: keyboard } = navigator as { virtualKeyboard?: VirtualKeyboard }
  if (!keyboard) return
  let moved = 0
  let raised: Element | null = null
  /**
   * Lower edge of the field while the picture is not moved. It is measured only once, because the field follows the
   * picture one frame late.
   */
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
