import 'pixi.js/accessibility'
import 'pixi.js/events'
import 'pixi.js/filters'
// The renderer takes only what is there when it is made, and screens that come later draw shapes.
import 'pixi.js/graphics'
import { Container, type TextureSource, WebGLRenderer } from 'pixi.js'
import { hasChanged } from './changes'
import { openContext } from './context'
import { hideCovered } from './covers'
import { onKeyboard } from './device/keyboard'
import { fitCanvas, isTurned } from './fit'
import { loop } from './loop'
import { Node } from './node'

export interface StageOptions {
  element: HTMLElement
  /** Wakes the accessibility layer at once instead of at the first tab key. */
  accessible?: boolean
}

/** More than two pixels to a point cost time and are hardly seen. It changes when the player zooms the page. */
const sharpness = () => Math.min(globalThis.devicePixelRatio || 1, 2)

/** The window: one canvas, fitted to it, and the root of all nodes. */
class Stage {
  readonly root = new Node({ name: 'root' })
  private readonly world = new Container()
  private renderer: WebGLRenderer | null = null
  private element: HTMLElement | null = null
  /** Holds the canvas and all that lies over it, so that they turn together. */
  private surface: HTMLElement | null = null
  private stale = true
  /** False until the first picture has been drawn. */
  drawn = false
  /** Pictures that came before there was a renderer. */
  private readonly early = new Set<TextureSource>()
  /** For a phone's keyboard. */
  private raised = 0
  private pageWidth = 0
  /** Pixels of the page for one design unit. */
  scale = 1
  /** On a phone held upright all stands turned by a quarter, clockwise: the player turns the phone. */
  turned = false
  /** Called after the canvas has got another size. */
  readonly resized = new Set<() => void>()
  /** Called with the drawing of a button that a key has reached. */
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
    element.append(this.surface)
    this.turnInput(renderer)
    this.world.addChild(this.root.view)
    this.fit()
    new ResizeObserver(() => this.fit()).observe(element)
    element.addEventListener('focusin', ({ target }) => {
      const { container } = target as { container?: Container }
      if (container) for (const run of this.reached) run(container)
    })
    // The browser would move the whole page to that button. The list that holds it moves instead.
    element.addEventListener('scroll', () => element.scrollTo(0, 0))
    Node.plant(this.root)
    document.addEventListener('visibilitychange', () => {
      loop.paused = document.hidden
    })
    renderer.canvas.addEventListener('webglcontextrestored', () => this.redraw())
    // The accessibility layer, which a key wakes, follows the pictures.
    document.addEventListener('keydown', () => this.redraw())
    onKeyboard(pixels => {
      // On a turned stage the field comes to the player instead.
      this.raised = this.turned ? 0 : pixels
      this.fit()
    })
    renderer.events.rootBoundary.rootTarget = this.world
    for (const picture of this.early) await this.handOver(picture)
    const frame = (now: number) => {
      // Asked for first, so that a fault in one view does not freeze the screen.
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

  /** How far the picture is raised for a phone's keyboard: as much of its top is out of sight. */
  get hiddenTop() {
    return this.raised / this.scale
  }

  get canvas(): HTMLCanvasElement | null {
    return this.renderer?.canvas ?? null
  }

  /** What a finger at this point of the page would touch. */
  hit(x: number, y: number): Container | null {
    const boundary = this.renderer?.events.rootBoundary
    if (!boundary) return null
    // An event before the first picture leaves it without one.
    boundary.rootTarget = this.world
    return boundary.hitTest(x, y) as Container | null
  }

  /**
   * Hands a large picture to the graphics card before it is needed. Several in one frame would stop the page for as long as
   * a second on a phone, so the page goes on with its own work before each.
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

  /** A lobby at rest costs no battery: what stands on the screen stays there. */
  private draw(renderer: WebGLRenderer) {
    const { renderGroup } = this.world
    if (!this.stale && renderGroup && !hasChanged(renderGroup)) return
    this.stale = false
    if (renderer.accessibility.isActive) hideCovered()
    renderer.render(this.world)
    this.drawn = true
  }

  /** PixiJS asks the page where the canvas stands, and cannot tell a turned one from a narrow one. */
  private turnInput({ canvas, events }: WebGLRenderer) {
    canvas.getBoundingClientRect = () => new DOMRect(0, 0, canvas.clientWidth, canvas.clientHeight)
    events.mapPositionToPoint = (point, pageX, pageY) => {
      const { left, top, right } = this.element!.getBoundingClientRect()
      point.x = this.turned ? pageY - top : pageX - left
      point.y = this.turned ? right - pageX : pageY - top
    }
  }

  /** The way of a wheel as the player sees it. */
  wheelWay({ deltaX, deltaY }: { deltaX: number; deltaY: number }) {
    return this.turned ? { x: deltaY, y: -deltaX } : { x: deltaX, y: deltaY }
  }

  private fit() {
    this.redraw()
    const page = { width: this.element!.clientWidth, height: this.element!.clientHeight }
    // In some browsers the keyboard takes its height from the page. That does not turn the phone.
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
