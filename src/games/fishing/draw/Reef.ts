import { Geometry, GlProgram, Mesh, Shader, UniformGroup } from 'pixi.js'
import { Component } from '#engine/component'
import { type FrameName, frameOf } from '#engine/frames'
import { Node } from '#engine/node'
import { now } from '#engine/wallclock'

/** What the picture shows, around the middle of the screen. */
const land = { width: 1704, height: 1000 }

/** Longer times would lose their fractions on the graphics card. */
const longest = 3_600_000

const vertex = `
in vec2 aPosition;
out vec2 vAt;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
void main() {
  vec3 at = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0);
  gl_Position = vec4(at.xy, 0.0, 1.0);
  vAt = aPosition;
}`

/**
 * The reef, and the light of the waves on it. The net of light lies on two planes that run away from the viewer: the
 * surface above and the ground below. Weeds sway at both sides, and shafts of light wander.
 */
const fragment = `#version 300 es
precision highp float;
in vec2 vAt;
out vec4 colour;
uniform sampler2D uTexture;
uniform vec4 uReef;
uniform vec4 uLight;
uniform float uTime;

float net(vec2 at) {
  vec2 wave = 0.035 * sin(at.yx * 12.566 + uTime * vec2(0.9, 1.13)) + 0.02 * sin(at * 18.85 - uTime * vec2(1.3, 0.7));
  return textureLod(uTexture, uLight.xy + fract(at + wave) * uLight.zw, 0.0).a;
}

float lightOn(float x, float close, float far, float near, float depth) {
  float scale = far + (near - far) * close;
  vec2 at = vec2(x / (512.0 * scale), depth * (1.0 / far - 1.0 / scale));
  float light = net(at + uTime * vec2(0.011, 0.017)) + 0.7 * net(at * 0.83 - uTime * vec2(0.013, 0.009));
  return light * min(1.0, close * 2.4) * (1.0 - 0.35 * close);
}

void main() {
  float high = clamp((293.0 - vAt.y) / 360.0, 0.0, 1.0);
  float side = smoothstep(500.0, 660.0, abs(vAt.x));
  float sway = sin(uTime * 1.1 + vAt.y * 0.012 + sign(vAt.x)) * 9.0 * high * sqrt(high) * side * step(-160.0, vAt.y);
  vec2 at = (vAt + vec2(sway, 0.0)) / vec2(${land.width}.0, ${land.height}.0) + 0.5;
  vec3 reef = textureLod(uTexture, uReef.xy + clamp(at, 0.001, 0.999) * uReef.zw, 0.0).rgb;
  if (vAt.y < -170.0)
    reef += vec3(0.85, 1.0, 1.0) * 0.26 * lightOn(vAt.x, (-170.0 - vAt.y) / 330.0, 0.42, 1.15, 0.863);
  if (vAt.y > 257.0)
    reef += vec3(0.66, 0.93, 1.0) * 0.42 * lightOn(vAt.x, (vAt.y - 257.0) / 250.0, 0.4, 1.0, 0.692);
  float shaft = (vAt.x + 39.0) / (vAt.y + 940.0);
  float rays = (0.5 + 0.5 * sin(shaft * 31.0 + uTime * 0.19)) * (0.5 + 0.5 * sin(shaft * 53.0 - uTime * 0.27));
  reef += vec3(0.6, 0.94, 1.0) * 0.16 * rays * smoothstep(330.0, -500.0, vAt.y);
  colour = vec4(reef, 1.0);
}`

/** Where a picture lies in its sheet: left, top, width, height, without its border. */
function placeOf(name: FrameName): Float32Array {
  const { texture, pad, width, height } = frameOf(name)
  const { x0, y0, x2, y2 } = texture.uvs
  const [u, v] = [(x2 - x0) / (width + 2 * pad), (y2 - y0) / (height + 2 * pad)]
  return new Float32Array([x0 + u * pad, y0 + v * pad, u * width, v * height])
}

/** The sea behind the game. It moves by itself, and covers windows of every shape. */
export class Reef extends Component {
  private readonly time = new UniformGroup({
    uReef: { value: placeOf('fishing-reef'), type: 'vec4<f32>' },
    uLight: { value: placeOf('fishing-light'), type: 'vec4<f32>' },
    uTime: { value: 0, type: 'f32' },
  })
  private readonly sea: Node

  constructor() {
    super()
    const [x, y] = [land.width / 2, land.height / 2]
    const geometry = new Geometry({
      attributes: { aPosition: { buffer: new Float32Array([-x, -y, x, -y, x, y, -x, y]), format: 'float32x2' } },
      indexBuffer: new Uint16Array([0, 1, 2, 0, 2, 3]),
    })
    const { source } = frameOf('fishing-reef').texture
    const shader = new Shader({
      glProgram: GlProgram.from({ vertex: `#version 300 es\n${vertex}`, fragment, name: 'reef' }),
      resources: { uTexture: source, uSampler: source.style, water: this.time },
    })
    this.sea = new Node()
    const drawing = new Mesh({ geometry, shader })
    drawing.eventMode = 'none'
    this.sea.draw(drawing)
    new Node({ pin: { left: 0, right: 0, top: 0, bottom: 0 }, children: [this.sea] }).attach(this)
    this.until(() => {
      geometry.destroy(true)
      shader.destroy()
    })
  }

  override onResize(width: number, height: number) {
    this.sea.scale = Math.max(width / land.width, height / land.height, 1)
  }

  protected override update() {
    this.time.uniforms.uTime = (now() % longest) / 1000
  }
}
