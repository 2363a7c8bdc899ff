import {
  defaultFilterVert,
  Filter,
  type FilterSystem,
  GlProgram,
  Rectangle,
  type RenderSurface,
  type Texture,
} from 'pixi.js'
import { Component } from '../component'
import type { Node } from '../node'
import { stage } from '../stage'

/** How far content reaches out of its window at each side, in design units. */
export interface Beyond {
  left?: number
  right?: number
  top?: number
  bottom?: number
}

/**
 * Its shader takes a slow phone as long as a good part of the lobby. So the very first picture comes without soft edges, while
 * the loading screen still covers it.
 */
const afterFirstPicture = 0.25

/** As long as a few letters: a line is never cut through one. */
const longest = 32

const fragment = `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform highp vec4 uWindow;
uniform highp vec4 uFade;
void main() {
  highp vec2 at = vTextureCoord * uInputSize.xy;
  vec4 inside = smoothstep(vec4(0.0), uFade, vec4(at - uWindow.xy, uWindow.zw - at));
  finalColor = texture(uTexture, vTextureCoord) * inside.x * inside.y * inside.z * inside.w;
}`

/** Fades what the filter's picture shows towards the edges of a node. */
class EdgeFilter extends Filter {
  private readonly edges
  beyond: Required<Beyond> = { left: 0, right: 0, top: 0, bottom: 0 }

  constructor(private readonly node: Node) {
    const edges = {
      uWindow: { value: new Float32Array(4), type: 'vec4<f32>' },
      uFade: { value: new Float32Array(4), type: 'vec4<f32>' },
    } as const
    const glProgram = GlProgram.from({ vertex: defaultFilterVert, fragment, name: 'soft-edges' })
    super({ glProgram, resources: { edges }, resolution: 'inherit' })
    this.edges = this.resources.edges.uniforms as Record<keyof typeof edges, Float32Array>
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean) {
    const { box, view } = this.node
    const { a, d, tx, ty } = view.worldTransform
    const [left, top] = [tx + a * box.x, ty + d * box.y]
    // The filter's picture begins where the screen does.
    const [startX, startY] = [Math.floor(Math.max(left, 0)), Math.floor(Math.max(top, 0))]
    const [x, y] = [left - startX, top - startY]
    this.edges.uWindow.set([x, y, x + a * box.width, y + d * box.height])
    const { beyond } = this
    // A hard edge has to have some length, too.
    const fade = (way: number, scale: number) => Math.max(Math.min(way, longest) * scale, 0.01)
    this.edges.uFade.set([fade(beyond.left, a), fade(beyond.top, d), fade(beyond.right, a), fade(beyond.bottom, d)])
    system.applyFilter(this, input, output, clear)
  }
}

/**
 * Hides what reaches over its node's edges, and lets it fade there instead of being cut through. While everything lies
 * inside it costs nothing. It ends a batch of drawing: for lists and tickers only.
 */
export class SoftEdges extends Component {
  private filter: EdgeFilter | null = null
  private readonly area = new Rectangle()
  private isNeeded = false

  set beyond({ left = 0, right = 0, top = 0, bottom = 0 }: Beyond) {
    this.isNeeded = Math.max(left, right, top, bottom) > 0
    if (!this.isNeeded) {
      this.node.view.filters = null
      return
    }
    this.filter ??= new EdgeFilter(this.node)
    this.filter.beyond = { left, right, top, bottom }
    this.onResize()
    if (stage.drawn) this.show()
    else this.after(afterFirstPicture, () => this.show())
  }

  private show() {
    const { view } = this.node
    if (!view.filters?.length && this.isNeeded) view.filters = this.filter
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.area.x = x
    this.area.y = y
    this.area.width = width
    this.area.height = height
    this.node.view.filterArea = this.area
  }

  protected override onDestroy() {
    this.filter?.destroy()
  }
}
