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
import { afterFirstPicture } from '../firstPicture'
import type { Node } from '../node'

/** How far the content reaches over the node's edges, in design units. */
export interface Beyond {
  left?: number
  right?: number
  top?: number
  bottom?: number
}

/** Longest way over which the content fades, in units. It is as wide as a few letters, so no letter is cut hard. */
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

/** Fades its input towards the edges of a node. */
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
    // The part of the node that is left of the screen or above it is missing in the filter's input.
    const [startX, startY] = [Math.floor(Math.max(left, 0)), Math.floor(Math.max(top, 0))]
    const [x, y] = [left - startX, top - startY]
    this.edges.uWindow.set([x, y, x + a * box.width, y + d * box.height])
    const { beyond } = this
    // 0 would be a division by zero in the filter, so a hard edge gets a tiny width.
    const fade = (way: number, scale: number) => Math.max(Math.min(way, longest) * scale, 0.01)
    this.edges.uFade.set([fade(beyond.left, a), fade(beyond.top, d), fade(beyond.right, a), fade(beyond.bottom, d)])
    system.applyFilter(this, input, output, clear)
  }
}

/**
 * Hides what reaches over the edges of its node. Near the edge the content fades, so no letter is cut. It costs nothing
 * while all content lies inside. It interrupts PixiJS's batches, so use it only for lists and running texts.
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
    afterFirstPicture(this, () => this.show())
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
