import { type Container, Sprite, Texture } from 'pixi.js'
import { white } from './colours'

const pixels = 512
const middle = pixels / 2

/** White light that gets weaker from the middle outwards, inside this outline. */
function drawLight(outline: (context: OffscreenCanvasRenderingContext2D) => void) {
  const canvas = new OffscreenCanvas(pixels, pixels)
  const context = canvas.getContext('2d')!
  const light = context.createRadialGradient(middle, middle, 0, middle, middle, middle)
  for (const [place, alpha] of [
    [0, 1],
    [0.25, 0.62],
    [0.5, 0.24],
    [0.75, 0.06],
    [1, 0],
  ] as const)
    light.addColorStop(place, white(alpha))
  context.fillStyle = light
  context.beginPath()
  outline(context)
  context.fill()
  return Texture.from(canvas)
}

const round = drawLight(context => context.rect(0, 0, pixels, pixels))

const beams = 14
const beam = (Math.PI * 2) / beams
const rayed = drawLight(context => {
  for (let i = 0; i < beams; i++) {
    context.moveTo(middle, middle)
    context.arc(middle, middle, middle, i * beam, (i + 0.5) * beam)
    context.closePath()
  }
})

interface Light {
  x: number
  y: number
  width: number
  height?: number
  colour?: string
  alpha?: number
}

function shine(
  into: Container,
  texture: Texture,
  { x, y, width, height = width, colour = '#ffffff', alpha = 1 }: Light,
) {
  const light = new Sprite({ texture, anchor: 0.5, x, y, tint: colour, alpha, blendMode: 'add' })
  light.setSize(width, height)
  into.addChild(light)
  return light
}

export const glow = (into: Container, light: Light) => shine(into, round, light)
export const rays = (into: Container, light: Light) => shine(into, rayed, light)
