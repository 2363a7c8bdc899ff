/** The keyboard that a phone shows over the page. TypeScript's types do not have it yet. */
interface VirtualKeyboard extends EventTarget {
  readonly boundingRect: DOMRect
}

/** Space between the field and the keyboard. */
const margin = 16

/**
 * Calls `move` with the number of pixels that the picture must move up, so that the keyboard does not cover the field in
 * use. While `canMove` returns false, that is 0. Call the returned function when the picture has changed.
 */
export function onKeyboard(canMove: () => boolean, move: (pixels: number) => void): () => void {
  const { virtualKeyboard: keyboard } = navigator as { virtualKeyboard?: VirtualKeyboard }
  if (!keyboard) return () => {}
  let moved = 0
  let frame = 0
  const place = () => {
    const { top, height } = keyboard.boundingRect
    const field = document.activeElement
    const isCovering = height > 0 && field instanceof HTMLInputElement && canMove()
    const pixels = isCovering ? Math.max(field.getBoundingClientRect().bottom + moved + margin - top, 0) : 0
    if (Math.abs(pixels - moved) < 1) return
    moved = pixels
    move(moved)
  }
  /** The field follows the picture two frames late. Before that, its place would be the old one. */
  const follow = () => {
    cancelAnimationFrame(frame)
    frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(place)
    })
  }
  keyboard.addEventListener('geometrychange', follow)
  document.addEventListener('focusin', follow)
  return follow
}
