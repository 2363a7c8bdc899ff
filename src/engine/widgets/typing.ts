import { lastTouch } from '../meant'
import { stage } from '../stage'
import { colour } from './colours'
import { bodyFont, headingFont } from './textStyles'

const margin = 16
/** Height in CSS pixels. If the page is lower than this, the keyboard has already taken its place from the page. */
const lowPage = 420
/**
 * Milliseconds. A finger that comes down so soon after the sheet has appeared was meant for the field: it is a double tap,
 * or the phone was slow and the player has tapped again.
 */
const doubleTap = 400

const styles = {
  sheet: `position:absolute;left:0;top:0;z-index:4;box-sizing:border-box;padding:${margin}px;transform-origin:0 0;
    display:flex;flex-direction:column;justify-content:flex-end;background:${colour.ink}b3`,
  panel: `display:grid;grid-template-columns:1fr auto;align-items:center;gap:14px;padding:20px;border-radius:28px;
    border:3px solid ${colour.gold700};background:linear-gradient(#3a3fa8,#2a2e88 16%,#1e2169 42%,#15174c);
    box-shadow:0 12px 28px ${colour.ink}`,
  name: `font:600 20px/1.3 ${bodyFont};color:${colour.ivory}`,
  clue: 'height:56px;border-radius:12px;background:#fff',
  face: `grid-column:1/3;height:64px;border-radius:20px;border:3px solid #ffc94d;
    background:linear-gradient(#070927,#10134a)`,
  next: `grid-column:2;min-width:140px;height:56px;border:0;border-radius:20px;color:${colour.onGold};
    font:800 24px ${headingFont};background:linear-gradient(#fff0a8,#ffc53f 50%,#f79a1c);box-shadow:0 5px 0 #a8540b`,
}

function part<Tag extends 'div' | 'img' | 'button'>(tag: Tag, style: string) {
  const element = document.createElement(tag)
  element.style.cssText = style
  return element
}

/**
 * On a turned stage the keyboard still opens at the lower edge of the upright phone. So the field in use is shown
 * upright above the keyboard, with its name and a button to continue.
 */
class Typing {
  private field: HTMLInputElement | null = null
  private clue: string | null = null
  private sheet: HTMLElement | null = null
  /** When the field was opened, and its text at that time. */
  private opened = { at: -Infinity, text: '' }

  begin(field: HTMLInputElement, clue: string | null) {
    if (field !== this.field) this.opened = { at: performance.now(), text: field.value }
    this.field = field
    this.clue = clue
    stage.resized.add(this.show)
    this.show()
  }

  end(field: HTMLInputElement) {
    if (field !== this.field) return
    this.field = null
    stage.resized.delete(this.show)
    this.show()
  }

  /** True while the field is shown here and not over its drawing. */
  has(field: HTMLInputElement) {
    return this.sheet !== null && field === this.field
  }

  /** Also called when the phone is turned while the player types. */
  private readonly show = () => {
    this.sheet?.remove()
    this.sheet = null
    const { field } = this
    const { canvas } = stage
    if (!field || !canvas || !stage.turned) return
    const [width, height] = [canvas.clientHeight, canvas.clientWidth]
    /** Turns an element upright again and moves it to this point of the page. */
    const upright = (x: number, y: number) => `matrix(0,-1,1,0,${y},${width - x})`
    const face = part('div', styles.face)
    const sheet = part('div', styles.sheet)
    Object.assign(sheet.style, {
      width: `${width}px`,
      height: `${height}px`,
      // A keyboard covers up to half of an upright phone.
      paddingBottom: `${height > lowPage ? height / 2 : margin}px`,
      transform: upright(0, 0),
    })
    const next = nextOf(field)
    sheet.append(this.panel(field, face, next ? 'TIẾP' : 'XONG'))
    // Without this, every touch would take the focus from the field, and the sheet would close before the touch counts.
    sheet.onpointerdown = sheet.onmousedown = event => event.preventDefault()
    sheet.onclick = event => {
      if (this.isSecondTap(event)) return
      if (next && event.target instanceof HTMLButtonElement) next.focus()
      else field.blur()
    }
    canvas.parentElement!.append(sheet)
    this.sheet = sheet
    const page = sheet.getBoundingClientRect()
    const at = face.getBoundingClientRect()
    Object.assign(field.style, {
      zIndex: '5',
      width: `${at.width - 2 * margin}px`,
      height: `${at.height}px`,
      transform: upright(at.left - page.left + margin, at.top - page.top),
      opacity: '1',
    })
  }

  /** True if the player has only tapped on the field again, and did not mean the sheet. */
  private isSecondTap({ detail }: MouseEvent) {
    // Keys and screen readers send a click without a touch.
    if (detail === 0) return false
    const { at, text } = this.opened
    return lastTouch() - at < doubleTap && this.field?.value === text
  }

  private panel(field: HTMLInputElement, face: HTMLElement, caption: string) {
    const panel = part('div', styles.panel)
    const name = part('div', styles.name)
    name.textContent = field.placeholder
    panel.append(name)
    if (this.clue) {
      const clue = part('img', styles.clue)
      clue.src = this.clue
      panel.append(clue)
    }
    const button = part('button', styles.next)
    button.type = 'button'
    button.textContent = caption
    panel.append(face, button)
    return panel
  }
}

/** The next field of the same form. */
function nextOf(field: HTMLInputElement) {
  const fields = [...(field.form?.querySelectorAll('input') ?? [])].filter(one => one.style.visibility !== 'hidden')
  return fields[fields.indexOf(field) + 1] ?? null
}

export const typing = new Typing()
