import { Animation } from '../clips'
import { Component } from '../component'
import type { FrameName } from '../frames'
import { column } from '../layout'
import { everywhere, Node, type NodeProps } from '../node'
import { stage } from '../stage'
import { Button } from './button'
import { ChoiceField } from './choiceField'
import { OptionRow } from './optionRow'
import { Picture } from './picture'
import { scrollView } from './scrollView'
import { shade } from './shade'
import { fingerHeight } from './touchTarget'

export interface Option<Value extends string> {
  value: Value
  text: string
  icon?: FrameName
}

export interface DropdownProps<Value extends string> extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  /** Can be set later, when a server sends them. */
  options: readonly Option<Value>[]
  value?: Value
  /** Shown while the value is not among the options. */
  placeholder?: string
  /** What is chosen here, for screen readers and tests. */
  caption: string
  /**
   * True in a form: it looks like the text fields. Otherwise it looks like a simple button, for example to filter a
   * list.
   */
  field?: boolean
  change?: (value: Value) => void
}

const usualRow = 56
const gap = 8
const signSize = { width: 36, height: 24 }
/** Space that the text leaves free: at the right for the arrow, at the left for a picture. */
const [caretSpace, signSpace] = [36, 44]
/** The button that shows the chosen value, with its picture and an arrow. */
class ChoiceButton extends Button {
  private readonly flag = new Picture({ frame: 'caret', ...signSize, pin: { left: 16 }, y: 3, active: false })

  constructor(caption: string, hasSigns: boolean) {
    const tail = hasSigns ? caretSpace - signSpace : caretSpace
    super({ kind: 'night', height: 62, textSize: 26, text: '', caption, tail })
    this.node.add(this.flag)
    this.node.add(new Picture({ frame: 'caret', width: 20, height: 16, pin: { right: 20 } }))
  }

  set sign(sign: FrameName | null) {
    this.flag.node.active = sign !== null
    if (sign) this.flag.frame = sign
  }
}

/** Above every popup, so that nothing covers the menu. */
const menuLayer = 100_000

/** Shows the chosen value. A press opens a menu with all values. */
export class Dropdown<Value extends string = string> extends Component {
  /** Called when the player chooses a value, but not when the program does. */
  onChange: (value: Value) => void = () => {}
  /** Called when the player presses it before there are options. */
  onEmpty: () => void = () => {}
  private readonly button: ChoiceButton | ChoiceField
  private menu: Node | null = null
  private choices: readonly Option<Value>[]
  private current: Value | undefined

  constructor(private readonly props: DropdownProps<Value>) {
    super()
    const { options, value = options[0]?.value, change, caption, field, ...place } = props
    this.choices = options
    this.current = value
    this.button = field
      ? new ChoiceField({ caption })
      : new ChoiceButton(
          caption,
          options.some(({ icon }) => icon),
        )
    this.button.node.pin = { left: 0, right: 0 }
    new Node({ width: 240, ...place, height: this.button.node.height, children: [this.button] }).attach(this)
    if (change) this.onChange = change
    this.button.onPress = () => this.toggle()
    this.showValue()
  }

  get value(): Value {
    return this.current as Value
  }
  set value(value: Value) {
    this.current = value
    this.showValue()
  }

  /** Changes the options. If the chosen one is not among them, the first one is chosen. */
  set options(options: readonly Option<Value>[]) {
    this.close()
    this.choices = options
    if (!options.some(option => option.value === this.current)) this.current = options[0]?.value
    this.showValue()
  }

  set interactable(interactable: boolean) {
    this.button.interactable = interactable
  }

  protected override onDisable() {
    this.close()
  }

  private showValue() {
    const { caption, placeholder = '' } = this.props
    const { text = placeholder, icon = null } = this.choices.find(option => option.value === this.current) ?? {}
    this.button.text = text
    this.button.sign = icon
    this.button.caption = `${caption}: ${this.button.text}`
  }

  private toggle() {
    if (this.menu) this.close()
    else if (this.choices.length) this.open()
    else this.onEmpty()
  }

  private open() {
    const layer = stage.root.children[0]!
    const { width, height } = this.node
    const rowHeight = Math.max(usualRow, fingerHeight())
    const options = this.choices.map(
      ({ value, text, icon }) =>
        new OptionRow({
          text,
          icon,
          width,
          height: rowHeight,
          chosen: value === this.current,
          press: () => this.pick(value),
        }),
    )
    const at = layer.fromWorld(this.node.toWorld())
    // The menu does not cover its field. It opens on the side with more space, and a long one scrolls.
    const taken = height / 2 + 2 * gap
    const [above, below] = [layer.height / 2 - at.y - taken, layer.height / 2 + at.y - taken]
    const wanted = options.length * rowHeight + 2 * gap
    const isBelow = wanted <= below || below >= above
    const tall = Math.min(wanted, isBelow ? below : above)
    const content = column({ gap: 0, padding: gap }, options)
    const list = new Node({ width: width + 2 * gap, height: tall })
    list.add(new Picture({ frame: 'menu', pin: everywhere }))
    list.add(scrollView({ pin: everywhere, content, bar: true }))
    list.x = at.x
    list.y = at.y + (isBelow ? -1 : 1) * (height / 2 + gap + tall / 2)
    const outside = shade({ opacity: 1 })
    outside.node.view.on('pointertap', () => this.close())
    this.menu = new Node({ z: menuLayer, pin: everywhere, children: [outside, list] })
    const animation = list.attach(new Animation())
    layer.add(this.menu)
    animation.play('showDropdownMenu')
  }

  private close() {
    this.menu?.destroy()
    this.menu = null
  }

  private pick(value: Value) {
    this.close()
    if (value === this.current) return
    this.value = value
    this.onChange(value)
  }
}

export const dropdown = <Value extends string>(props: DropdownProps<Value>) => new Dropdown(props)
