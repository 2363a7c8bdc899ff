import { Component } from '../component'
import type { FrameName } from '../frames'
import { type Child, everywhere, Node, type NodeProps } from '../node'
import { stage } from '../stage'
import { isDragged, onTouch } from '../touch'
import { colour } from './colours'
import { Label } from './label'
import { Picture } from './picture'
import { isCovered } from './pressable'
import { bodyFont } from './textStyles'
import { TouchTarget } from './touchTarget'
import { typing } from './typing'

export interface EditBoxProps extends Omit<NodeProps, 'layout' | 'children'> {
  placeholder: string
  icon?: FrameName
  text?: string
  password?: boolean
  /** For whole numbers: the phone shows its number keys. */
  numeric?: boolean
  maxLength?: number
  /** Tells the browser's password manager what the field is for, such as "username" or "one-time-code". */
  autocomplete?: AutoFill
  /**
   * Name of the form. The password manager fills and saves the fields of one form together, and on an upright phone a
   * button leads from one to the next.
   */
  form?: string
  /** True for the most important amount of a screen. It stands large at the right, and the placeholder stays visible. */
  large?: boolean
  /** Shown at the right end of the field, such as an eye or a button. */
  tail?: Child
}

const look = {
  height: 70,
  iconAt: 40,
  iconSize: 40,
  textAt: 24,
  textAfterIcon: 74,
  right: 20,
  fontSize: 24,
  largeSize: 40,
}

/** Seconds between two checks whether something covers the field. A check in every frame would cost too much. */
const coverCheck = 0.1

/** The HTML forms over the canvas, by their names. */
const forms = new Map<string, HTMLFormElement>()

function formOf(name: string): HTMLFormElement {
  const known = forms.get(name)
  if (known) return known
  const form = document.createElement('form')
  form.style.display = 'contents'
  form.addEventListener('submit', event => event.preventDefault())
  // A browser sends a form with the return key only if it has a submit button.
  const submit = document.createElement('button')
  Object.assign(submit, { type: 'submit', hidden: true })
  form.append(submit)
  stage.canvas?.parentElement?.append(form)
  forms.set(name, form)
  return form
}

/**
 * A text field. A real HTML input lies over the drawing, because Vietnamese typing, pasting, password managers and
 * phone keyboards need one. While something covers the field, the input is hidden and the canvas shows the text.
 */
export class EditBox extends Component {
  onBegin: () => void = () => {}
  onChange: (text: string) => void = () => {}
  onEnd: () => void = () => {}
  onReturn: () => void = () => {}

  private readonly input = document.createElement('input')
  private readonly face = new Picture({ frame: 'field', pin: everywhere })
  private readonly shown: Label
  private readonly left: number
  private readonly tail: Node | null
  private sinceCheck = 0
  private placed = ''
  /** The text before the player's next change. */
  private known = ''
  private shownClue: string | null = null
  /** A remembered password, until the player types another one. */
  private secret: string | null = null

  constructor(private readonly props: EditBoxProps) {
    super()
    const { icon, tail, height = look.height } = props
    this.left = icon ? look.textAfterIcon : look.textAt
    const name = new Label({ style: 'placeholder', text: props.placeholder, pin: { left: this.left }, align: 'left' })
    this.shown = props.large
      ? new Label({ style: 'strong', size: look.largeSize, pin: { right: look.right }, align: 'right' })
      : name
    this.tail = tail ? (tail instanceof Node ? tail : tail.node) : null
    const sign = icon && new Picture({ frame: icon, width: look.iconSize, height: look.iconSize, pin: { left: 20 } })
    new Node({
      width: 400,
      ...props,
      height,
      children: [this.face, sign || null, name, props.large ? this.shown : null, this.tail],
    }).attach(this)
    this.setUp(this.input)
    this.text = props.text ?? ''
    // Without this, `isDragged` would still tell of an older touch that has dragged something else.
    this.addCleanup(onTouch(this.node, {}))
    this.node.view.on('pointertap', () => {
      if (!isDragged(this.node)) stage.tapped.add(() => this.focus())
    })
    // A press on the eye or the help sign must not open the phone's keyboard.
    this.tail?.view.on('pointertap', event => event.stopPropagation())
    this.node.view.hitArea = new TouchTarget(this.node)
  }

  get text() {
    return this.secret ?? this.input.value
  }
  /** When a text is changed while the player types in it, the cursor keeps its distance from the end. */
  set text(text: string) {
    const { input } = this
    this.keep(null)
    if (text !== input.value) {
      const rest = input.value.length - (input.selectionEnd ?? 0)
      input.value = text
      if (document.activeElement === input) {
        const caret = Math.max(text.length - rest, 0)
        input.setSelectionRange(caret, caret)
      }
    }
    this.showText()
  }

  set placeholder(placeholder: string) {
    this.input.placeholder = placeholder
    this.showText()
  }

  /** Address of a picture that the player must see while he types, such as a captcha. */
  set clue(address: string) {
    this.shownClue = address
    // It may come when he is already typing.
    if (document.activeElement === this.input) typing.begin(this.input, address)
  }

  /**
   * Fills in a remembered password. The player can send it but not read it: the eye at the end of the field is hidden, and
   * the field is empty while he can type.
   */
  remember(password: string) {
    this.password = true
    this.keep(password)
    this.showSecret()
  }

