import { type Bounds, Container, type ContainerChild, Text, ViewContainer } from 'pixi.js'
import type { Component } from './component'
import { isolate } from './isolate'
import type { Layout } from './layout/layout'
import { dropLayout, requestLayout } from './layout/queue'
import type { Movable } from './tween'

export interface NodeProps {
  name?: string
  x?: number
  y?: number
  width?: number
  height?: number
  /** One number for both axes, or [x, y]; 0 is the left or lower edge. */
  anchor?: number | readonly [number, number]
  scale?: number
  angle?: number
  /** 0 to 255, inherited. */
  opacity?: number
  z?: number
  active?: boolean
  /** Share of the spare length of the row or column around it. */
  grow?: number
  /** Distances kept to the parent's edges. */
  pin?: Pin
  layout?: Layout
  children?: readonly Child[]
}

export interface Pin {
  left?: number
  right?: number
  top?: number
  bottom?: number
}

/** A node, or a component that stands for its node. */
export type Child = Node | Component | null | false | undefined

type Constructor<T> = abstract new (...args: never[]) => T

interface Point {
  x: number
  y: number
}

/** Components that woke up together: all have loaded before the first is enabled. */
let waking: Component[] | null = null

let insertions = 0

/**
 * A thing on the screen. y grows upward, angles in degrees clockwise, and children stand relative to the anchor of
 * their parent, its centre unless set.
 */
export class Node implements Movable {
  readonly view = new Container()
  readonly children: readonly Node[] = []
  name: string
  grow: number
  pin: Pin | null
  layout: Layout | null
  parent: Node | null = null
  /** False for good once it is destroyed. */
  alive = true
  /** True while this node and all nodes above it are active, up to the root. */
  activeInTree = false

  private readonly components: Component[] = []
  private content: ContainerChild | null = null
  /** @internal orders siblings of the same z */
  insertion = 0
  private size: [number, number]
  private anchors: readonly [number, number]
  private isActive: boolean
  private depth: number
  private position: [number, number]
  private alpha = 255

  constructor(props: NodeProps = {}) {
    this.name = props.name ?? ''
    this.size = [props.width ?? 0, props.height ?? 0]
    this.anchors = typeof props.anchor === 'number' ? [props.anchor, props.anchor] : (props.anchor ?? [0.5, 0.5])
    this.position = [props.x ?? 0, props.y ?? 0]
    this.place()
    if (props.scale !== undefined) this.scale = props.scale
    if (props.angle !== undefined) this.angle = props.angle
    if (props.opacity !== undefined) this.opacity = props.opacity
    this.depth = props.z ?? 0
    this.isActive = props.active ?? true
    this.view.visible = this.isActive
    this.grow = props.grow ?? 0
    this.pin = props.pin ?? null
    this.layout = props.layout ?? null
    for (const child of props.children ?? []) this.add(child)
  }

  // Place and size

  get x() {
    return this.position[0]
  }
  set x(x) {
    this.position[0] = x
    this.place()
  }

  get y() {
    return this.position[1]
  }
  set y(y) {
    this.position[1] = y
    this.place()
  }

  get width() {
    return this.size[0]
  }
  set width(width) {
    this.resize(width, this.size[1])
  }

  get height() {
    return this.size[1]
  }
  set height(height) {
    this.resize(this.size[0], height)
  }

  get anchorX() {
    return this.anchors[0]
  }

  get anchorY() {
    return this.anchors[1]
  }

  get scale() {
    return this.view.scale.x
  }
  set scale(scale) {
    this.view.scale.set(scale)
  }

  get scaleX() {
    return this.view.scale.x
  }
  set scaleX(scale) {
    this.view.scale.x = scale
  }

  get scaleY() {
    return this.view.scale.y
  }
  set scaleY(scale) {
    this.view.scale.y = scale
  }

  get angle() {
    return this.view.angle
  }
  set angle(angle) {
    this.view.angle = angle
  }

  get opacity() {
    return this.alpha
  }
  set opacity(opacity) {
    this.alpha = opacity
    this.view.alpha = Math.min(Math.max(opacity / 255, 0), 1)
  }

  resize(width: number, height: number) {
    if (width === this.size[0] && height === this.size[1]) return
    this.size = [width, height]
    for (const component of this.components) component.onResize?.(width, height)
    requestLayout(this)
    if (this.parent) requestLayout(this.parent)
  }

  // The tree

  /** Puts a child on top of its siblings of the same z. */
  add(child: Child) {
    if (child) this.adopt(child instanceof Node ? child : child.node)
  }

  /** Moves to another parent and stays where it is on the screen. */
  moveTo(parent: Node) {
    const { x, y } = parent.fromWorld(this.toWorld())
    this.position = [x, y]
    this.place()
    parent.adopt(this)
  }

  get z() {
    return this.depth
  }
  set z(z) {
    this.depth = z
    if (this.parent) this.parent.insert(this)
  }

  /** On top of the siblings that share its z. */
  toFront() {
    this.insertion = ++insertions
    if (this.parent) this.parent.insert(this)
  }

  get active() {
    return this.isActive
  }
  set active(active) {
    if (active === this.isActive || !this.alive) return
    this.isActive = active
    this.view.visible = active
    if (this.parent) requestLayout(this.parent)
    if (active && this.parent?.activeInTree) wake(this)
    if (!active && this.activeInTree) sleep(this)
  }

