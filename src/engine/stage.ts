import 'pixi.js/accessibility'
import 'pixi.js/events'
import 'pixi.js/filters'
// The renderer can only use what is imported before it is created, and later screens draw shapes.
import 'pixi.js/graphics'
import { Container, type TextureSource, WebGLRenderer } from 'pixi.js'
import { hasChanged } from './changes'
import { openContext } from './context'
import { hideCovered } from './covers'
import { onKeyboard } from './device/keyboard'
import { fitCanvas, isTurned } from './fit'
import { loop } from './loop'
import { noteTouch } from './meant'
import { Node } from './node'
import { cancelTouch } from './touch'
import { Touches } from './touches'

export interface StageOptions {
  element: HTMLElement
  /** True starts the accessibility layer at once. Otherwise the first tab key starts it. */
  accessible?: boolean
}

/**
 * More than two pixels per CSS pixel cost time and can hardly be seen. The value changes when the player zooms the
 * page.
 */
const sharpness = () => Math.min(globalThis.devicePixelRatio || 1, 2)

/** The window of the client: one canvas that fits into the page, and the root of all nodes. */
class Stage {
  readonly root = new Node({ name: 'root' })
  private readonly world = new Container()
  private renderer: WebGLRenderer | null = null
  private element: HTMLElement | null = null
  /** Contains the canvas and everything above it, so that all of it can be turned together. */
  private surface: HTMLElement | null = null
  private stale = true
  /** False until the first picture is drawn. */
  drawn = false
  /** Pictures that were loaded before the renderer existed. */
  private readonly early = new Set<TextureSource>()
  /** Pixels by which the picture is moved up, so that the phone's keyboard does not cover the field. */
  private raised = 0
  private pageWidth = 0
  /** CSS pixels per design unit. */
  scale = 1
  /**
   * True on a phone that is held upright: everything is turned by 90 degrees clockwise, and the player turns his phone.
   */
  turned = false
  /** Called after the size of the canvas has changed. */
  readonly resized = new Set<() => void>()
  /**
   * Called once, when the browser has ended the tap that just hit a drawing. Before that, the browser still presses what
   * lies under the finger: it would take the focus from a text field again, or give it to another one.
   */
  readonly tapped = new Set<() => void>()
  /** Called with a button's drawing when the keyboard's focus moves to it. */
  readonly reached = new Set<(drawing: Container) => void>()

  async open({ element, accessible = false }: StageOptions) {
    const renderer = new WebGLRenderer()
    await renderer.init({
      ...openContext(),
      width: element.clientWidth || 1,
      height: element.clientHeight || 1,
      skipExtensionImports: true,
      antialias: false,
      autoDensity: true,
      resolution: sharpness(),
      background: '#0b0e30',
      accessibilityOptions: { enabledByDefault: accessible, deactivateOnMouseMove: !accessible },
    })
    this.renderer = renderer
    this.element = element
    renderer.canvas.style.display = 'block'
    renderer.canvas.style.touchAction = 'none'
    this.surface = document.createElement('div')
    this.surface.style.cssText = 'position:absolute;left:0;top:0;transform-origin:0 0'
    this.surface.append(renderer.canvas)
    // PixiJS builds the accessibility layer beside a canvas that is on the page.
    if (accessible) element.append(this.surface)
    this.turnInput(renderer)
    element.addEventListener('pointerdown', ({ timeStamp }) => noteTouch(timeStamp), true)
    window.addEventListener('pointercancel', cancelTouch)
    // After a long press or a drag there is no click.
    renderer.canvas.addEventListener('pointerdown', () => this.tapped.clear())
    renderer.canvas.addEventListener('click', () => {
      for (const run of this.tapped) run()
      this.tapped.clear()
    })
    this.world.addChild(this.root.view)
    this.fit()
    new ResizeObserver(() => this.fit()).observe(element)
    element.addEventListener('focusin', ({ target }) => {
      const { container } = target as { container?: Container }
      if (container) for (const run of this.reached) run(container)
    })
    // The browser would scroll the whole page to the focused button. Instead, the list that contains it scrolls.
    element.addEventListener('scroll', () => element.scrollTo(0, 0))
    Node.plant(this.root)
    document.addEventListener('visibilitychange', () => {
      loop.paused = document.hidden
    })
    renderer.canvas.addEventListener('webglcontextrestored', () => {
      // Otherwise PixiJS would still count on some pictures of the lost context, and show black boxes.
      renderer.resetState()
      this.redraw()
    })
    // A key starts the accessibility layer, and that layer is updated only when a picture is drawn.
    document.addEventListener('keydown', () => this.redraw())
    const followKeyboard = onKeyboard(
      // On a turned stage, `typing` shows the field upright instead.
      () => !this.turned,
      pixels => {
        this.raised = pixels
        this.fit()
      },
    )
    this.resized.add(followKeyboard)
    const touches = new Touches(this.world)
    touches.enableGlobalMoveEvents = renderer.events.rootBoundary.enableGlobalMoveEvents
    Object.assign(renderer.events, { rootBoundary: touches })
    for (const picture of this.early) await this.handOver(picture)
    const frame = (now: number) => {
      // Requested first: if a view throws an error, the next frame still comes.
      requestAnimationFrame(frame)
      loop.frame(now)
      this.draw(renderer)
    }
    requestAnimationFrame(frame)
  }

