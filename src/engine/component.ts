import { isolate } from './isolate'
import { loop } from './loop'
import type { Node } from './node'
import { after, cancelTimers, every, type Timer } from './timers'

/** Behaviour of a node. Override what is needed. Its timers, subscriptions and awaited replies end when it is destroyed. */
export abstract class Component {
  private owner: Node | null = null
  private loaded = false
  private enabled = false
  private started = false
  private readonly cleanups: (() => void)[] = []

  /** Called once, when the node is first active in the tree. */
  protected onLoad(): void {}
  /** Called every time the node appears. */
  protected onEnable(): void {}
  /** Called once, before the first update. */
  protected start?(): void
  /** Called every frame while the node is active. */
  protected update?(seconds: number): void
  /** Called every time the node disappears. */
  protected onDisable(): void {}
  protected onDestroy(): void {}
  /** Called when the node gets another size. */
  onResize?(width: number, height: number): void

  get node(): Node {
    if (!this.owner) throw new Error(`${this.constructor.name} is not on a node`)
    return this.owner
  }

  /** False from the moment its node is destroyed. */
  get alive() {
    return this.owner?.alive ?? true
  }

  /** True while its node and all nodes above it are active. */
  get activeInTree() {
    return this.owner?.activeInTree ?? false
  }

  after(seconds: number, run: () => void): Timer {
    return after(this, seconds, run)
  }

  every(seconds: number, run: () => void): Timer {
    return every(this, seconds, run)
  }

  cancelTimers() {
    cancelTimers(this)
  }

  /** Keeps a function that ends a subscription. It is called when this component is destroyed. */
  protected addCleanup(end: () => void) {
    this.cleanups.push(end)
  }

  /** Adds a function to those that are called for some change, such as `stage.resized`. It is removed with this component. */
  protected listenTo<Listener>(listeners: Set<Listener>, listener: Listener) {
    listeners.add(listener)
    this.addCleanup(() => listeners.delete(listener))
  }

  /**
   * Like the promise, but it never settles after this component is destroyed: a late reply cannot touch a destroyed
   * view.
   */
  protected whileAlive<T>(promise: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      promise.then(
        value => this.alive && resolve(value),
        error => this.alive && reject(error),
      )
    })
  }

  /** Keeps the messages of failed tests short, as in `Node`. */
  get [Symbol.toStringTag]() {
    return 'Component'
  }
  toJSON() {
    return this.constructor.name
  }

  // Only the engine calls methods whose names begin with $.

  /** @internal */
  $attach(node: Node) {
    if (this.owner) throw new Error(`${this.constructor.name} is on a node already`)
    this.owner = node
  }

  /** @internal */
  $load() {
    if (this.loaded || !this.alive) return
    this.loaded = true
    isolate(() => this.onLoad())
  }

  /** @internal */
  $enable() {
    if (this.enabled || !this.activeInTree) return
    this.enabled = true
    if (this.start || this.update) loop.add(this)
    isolate(() => this.onEnable())
  }

  /** @internal */
  $disable() {
    if (!this.enabled) return
    this.enabled = false
    loop.remove(this)
    isolate(() => this.onDisable())
  }

  /** @internal */
  $step(seconds: number) {
    if (this.enabled && !this.started) {
      this.started = true
      this.start?.()
    }
    if (this.enabled) this.update?.(seconds)
  }

  /** @internal */
  $end() {
    for (const end of this.cleanups.splice(0)) isolate(end)
    cancelTimers(this)
    if (!this.loaded) return
    this.loaded = false
    isolate(() => this.onDestroy())
  }
}
