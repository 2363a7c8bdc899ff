import {
  type Geometry,
  GlProgram,
  Matrix,
  RenderContainer,
  Shader,
  State,
  type TextureSource,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js'

interface ShadedProps {
  name: string
  geometry: Geometry
  /** It can use `uProjectionMatrix`, `uWorldTransformMatrix` and `uTransformMatrix`. */
  vertex: string
  /** It can use `uTexture`. */
  fragment: string
  source: TextureSource
  uniforms?: UniformGroup
}

/** A drawing with its own shader. Call `end` to free its memory. */
export function shaded({ name, geometry, vertex, fragment, source, uniforms }: ShadedProps) {
  const place = new UniformGroup({ uTransformMatrix: { value: new Matrix(), type: 'mat3x3<f32>' } })
  const shader = new Shader({
    glProgram: GlProgram.from({ vertex, fragment, name }),
    resources: { uTexture: source, uSampler: source.style, place, ...(uniforms && { uniforms }) },
  })
  const state = State.for2d()
  const drawing = new RenderContainer(renderer => {
    const { encoder, globalUniforms } = renderer as WebGLRenderer
    place.uniforms.uTransformMatrix = drawing.groupTransform
    place.update()
    // In this place PixiJS expects the values that all shaders share.
    shader.groups[100] = globalUniforms.bindGroup
    encoder.draw({ geometry, shader, state })
  })
  drawing.eventMode = 'none'
  const end = () => {
    geometry.destroy(true)
    shader.destroy()
  }
  return { drawing, end }
}
