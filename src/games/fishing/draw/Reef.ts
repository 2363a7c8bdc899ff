import { Geometry, UniformGroup } from 'pixi.js'
import { Component } from '#engine/component'
import { type FrameName, frameOf } from '#engine/frames'
import { everywhere, Node } from '#engine/node'
import { now } from '#engine/wallclock'
import { shaded } from './shaded'

/** The size of the picture. Its centre is the centre of the screen. */
const land = { width: 1704, height: 1000 }

/** Milliseconds, after which the time starts again at 0. Larger numbers would be too inexact on the graphics card. */
const longest = 3_600_000

/** The light is seen on the water's surface above the first height, and on the ground below the second. */
const planes = { surface: -170, ground: 257 }

/**
 * Calculated for each corner of a fine grid. That costs a phone much less than for each pixel. The surface and the
 * ground get smaller with the distance, weeds move at both sides, and rays of light wander.
 */
const vertex = `#version 300 es
in vec2 aPosition;
out vec2 vReef;
out vec4 vLight;
out vec2 vStrength;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform vec4 uReef;
uniform float uTime;

vec2 wavy(vec2 at) {
  return at + 0.035 * sin(at.yx * 12.566 + uTime * vec2(0.9, 1.13)) + 0.02 * sin(at * 18.85 - uTime * vec2(1.3, 0.7));
}

void main() {
  vec2 at = aPosition;
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(at, 1.0)).xy, 0.0, 1.0);

  float high = clamp((293.0 - at.y) / 360.0, 0.0, 1.0) * step(-170.0, at.y);
  float sway = sin(uTime * 1.1 + at.y * 0.012 + sign(at.x)) * 9.0 * pow(high, 1.5) * smoothstep(500.0, 660.0, abs(at.x));
  vec2 place = (at + vec2(sway, 0.0)) / vec2(${land.width}.0, ${land.height}.0) + 0.5;
  vReef = uReef.xy + clamp(place, 0.001, 0.999) * uReef.zw;

  // For the surface or the ground: how near it is here, its scale at the horizon, how much larger it is in front, its
  // depth, and its brightness.
  bool isAbove = at.y < 0.0;
  float near = isAbove ? (${planes.surface}.0 - at.y) / 330.0 : (at.y - ${planes.ground}.0) / 250.0;
  vec4 plane = isAbove ? vec4(0.42, 0.73, 0.863, 0.2) : vec4(0.4, 0.6, 0.692, 0.36);
  float scale = plane.x + plane.y * max(near, 0.0);
  vec2 net = vec2(at.x / (512.0 * scale), plane.z * (1.0 / plane.x - 1.0 / scale));
  vLight = vec4(wavy(net + uTime * vec2(0.011, 0.017)), wavy(net * 0.83 - uTime * vec2(0.013, 0.009)));
  vStrength.x = plane.w * clamp(near * 2.4, 0.0, 1.0) * (1.0 - 0.35 * near);

  float shaft = (at.x + 39.0) / (at.y + 940.0);
  float rays = (0.5 + 0.5 * sin(shaft * 31.0 + uTime * 0.19)) * (0.5 + 0.5 * sin(shaft * 53.0 - uTime * 0.27));
  vStrength.y = 0.14 * rays * (1.0 - smoothstep(-500.0, 330.0, at.y));
}`

const fragment = `#version 300 es
in vec2 vReef;
in vec4 vLight;
in vec2 vStrength;
out vec4 colour;
uniform sampler2D uTexture;
uniform vec4 uLight;

float net(vec2 at) {
  return textureLod(uTexture, uLight.xy + fract(at) * uLight.zw, 0.0).a;
}

void main() {
  vec3 reef = textureLod(uTexture, vReef, 0.0).rgb + vec3(0.6, 0.94, 1.0) * vStrength.y;
  if (vStrength.x > 0.0) reef += vec3(0.75, 0.97, 1.0) * vStrength.x * (net(vLight.xy) + 0.7 * net(vLight.zw));
  colour = vec4(reef, 1.0);
}`

/** Numbers at equal distances. The end is not included. */
const steps = (from: number, to: number, count: number) =>
  Array.from({ length: count }, (_, i) => from + ((to - from) * i) / count)

/** The lines are closer together where light is seen. */
function grid() {
  const [right, foot] = [land.width / 2, land.height / 2]
  const xs = [...steps(-right, right, 96), right]
  const { surface, ground } = planes
  const ys = [...steps(-foot, surface, 22), ...steps(surface, ground, 12), ...steps(ground, foot, 18), foot]
  const corners: number[] = []
  for (let row = 1; row < ys.length; row++)
    for (let column = 1; column < xs.length; column++) {
      const at = row * xs.length + column
      corners.push(at - xs.length - 1, at - xs.length, at, at - xs.length - 1, at, at - 1)
    }
  return { points: new Float32Array(ys.flatMap(y => xs.flatMap(x => [x, y]))), corners: new Uint16Array(corners) }
}

/** The place of a picture in its sheet, without its border: left, top, width, height. */
function placeOf(name: FrameName): Float32Array {
  const { texture, pad, width, height } = frameOf(name)
  const { x0, y0, x2, y2 } = texture.uvs
  const [u, v] = [(x2 - x0) / (width + 2 * pad), (y2 - y0) / (height + 2 * pad)]
  return new Float32Array([x0 + u * pad, y0 + v * pad, u * width, v * height])
}

/** The sea behind the game. It moves by itself and covers windows of every shape. */
export class Reef extends Component {
  private readonly time = new UniformGroup({
    uReef: { value: placeOf('fishing-reef'), type: 'vec4<f32>' },
    uLight: { value: placeOf('fishing-light'), type: 'vec4<f32>' },
    uTime: { value: 0, type: 'f32' },
  })
  private readonly sea: Node

  constructor() {
    super()
    const { points, corners } = grid()
    const geometry = new Geometry({
      attributes: { aPosition: { buffer: points, format: 'float32x2' } },
      indexBuffer: corners,
    })
    const { source } = frameOf('fishing-reef').texture
    const { drawing, end } = shaded({ name: 'reef', geometry, vertex, fragment, source, uniforms: this.time })
    this.sea = new Node()
    this.sea.draw(drawing)
    new Node({ pin: everywhere, children: [this.sea] }).attach(this)
    this.addCleanup(end)
  }

  override onResize(width: number, height: number) {
    this.sea.scale = Math.max(width / land.width, height / land.height, 1)
  }

  protected override update() {
    this.time.uniforms.uTime = (now() % longest) / 1000
  }
}
