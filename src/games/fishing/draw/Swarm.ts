import { Buffer, BufferUsage, Geometry } from 'pixi.js'
import { type FrameName, frameOf } from '#engine/frames'
import { shaded } from './shaded'

/** A picture for this one frame. Lengths and places as on nodes, y up. */
export interface Sprite {
  frame: FrameName
  x: number
  y: number
  /** Without the room for its shadow; left out, as it was drawn. Below 0 it is mirrored. */
  width?: number
  height?: number
  /** Radians from the x axis towards y. */
  angle?: number
  tint?: number
  alpha?: number
  /** Light adds to what lies below. */
  light?: boolean
  /** How far the tail at its left end swings, in units, and where in its swing it is. */
  swing?: number
  phase?: number
  /** How far the tail stays behind in a turn. */
  bend?: number
}

/** The body bends between so many points along it. */
const columns = 12

const floats = 17
const most = 700

const vertex = `
in vec2 aGrid;
in vec4 aPlace;
in vec4 aSize;
in vec4 aFrame;
in vec4 aTint;
in float aBend;
out vec2 vFrame;
out vec4 vTint;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
void main() {
  float back = 1.0 - aGrid.x;
  float tail = pow(back, 1.4);
  vec2 point = (aGrid - 0.5) * aSize.xy;
  point.y += sin(aSize.w - back * 4.4) * aSize.z * tail + aBend * back * back;
  vec2 turned = vec2(point.x * aPlace.z - point.y * aPlace.w, point.x * aPlace.w + point.y * aPlace.z);
  vec3 at = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPlace.xy + turned, 1.0);
  gl_Position = vec4(at.xy, 0.0, 1.0);
  vFrame = mix(aFrame.xy, aFrame.zw, aGrid);
  vTint = aTint;
}`

const fragment = `
in vec2 vFrame;
in vec4 vTint;
uniform sampler2D uTexture;
void main() {
  gl_FragColor = texture2D(uTexture, vFrame) * vTint;
}`

interface SwarmFrame {
  width: number
  height: number
  pad: number
  uvs: readonly [number, number, number, number]
}

/** A grid of two rows, from the tail at 0 to the head at 1. */
function grid() {
  const points: number[] = []
  const corners: number[] = []
  for (let column = 0; column <= columns; column++) {
    points.push(column / columns, 0, column / columns, 1)
    const at = 2 * column
    if (column < columns) corners.push(at, at + 1, at + 2, at + 2, at + 1, at + 3)
  }
  return { points: new Float32Array(points), corners: new Uint16Array(corners) }
}

/** Draws hundreds of pictures of one sheet in one go, bodies that bend among them: the graphics card does the bending. */
export class Swarm {
  readonly drawing
  readonly end
  private readonly geometry: Geometry
  private readonly values = new Float32Array(most * floats)
  private readonly buffer = new Buffer({ data: this.values, usage: BufferUsage.VERTEX | BufferUsage.COPY_DST })
  private readonly frames = new Map<FrameName, SwarmFrame>()
  private count = 0

  /** Any picture of the sheet names it. */
  constructor(frame: FrameName) {
    const { points, corners } = grid()
    const part = (place: number, format: 'float32' | 'float32x4' = 'float32x4') =>
      ({ buffer: this.buffer, format, stride: 4 * floats, offset: 16 * place, instance: true }) as const
    this.geometry = new Geometry({
      attributes: {
        aGrid: { buffer: points, format: 'float32x2' },
        aPlace: part(0),
        aSize: part(1),
        aFrame: part(2),
        aTint: part(3),
        aBend: part(4, 'float32'),
      },
      indexBuffer: corners,
      instanceCount: 0,
    })
    const { source } = frameOf(frame).texture
    const { drawing, end } = shaded({ name: 'swarm', geometry: this.geometry, vertex, fragment, source })
    this.drawing = drawing
    this.end = end
  }

  /** Puts a picture on top of those before it. */
  put(sprite: Sprite) {
    if (this.count === most) return
    const frame = this.frame(sprite.frame)
    const { x, y, width = frame.width, height = frame.height, angle = 0, tint = 0xffffff, alpha = 1 } = sprite
    const { values } = this
    const [u0, v0, u1, v1] = frame.uvs
    let i = this.count++ * floats
    values[i++] = x
    values[i++] = -y
    values[i++] = Math.cos(angle)
    values[i++] = -Math.sin(angle)
    values[i++] = width * (1 + (2 * frame.pad) / frame.width)
    values[i++] = height * (1 + (2 * frame.pad) / frame.height)
    values[i++] = sprite.swing ?? 0
    values[i++] = sprite.phase ?? 0
    values[i++] = u0
    values[i++] = v0
    values[i++] = u1
    values[i++] = v1
    values[i++] = (((tint >> 16) & 255) / 255) * alpha
    values[i++] = (((tint >> 8) & 255) / 255) * alpha
    values[i++] = ((tint & 255) / 255) * alpha
    // Colour without cover is light.
    values[i++] = sprite.light ? 0 : alpha
    values[i] = -(sprite.bend ?? 0)
  }

  /** Hands over what was put since the last time. */
  draw() {
    this.buffer.update(Math.max(this.count, 1) * floats * 4)
    this.drawing.visible = this.count > 0
    this.geometry.instanceCount = this.count
    this.count = 0
  }

  private frame(name: FrameName) {
    const known = this.frames.get(name)
    if (known) return known
    const { texture, pad, width, height } = frameOf(name)
    const { x0, y0, x2, y2 } = texture.uvs
    const frame: SwarmFrame = { width, height, pad, uvs: [x0, y0, x2, y2] }
    this.frames.set(name, frame)
    return frame
  }
}
