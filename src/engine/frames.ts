import { ImageSource, Rectangle, Texture } from 'pixi.js'

/** A picture of a sheet as the drawing scripts describe it; lengths in pixels, `pad` and `slice` in design units. */
export interface FrameData {
  x: number
  y: number
  w: number
  h: number
  /** Space around the thing for its shadow. */
  pad?: number
  /** Left, top, right, bottom borders that keep their size when the picture is stretched. */
  slice?: number[]
}

export interface SheetData {
  scale: number
  frames: Record<string, FrameData>
}

export interface Frame {
  texture: Texture
  pad: number
  slice: readonly number[] | null
  /** Without the space for shadows. */
  width: number
  height: number
}

/** The portal adds its sheets to this interface, so that the compiler knows their pictures. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Sheets {}

export type FrameName = {
  [Sheet in keyof Sheets]: Sheets[Sheet] extends { frames: infer Frames } ? keyof Frames & string : never
}[keyof Sheets]

/** "taixiu-die" of "taixiu-die-1". */
type Numbered<Name> = Name extends `${infer Word}-${infer Rest}`
  ? Rest extends `${number}`
    ? Word
    : `${Word}-${Numbered<Rest>}`
  : never

const frames = new Map<string, Frame>()

/** Makes a loaded sheet's pictures known by their names. The picture may have fewer pixels to a unit than its description. */
export function addSheet(data: SheetData, resource: ImageBitmap, resolution = data.scale) {
  const source = new ImageSource({
    resource,
    resolution,
    alphaMode: 'premultiply-alpha-on-upload',
    // Backgrounds have one pixel to a unit, and are never shown much smaller.
    autoGenerateMipmaps: data.scale > 1,
    autoGarbageCollect: false,
  })
  for (const [name, { x, y, w, h, pad = 0, slice }] of Object.entries(data.frames)) {
    const unit = data.scale
    const texture = new Texture({ source, frame: new Rectangle(x / unit, y / unit, w / unit, h / unit) })
    frames.set(name, { texture, pad, slice: slice ?? null, width: w / unit - 2 * pad, height: h / unit - 2 * pad })
  }
  const release = () => {
    for (const name of Object.keys(data.frames)) frames.delete(name)
    source.destroy()
    resource.close()
  }
  return { source, release }
}

/** A sheet that is not loaded yet shows nothing rather than breaking the screen. */
const missing: Frame = { texture: Texture.EMPTY, pad: 0, slice: null, width: 0, height: 0 }

export function frameOf(name: FrameName): Frame {
  const frame = frames.get(name)
  if (!frame) console.warn(`No picture "${name}"`)
  return frame ?? missing
}

/** One of several pictures whose number is only known while the program runs. */
export const numberedFrame = (name: Numbered<FrameName>, number: number) =>
  // The compiler cannot know how far the numbers reach.
  `${name}-${number}` as FrameName

export const hasFrame = (name: string): name is FrameName => frames.has(name)