  private keep(secret: string | null) {
    if (secret === this.secret) return
    this.secret = secret
    if (this.tail) this.tail.active = secret === null
  }

  private showSecret() {
    if (this.secret === null) return
    this.input.value = document.activeElement === this.input ? '' : this.secret
    this.showText()
  }

  get password() {
    return this.input.type === 'password'
  }
  set password(password: boolean) {
    this.input.type = password ? 'password' : 'text'
    this.showText()
  }

  focus() {
    this.input.focus()
  }

  /** For the next text, when one was sent. On an upright phone, the field would cover what the player has sent. */
  focusAgain() {
    if (stage.turned) return
    this.focus()
    // If he has tapped a button, the browser has yet to take the focus from the field.
    stage.tapped.add(() => this.focus())
  }

  blur() {
    this.input.blur()
  }

  /** Called when the player has changed the text, before `onChange`. `how` is the browser's word for what he did. */
  protected edited(_before: string, _how: string) {}

  /** Deletes one more character, before or behind the cursor. */
  protected erase(side: 'before' | 'behind') {
    const at = this.input.selectionStart ?? 0
    const first = side === 'before' ? at - 1 : at
    if (first >= 0) this.input.setRangeText('', first, first + 1, 'end')
  }

  protected override onEnable() {
    formOf(this.props.form ?? 'fields').append(this.input)
    this.sinceCheck = coverCheck
    this.placed = ''
  }

  protected override onDisable() {
    typing.end(this.input)
    this.input.remove()
  }

  protected override update(seconds: number) {
    this.sinceCheck += seconds
    if (this.sinceCheck >= coverCheck) {
      this.sinceCheck = 0
      const focused = document.activeElement === this.input
      this.setOpen(focused || !isCovered(this.node))
    }
    this.follow()
  }

  private setUp(input: HTMLInputElement) {
    const { placeholder, password, numeric, maxLength, autocomplete, large } = this.props
    input.type = password ? 'password' : 'text'
    input.placeholder = placeholder
    input.ariaLabel = placeholder
    input.autocomplete = autocomplete ?? 'off'
    if (autocomplete) input.name = autocomplete
    input.spellcheck = false
    input.autocapitalize = 'off'
    if (numeric) input.inputMode = 'numeric'
    if (maxLength) input.maxLength = maxLength
    input.className = large ? 'field large' : 'field'
    Object.assign(input.style, {
      position: 'absolute',
      margin: '0',
      padding: '0',
      border: '0',
      outline: '0',
      background: 'transparent',
      color: colour.ivory,
      caretColor: colour.gold500,
      font: large ? `700 ${look.largeSize}px ${bodyFont}` : `600 ${look.fontSize}px ${bodyFont}`,
      textAlign: large ? 'right' : 'left',
      transformOrigin: '0 0',
    })
    input.addEventListener('focus', () => {
      this.face.frame = 'field-focus'
      this.showSecret()
      typing.begin(input, this.shownClue)
      this.onBegin()
    })
    input.addEventListener('blur', () => {
      this.face.frame = 'field'
      this.showSecret()
      typing.end(input)
      // `typing` may have moved the input, even if no frame was drawn since then.
      this.placed = ''
      this.onEnd()
    })
    input.addEventListener('input', event => {
      this.keep(null)
      this.edited(this.known, (event as InputEvent).inputType)
      this.showText()
      this.onChange(this.text)
    })
    input.addEventListener('keydown', event => {
      // While a Vietnamese word is being composed, the return key only ends the word. A key that is held down, or
      // pressed again while the busy overlay covers the field, must not send the form again.
      if (event.key !== 'Enter' || event.isComposing || event.repeat || isCovered(this.node)) return
      // On an upright phone the field covers the picture, and the player must see the answer.
      if (typing.has(input)) input.blur()
      this.onReturn()
    })
  }

  /** Hides the input while the player cannot reach the field. */
  private setOpen(open: boolean) {
    const visibility = open ? 'visible' : 'hidden'
    if (this.input.style.visibility === visibility) return
    this.input.style.visibility = visibility
    this.shown.node.active = !open
  }

  private showText() {
    const { value, placeholder } = this.input
    this.known = value
    const empty = this.props.large ? '' : placeholder
    this.shown.text = this.password ? '•'.repeat(value.length) : value || empty
    if (this.password && !value) this.shown.text = placeholder
    this.shown.colour = value ? colour.ivory : colour.placeholder
  }

  /** Keeps the input exactly over the drawing, also while a popup moves. */
  private follow() {
    if (typing.has(this.input)) {
      this.placed = ''
      return
    }
    const { box, view } = this.node
    const { a, b, c, d, tx, ty } = view.worldTransform
    const right = look.right + (this.tail?.width ?? 0)
    const [x, y, width] = [box.x + this.left, box.y, box.width - this.left - right]
    const place = [a, b, c, d, tx + a * x + c * y, ty + b * x + d * y].map(n => n.toFixed(3)).join()
    const key = `${place} ${width} ${box.height} ${view.getGlobalAlpha(false).toFixed(2)}`
    if (key === this.placed) return
    this.placed = key
    Object.assign(this.input.style, {
      left: '0',
      top: '0',
      zIndex: '3',
      width: `${width}px`,
      height: `${box.height}px`,
      transform: `matrix(${place})`,
      opacity: String(view.getGlobalAlpha(false)),
    })
  }
}

export const editBox = (props: EditBoxProps) => new EditBox(props)