  /** A child by its name, or a node further down by its path: "Bg" or "Panel/Title". */
  find(path: string): Node | null {
    const [first, ...rest] = path.split('/')
    const child = this.children.find(c => c.name === first)
    return child && rest.length ? child.find(rest.join('/')) : (child ?? null)
  }

  destroy() {
    if (!this.alive) return
    this.alive = false
    sleep(this)
    this.parent?.detach(this)
    this.parent = null
    this.end()
    release(this.view)
  }

  destroyChildren() {
    for (const child of [...this.children].reverse()) child.destroy()
  }

  // Components

  attach<T extends Component>(component: T): T {
    component.$attach(this)
    this.components.push(component)
    if (this.activeInTree) wakeComponents([component])
    return component
  }

  get<T extends Component>(type: Constructor<T>): T | null {
    return (this.components.find(component => component instanceof type) as T | undefined) ?? null
  }

  /** Runs an operation by its name on every component of this node that has it. */
  call(operation: string) {
    for (const component of [...this.components]) {
      const run = (component as unknown as Record<string, unknown>)[operation]
      if (typeof run === 'function') isolate(() => run.call(component))
    }
  }

  // Drawing

  /** The one picture, text or shape of this node, below its children. */
  draw(content: ContainerChild | null) {
    this.content?.destroy()
    this.content = content
    if (content) this.view.addChildAt(content, 0)
  }

  /** The node's own rectangle in PixiJS's coordinates, y down. */
  get box() {
    const [width, height] = this.size
    return { x: -this.anchors[0] * width, y: -(1 - this.anchors[1]) * height, width, height }
  }

  toWorld(point: Point = { x: 0, y: 0 }): Point {
    const { x, y } = this.view.toGlobal({ x: point.x, y: -point.y })
    return { x, y: -y }
  }

  fromWorld(point: Point): Point {
    const { x, y } = this.view.toLocal({ x: point.x, y: -point.y })
    return { x, y: -y }
  }

  /** What is drawn, in pixels of the canvas. */
  get bounds(): Bounds {
    return this.view.getBounds()
  }

  /** A failed expectation copies and prints what it got. Without these two that is the whole screen, for minutes. */
  get [Symbol.toStringTag]() {
    return 'Node'
  }
  toJSON() {
    return `Node "${this.name}"`
  }

  private place() {
    this.view.position.set(this.position[0], -this.position[1])
  }

  private insert(node: Node) {
    const siblings = this.children as Node[]
    const before = siblings.indexOf(node)
    if (before >= 0) siblings.splice(before, 1)
    let at = siblings.length
    while (at > 0 && isAbove(siblings[at - 1]!, node)) at--
    siblings.splice(at, 0, node)
    if (node.view.parent === this.view) this.view.removeChild(node.view)
    this.view.addChildAt(node.view, at + (this.content ? 1 : 0))
  }

  /** Takes a node from its parent; it wakes and sleeps with this one from now on. */
  private adopt(node: Node) {
    if (!node.alive) return
    if (!this.alive) return node.destroy()
    node.parent?.detach(node)
    node.parent = this
    node.insertion = ++insertions
    this.insert(node)
    requestLayout(this)
    const wakes = this.activeInTree && node.isActive
    if (wakes && !node.activeInTree) wake(node)
    if (!wakes && node.activeInTree) sleep(node)
  }

  private detach(node: Node) {
    const siblings = this.children as Node[]
    siblings.splice(siblings.indexOf(node), 1)
    this.view.removeChild(node.view)
    requestLayout(this)
  }

  private end() {
    this.alive = false
    dropLayout(this)
    for (const component of [...this.components]) component.$end()
    for (const child of [...this.children]) child.end()
  }

  /** @internal */
  static eachComponent(node: Node, run: (component: Component) => void) {
    for (const component of [...node.components]) run(component)
  }

  /** @internal Makes a node the root of the living tree. */
  static plant(root: Node) {
    wake(root)
  }
}

/** Frees what the drawings hold on the graphics card. They stay whole: whoever writes to one too late breaks nothing. */
function release(drawing: Container) {
  if (drawing instanceof ViewContainer) drawing.unload()
  // PixiJS remembers the measures of a thousand texts by their styles, and a style knows its text.
  if (drawing instanceof Text) drawing.style.removeAllListeners()
  drawing.removeAllListeners()
  for (const child of drawing.children) release(child)
}

const isAbove = (a: Node, b: Node) => a.z > b.z || (a.z === b.z && a.insertion > b.insertion)

function wakeComponents(components: Component[]) {
  const outermost = waking === null
  waking ??= []
  const batch = waking
  for (const component of components) {
    batch.push(component)
    component.$load()
  }
  if (outermost) enableBatch()
}

function enableBatch() {
  const batch = waking!
  waking = null
  for (const component of batch) component.$enable()
}

function wake(node: Node) {
  const outermost = waking === null
  waking ??= []
  load(node, waking)
  if (outermost) enableBatch()
}

function load(node: Node, batch: Component[]) {
  node.activeInTree = true
  Node.eachComponent(node, component => {
    batch.push(component)
    component.$load()
  })
  for (const child of [...node.children])
    if (child.active && !child.activeInTree && node.activeInTree) load(child, batch)
}

function sleep(node: Node) {
  node.activeInTree = false
  Node.eachComponent(node, component => component.$disable())
  for (const child of [...node.children]) if (child.activeInTree) sleep(child)
}
