import { Buffer, BufferUsage, Geometry } from 'pixi.js'
import { type FrameName, frameOf } from '#engine/frames'
import { shaded } from './shaded'

/**
 * A picture that is drawn in one frame. The same object is filled again in each frame, because creating new ones costs
 * a phone too much time.
 */
export class Sprite {
  frame: FrameName = 'fishing-coin'
  x = 0
  y = 0
  /** Without the space for its shadow. Below 0 the picture is mirrored. */
  width = 0
  height = 0
  /** In radians, from the x axis towards the y axis. */
  angle = 0
  tint = 0xffffff
  alpha = 1
  /** True adds its light to what lies below. */
  light = false
  /** How far the tail at the left end moves, in units. `phase` is the present point of that movement. */
  swing = 0
  phase = 0
  /** How far the tail stays behind while the fish turns. */
  bend = 0

  /** Changes the picture and resets everything else. */
  show(frame: FrameName, { x, y }: { x: number; y: number }, width: number, height = width) {
    this.frame = frame
    this.x = x
    this.y = y
    this.width = width
    this.height = height
    this.angle = this.swing = this.phase = this.bend = 0
    this.tint = 0xffffff
    this.alpha = 1
    this.light = false
    return this
  }
}

/** The number of points at which the body bends. */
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
  /** The corners of the picture in its sheet. */
  uvs: { x0: number; y0: number; x2: number; y2: number }
}

/** A grid with two rows. In x it goes from the tail at 0 to the head at 1. */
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

/** Draws hundreds of pictures of one sheet together. Bodies can bend; the graphics card calculates that. */
export class Swarm {
  readonly drawing
  readonly end
  private readonly geometry: Geometry
  private readonly values = new Float32Array(most * floats)
  private readonly buffer = new Buffer({ data: this.values, usage: BufferUsage.VERTEX | BufferUsage.COPY_DST })
  private readonly frames = new Map<FrameName, SwarmFrame>()
  private count = 0

  /** `frame` can be any picture of the sheet. */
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

  /** Draws a picture above those before it. */
  put(sprite: Sprite) {
    if (this.count === most) return
    const frame = this.frame(sprite.frame)
    const { angle, tint, alpha } = sprite
    const { values } = this
    const { uvs } = frame
    let i = this.count++ * floats
    values[i++] = sprite.x
    values[i++] = -sprite.y
    values[i++] = Math.cos(angle)
    values[i++] = -Math.sin(angle)
    values[i++] = sprite.width * (1 + (2 * frame.pad) / frame.width)
    values[i++] = sprite.height * (1 + (2 * frame.pad) / frame.height)
    values[i++] = sprite.swing
    values[i++] = sprite.phase
    values[i++] = uvs.x0
    values[i++] = uvs.y0
    values[i++] = uvs.x2
    values[i++] = uvs.y2
    values[i++] = (((tint >> 16) & 255) / 255) * alpha
    values[i++] = (((tint >> 8) & 255) / 255) * alpha
    values[i++] = ((tint & 255) / 255) * alpha
    // With alpha 0 the colour is added to what lies below.
    values[i++] = sprite.light ? 0 : alpha
    values[i] = -sprite.bend
  }

  /** Sends all pictures of this frame to the graphics card. */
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
    const frame: SwarmFrame = { width, height, pad, uvs: texture.uvs }
    this.frames.set(name, frame)
    return frame
  }
}
