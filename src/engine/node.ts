import { Container, type ContainerChild, Graphics, Text, ViewContainer } from 'pixi.js'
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
  /** One number for both axes, or [x, y]. 0 is the left or lower edge, 1 the right or upper edge. */
  anchor?: number | readonly [number, number]
  scale?: number
  angle?: number
  /** From 0 to 255. It also applies to the children. */
  opacity?: number
  z?: number
  active?: boolean
  /** How much of the spare length in a row or column this node takes, compared with the others. */
  grow?: number
  /** Distances to the parent's edges that are always kept. */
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

/** Keeps a node as large as its parent. */
export const everywhere: Pin = { left: 0, right: 0, top: 0, bottom: 0 }

/** A node, or a component that stands for its node. */
export type Child = Node | Component | null | false | undefined

type Constructor<T> = abstract new (...args: never[]) => T

interface Point {
  x: number
  y: number
}

/** Components of nodes that became active together. All of them are loaded before the first one is enabled. */
let waking: Component[] | null = null

let insertions = 0

/**
 * Everything on the screen is a node. y grows upwards and angles grow clockwise. The place of a child is measured from
 * its parent's anchor, which is the centre unless set.
 */
export class Node implements Movable {
  readonly view = new Container()
  readonly children: readonly Node[] = []
  name: string
  grow: number
  pin: Pin | null
  layout: Layout | null
  parent: Node | null = null
  /** False from the moment it is destroyed. */
  alive = true
  /** True while this node and all nodes above it are active, up to the root. */
  activeInTree = false

  private readonly components: Component[] = []
  private content: ContainerChild | null = null
  /** @internal Order among siblings that have the same z. */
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

  /** Adds a child above its siblings that have the same z. */
  add(child: Child) {
    if (child) this.adopt(child instanceof Node ? child : child.node)
  }

  /** Changes the parent. The node stays at the same place on the screen. */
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

  /** Brings it above its siblings that have the same z. */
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

  /** Finds a child by its name, or a deeper node by its path, such as "Panel/Title". */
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

  /** Calls a method by its name, on every component of this node that has it. */
  call(operation: string) {
    for (const component of [...this.components]) {
      const run = (component as unknown as Record<string, unknown>)[operation]
      if (typeof run === 'function') isolate(() => run.call(component))
    }
  }

  // Drawing

  /** Sets the one picture, text or shape that this node shows, below its children. */
  draw(content: ContainerChild | null) {
    this.content?.destroy()
    this.content = content
    if (content) this.view.addChildAt(content, 0)
  }

  /** The node's rectangle in PixiJS's coordinates, where y grows downwards. */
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

  /**
   * When a test fails, it copies and prints the values. Without these two members that would be all nodes of the
   * screen, which takes minutes.
   */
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

  /** Makes a node a child of this one. From now on it is active only while this one is. */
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

  /** @internal Makes a node the root of everything that is shown. */
  static plant(root: Node) {
    wake(root)
  }
}

/** Frees the memory on the graphics card. The drawings can still be changed, so a late change causes no error. */
function release(drawing: Container) {
  if (drawing instanceof ViewContainer) drawing.unload()
  // PixiJS keeps the lines and areas of a shape for a minute, and with them the screen to which the shape belonged.
  if (drawing instanceof Graphics) drawing.context.unload()
  // PixiJS keeps the styles of the last thousand texts, and each style keeps its text. Without its listeners it does
  // not.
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
