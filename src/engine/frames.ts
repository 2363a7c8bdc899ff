import { ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js'

/**
 * A picture in a sheet, as the scripts in `art/` describe it. Lengths are in pixels, but `pad` and `slice` in design
 * units.
 */
export interface FrameData {
  x: number
  y: number
  w: number
  h: number
  /** Space around the thing for its shadow. */
  pad?: number
  /** Left, top, right and bottom borders. They keep their size when the picture is stretched. */
  slice?: number[]
}

export interface SheetData {
  /** Pixels per unit. */
  scale: number
  /** Pixels per unit of the smaller file. 1 unless set. */
  small?: number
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

/** The portal adds its sheets to this interface. So the compiler knows the names of all pictures. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Sheets {}

export type FrameName = {
  [Sheet in keyof Sheets]: Sheets[Sheet] extends { frames: infer Frames } ? keyof Frames & string : never
}[keyof Sheets]

/** For "taixiu-die-1" this is "taixiu-die". */
type Numbered<Name> = Name extends `${infer Word}-${infer Rest}`
  ? Rest extends `${number}`
    ? Word
    : `${Word}-${Numbered<Rest>}`
  : never

const frames = new Map<string, Frame>()

/** Textures of pictures whose file has not arrived. */
const announcedTextures = new Map<string, Texture>()

function addFrame(name: string, { x, y, w, h, pad = 0, slice }: FrameData, unit: number, source: TextureSource) {
  const dynamic = source === Texture.EMPTY.source
  const texture = new Texture({ source, frame: new Rectangle(x / unit, y / unit, w / unit, h / unit), dynamic })
  frames.set(name, { texture, pad, slice: slice ?? null, width: w / unit - 2 * pad, height: h / unit - 2 * pad })
  return texture
}

/**
 * Makes the pictures of a sheet usable before its file has arrived. Until `addSheet` brings them they have their size,
 * but nothing is seen.
 */
export function announceSheet(data: SheetData) {
  for (const [name, frame] of Object.entries(data.frames))
    announcedTextures.set(name, addFrame(name, frame, data.scale, Texture.EMPTY.source))
}

/**
 * Adds the pictures of a loaded sheet under their names. Phones load a smaller file: then `resolution` is lower than
 * the scale in the data.
 */
export function addSheet(data: SheetData, resource: ImageBitmap | HTMLCanvasElement, resolution = data.scale) {
  const source = new ImageSource({
    resource,
    resolution,
    alphaMode: 'premultiply-alpha-on-upload',
    // Backgrounds are drawn at one pixel per unit and never shown much smaller, so they need no mipmaps.
    autoGenerateMipmaps: data.scale > 1,
    autoGarbageCollect: false,
  })
  for (const [name, frame] of Object.entries(data.frames)) {
    const announced = announcedTextures.get(name)
    announcedTextures.delete(name)
    if (!announced) addFrame(name, frame, data.scale, source)
    else {
      announced.source = source
      // Everything that shows it is drawn again. After that the texture does not change any more, and must not hold on to
      // what has shown it: PixiJS would never remove destroyed sprites from its listeners.
      announced.update()
      announced.dynamic = false
      announced.removeAllListeners('update')
    }
  }
  const release = () => {
    for (const name of Object.keys(data.frames)) frames.delete(name)
    source.destroy()
    if (resource instanceof ImageBitmap) resource.close()
  }
  return { source, release }
}

/** Used for a picture whose sheet is not loaded yet: it shows nothing. */
const missing: Frame = { texture: Texture.EMPTY, pad: 0, slice: null, width: 0, height: 0 }

export function frameOf(name: FrameName): Frame {
  const frame = frames.get(name)
  if (!frame) console.warn(`No picture "${name}"`)
  return frame ?? missing
}

/** One of several numbered pictures, when the number comes from the program's data. */
export const numberedFrame = (name: Numbered<FrameName>, number: number) =>
  // The compiler cannot check the number.
  `${name}-${number}` as FrameName

export const hasFrame = (name: string): name is FrameName => frames.has(name)
