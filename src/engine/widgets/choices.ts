/*
 * Shows values as a grid of pressable fields and keeps one of them, or none, as the current value.
 * A press goes through `pick`, which sets the value, and its setter updates the look of the items
 * before `onChange` is called. Setting `value` or `options` from outside never calls `onChange`.
 */
import { Component } from '../component'
import { grid } from '../layout'
import { everywhere, Node, type NodeProps } from '../node'
import type { Option } from './dropdown'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface ChoicesProps<Value extends string> extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  /** Can be set later, when a server sends them. */
  options: readonly Option<Value>[]
  value?: Value
  /**
   * Without it, the number of options given at construction. Options that are set later do not
   * change it.
   */
  columns?: number
  itemWidth?: number
  change?: (value: Value) => void
}

const height = 64
const gap = 14

/** One value, with a look for chosen and one for not chosen. */
class Choice extends Pressable {
  private readonly face = new Picture({ frame: 'field', pin: everywhere })
  /**
   * Both labels hold the same text in different styles, and `chosen` shows one and hides the
   * other.
   */
  private readonly lbDeActive: Label
  private readonly lbActive: Label

  constructor(text: string, width: number) {
    super()
    this.lbDeActive = new Label({ text, style: 'tab', maxWidth: width - 24 })
    this.lbActive = new Label({ text, style: 'tabChosen', maxWidth: width - 24, active: false })
    new Node({ width, height, children: [this.face, this.lbDeActive, this.lbActive] }).attach(this)
    this.listen(text)
  }

  set chosen(chosen: boolean) {
    this.face.frame = chosen ? 'tab-52' : 'field'
    this.lbActive.node.active = chosen
    this.lbDeActive.node.active = !chosen
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.96 : 1
  }
}

/** Values side by side, such as amounts or days. One of them is chosen. */
export class Choices<Value extends string = string> extends Component {
  /** Called when the player chooses a value, but not when the program does. */
  onChange: (value: Value) => void = () => {}
  /**
   * Values must be unique: a second item with the same value would replace the first here, and the
   * first would no longer be updated.
   */
  private readonly items = new Map<Value, Choice>()
  private current: Value | null

  constructor(private readonly props: ChoicesProps<Value>) {
    super()
    const { options, value = null, columns = options.length, change, ...place } = props
    this.current = value
    grid({ ...place, columns, gap }, []).attach(this)
    if (change) this.onChange = change
    // Must come last: the setter fills the grid attached above and keeps `current` if it is among
    // the options.
    this.options = options
  }

  get value(): Value | null {
    return this.current
  }
  set value(value: Value | null) {
    this.current = value
    for (const [own, item] of this.items) item.chosen = own === value
  }

  set options(options: readonly Option<Value>[]) {
    this.node.destroyChildren()
    this.items.clear()
    for (const { value, text } of options) {
      const item = new Choice(text, this.props.itemWidth ?? 170)
      item.onPress = () => this.pick(value)
      this.items.set(value, item)
      this.node.add(item)
    }
    // Assigned even if it stays the same, because the new items are not marked yet. If "a" was
    // chosen and the new options are "b" and "c", it becomes null.
    this.value = this.current !== null && this.items.has(this.current) ? this.current : null
  }

  private pick(value: Value) {
    if (value === this.current) return
    // Set before the call, so that a handler already reads the new value.
    this.value = value
    this.onChange(value)
  }
}

export const choices = <Value extends string>(props: ChoicesProps<Value>) => new Choices(props)
