/*
 * Shows a row or column of choices, exactly one of which is marked by a plate behind it. The
 * constructor lets the tabs find their sizes, adds these up to the total length, places the tabs
 * around the middle and then chooses the first mark through the setter. A press goes through pick,
 * which uses the same setter and then tells the owner. Item ids are the keys of the map, so they
 * must be unique.
 */
import { Component } from '../component'
import { cubicOut } from '../ease'
import type { FrameName } from '../frames'
import { everywhere, Node, type NodeProps } from '../node'
import { stopTweens, tween } from '../tween'
import { Label } from './label'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface TabItem<Id extends string> {
  id: Id
  text: string
  icon?: FrameName
}

export interface TabsProps<Id extends string> extends Omit<NodeProps, 'layout' | 'children'> {
  items: readonly TabItem<Id>[]
  chosen?: Id
  /** True puts the tabs below one another. Use it for more than five tabs. */
  vertical?: boolean
  /** For tabs side by side: this width is divided equally. Without it each tab is as wide as its text needs. */
  width?: number
  change?: (id: Id) => void
}

const look = {
  row: { height: 60, border: 4, sides: 38, face: 'tab-52' },
  column: { height: 64, border: 4, width: 200, face: 'tab-54' },
} as const
const slide = 0.18
const iconSize = 34
/** Space at both sides of a tab in a column. */
const margin = 14

class Tab extends Pressable {
  private readonly plain: Label
  private readonly bold: Label

  constructor({ text, icon }: TabItem<string>, width: number | null, height: number) {
    super()
    const indent = icon ? iconSize + 8 : 0
    // Text gets what margins and icon leave: a column tab is 192 wide, so beside an icon 192 - 28
    // - 42 = 122 remain.
    const maxWidth = width ? width - 2 * margin - indent : undefined
    this.plain = new Label({ text, style: 'tab', maxWidth })
    this.bold = new Label({ text, style: 'tabChosen', maxWidth })
    // Measured with the bold label, so a tab keeps its size when it is chosen.
    const total = this.bold.node.width + indent
    // In a column all icons stand at the left, below one another.
    const left = width && icon ? margin - width / 2 : -total / 2
    for (const label of [this.plain, this.bold])
      label.node.x = left + indent + (width && icon ? label.node.width : this.bold.node.width) / 2
    const sign = icon && new Picture({ frame: icon, width: iconSize, height: iconSize, x: left + iconSize / 2 })
    const size = { width: width ?? total + look.row.sides, height }
    new Node({ ...size, children: [sign || null, this.plain, this.bold] }).attach(this)
    this.listen(text)
  }

  set chosen(chosen: boolean) {
    this.plain.node.active = !chosen
    this.bold.node.active = chosen
  }
}

/** Tabs on a dark ground. A gold plate slides to the chosen tab. */
export class Tabs<Id extends string = string> extends Component {
  /** Called when the player chooses a tab, but not when the program does. */
  onChange: (id: Id) => void = () => {}
  private readonly tabs = new Map<Id, Tab>()
  private readonly marker: Picture
  private current: Id | null = null

  constructor(props: TabsProps<Id>) {
    super()
    const { items, vertical = false, chosen, change, width } = props
    const { border, height } = vertical ? look.column : look.row
    const inner = height - 2 * border
    // Width 608 with three items gives (608 - 8) / 3 = 200 for each. Null makes a tab measure its
    // own text.
    const even = width ? (width - 2 * border) / items.length : null
    let at = border
    for (const item of items) {
      const tab = new Tab(item, vertical ? look.column.width - 2 * border : even, vertical ? height : inner)
      tab.onPress = () => this.pick(item.id)
      this.tabs.set(item.id, tab)
    }
    const sizes = [...this.tabs.values()].map(tab => tab.node)
    const length = sizes.reduce((sum, node) => sum + (vertical ? node.height : node.width), 2 * border)
    for (const node of sizes) {
      const size = vertical ? node.height : node.width
      // Row tabs of 100 and 60 make a length of 168 and stand at x = -30 and 50. In a column the
      // first tab gets the largest y.
      if (vertical) node.y = length / 2 - at - size / 2
      else node.x = at + size / 2 - length / 2
      at += size
    }
    const well = new Picture({ frame: vertical ? 'well' : 'pill-60', pin: everywhere })
    this.marker = new Picture({ frame: (vertical ? look.column : look.row).face, height: vertical ? 54 : 52 })
    const size = vertical ? { width: look.column.width, height: length } : { width: length, height }
    // The computed size comes after the props, so it wins over a width or height given there.
    new Node({ ...props, ...size, children: [well, this.marker, ...this.tabs.values()] }).attach(this)
    if (change) this.onChange = change
    // Needs at least one item if no choice is given. It comes last because the setter uses the
    // marker and the placed tabs.
    this.chosen = chosen ?? items[0]!.id
  }

  get chosen(): Id {
    return this.current!
  }
  set chosen(id: Id) {
    const tab = this.tabs.get(id)
    // Unknown ids and the current one change nothing.
    if (!tab || id === this.current) return
    this.current = id
    for (const [other, one] of this.tabs) one.chosen = other === id
    const { marker } = this
    marker.node.width = tab.node.width
    // An earlier slide that is still running would pull the plate towards the old tab.
    stopTweens(marker.node)
    const { x, y } = tab.node
    // The plate takes its new width at once and only its position slides. While the tabs are not
    // active in the tree, as when a screen is being built, it jumps.
    if (this.activeInTree) tween(marker.node).to({ x, y }, slide, cubicOut)
    else Object.assign(marker.node, { x, y })
  }

  private pick(id: Id) {
    if (id === this.current) return
    // The choice is set before the call, so the callback already reads the new id from chosen.
    this.chosen = id
    this.onChange(id)
  }
}

export const tabs = <Id extends string>(props: TabsProps<Id>) => new Tabs(props)