  get width() {
    return this.root.width
  }

  get height() {
    return this.root.height
  }

  /** Height of the part at the top that cannot be seen, because the picture is moved up for the phone's keyboard. */
  get hiddenTop() {
    return this.raised / this.scale
  }

  get canvas(): HTMLCanvasElement | null {
    return this.renderer?.canvas ?? null
  }

  /** Finds what a finger would touch at this point of the page. */
  hit(x: number, y: number): Container | null {
    const boundary = this.renderer?.events.rootBoundary
    if (!boundary) return null
    // If an event came before the first picture, PixiJS has not set this yet.
    boundary.rootTarget = this.world
    return boundary.hitTest(x, y) as Container | null
  }

  /**
   * Sends a large picture to the graphics card before it is needed. Several of them in one frame would stop a phone for
   * up to a second. So the page can do other work before each one.
   */
  async handOver(picture: TextureSource) {
    if (!this.renderer) return void this.early.add(picture)
    this.early.delete(picture)
    await new Promise(resolve => setTimeout(resolve))
    if (!picture.destroyed) this.renderer.texture.initSource(picture)
  }

  /** Draws the next frame even if nothing seems to have changed. */
  redraw() {
    this.stale = true
  }

  /** While nothing moves, nothing is drawn: that saves the phone's battery. */
  private draw(renderer: WebGLRenderer) {
    const { renderGroup } = this.world
    if (!this.drawn) {
      if (this.root.children.length === 0) return
      // Before, it would be empty, and would only cost the browser time below the loading screen.
      if (!this.surface!.isConnected) this.element!.append(this.surface!)
    }
    if (!this.stale && renderGroup && !hasChanged(renderGroup)) return
    // Phones may take the graphics card away from a page that is hidden.
    if (renderer.context.isLost) return
    this.stale = false
    if (renderer.accessibility.isActive) hideCovered()
    renderer.render(this.world)
    this.drawn = true
  }

  /**
   * PixiJS calculates touches from the canvas's rectangle on the page. For a turned canvas that is wrong, so it is done
   * here.
   */
  private turnInput({ canvas, events }: WebGLRenderer) {
    canvas.getBoundingClientRect = () => new DOMRect(0, 0, canvas.clientWidth, canvas.clientHeight)
    events.mapPositionToPoint = (point, pageX, pageY) => {
      const { left, top, right } = this.element!.getBoundingClientRect()
      point.x = this.turned ? pageY - top : pageX - left
      point.y = this.turned ? right - pageX : pageY - top
    }
  }

  /** The direction of the mouse wheel as the player sees it. */
  wheelWay({ deltaX, deltaY }: { deltaX: number; deltaY: number }) {
    return this.turned ? { x: deltaY, y: -deltaX } : { x: deltaX, y: deltaY }
  }

  private fit() {
    this.redraw()
    const page = { width: this.element!.clientWidth, height: this.element!.clientHeight }
    // In some browsers the keyboard makes the page lower. That does not mean that the phone was turned.
    const isTyping = page.width === this.pageWidth && document.activeElement instanceof HTMLInputElement
    this.turned = isTurned(page) || (this.turned && isTyping)
    this.pageWidth = page.width
    const window = this.turned ? { width: page.height, height: page.width } : page
    this.surface!.style.transform = this.turned ? `translateX(${page.width}px) rotate(90deg)` : ''
    const canvas = fitCanvas(window)
    this.scale = window.width / canvas.width || 1
    this.renderer!.resize(Math.max(window.width, 1), Math.max(window.height, 1), sharpness())
    this.root.view.scale.set(this.scale)
    this.root.view.position.set(window.width / 2, window.height / 2 - this.raised)
    this.root.resize(canvas.width, canvas.height)
    for (const run of this.resized) run()
  }
}

export const stage = new Stage()
