import { ImageSource, Rectangle, Texture } from 'pixi.js'
import { loop } from './loop'

export interface Font {
  /** As in CSS. */
  family: string
  weight: number
  size: number
}

export interface Glyph {
  /** Null for a space. */
  texture: Texture | null
  /** Distance to the next letter. */
  advance: number
}

const sheetSize = 1024
const resolution = 2
/** Space around each letter's picture, because some letters are wider than their own width says. */
const padding = 3
/**
 * Height above and below the baseline, as a share of the font size. Capitals can carry two marks, and some letters have
 * a dot below.
 */
const above = 1.25
const below = 0.5

interface Sheet {
  context: CanvasRenderingContext2D
  source: ImageSource
  x: number
  y: number
  /** Height of the line that is being filled. */
  height: number
}

let sheet: Sheet | null = null
const changed = new Set<ImageSource>()

function openSheet(): Sheet {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = sheetSize
  const context = canvas.getContext('2d')!
  context.scale(resolution, resolution)
  context.fillStyle = '#ffffff'
  const source = new ImageSource({
    resource: canvas,
    resolution,
    alphaMode: 'premultiply-alpha-on-upload',
    autoGenerateMipmaps: true,
    autoGarbageCollect: false,
  })
  return { context, source, x: 0, y: 0, height: 0 }
}

/** The sheet with space for one more letter: a new one when this one is full. */
function sheetWith(width: number, height: number): Sheet {
  const side = sheetSize / resolution
  sheet ??= openSheet()
  if (sheet.x + width > side) Object.assign(sheet, { x: 0, y: sheet.y + sheet.height, height: 0 })
  if (sheet.y + height > side) sheet = openSheet()
  sheet.height = Math.max(sheet.height, height)
  return sheet
}

/** New letters are sent to the graphics card together, once per frame. */
function upload() {
  for (const source of changed) source.update()
  changed.clear()
}
loop.beforePicture.add(upload)

/**
 * A font whose letters are drawn once, when they are first needed. They are white and lie on a sheet that all such
 * fonts share. Texts that use them can change and scroll without drawing anything new.
 */
export class Letters {
  /**
   * Distance from the upper edge of a letter's picture to its baseline, and from the left edge to the beginning of the
   * letter.
   */
  readonly baseline: number
  readonly indent = padding
  private readonly css: string
  private readonly glyphs = new Map<string, Glyph>()
  private readonly pairs = new Map<string, number>()

  constructor(private readonly font: Font) {
    this.css = `${font.weight} ${font.size}px ${font.family}`
    this.baseline = padding + font.size * above
  }

  glyph(letter: string): Glyph {
    const known = this.glyphs.get(letter)
    if (known) return known
    const glyph = this.draw(letter)
    this.glyphs.set(letter, glyph)
    return glyph
  }

  /**
   * How the distance between these two letters differs from the usual one. It is below 0 when they stand closer, such
   * as "A" and "V".
   */
  kerning(left: string, right: string): number {
    const pair = left + right
    const known = this.pairs.get(pair)
    if (known !== undefined) return known
    const kerning = this.measure(pair) - this.glyph(left).advance - this.glyph(right).advance
    this.pairs.set(pair, kerning)
    return kerning
  }

  private measure(text: string) {
    sheet ??= openSheet()
    if (sheet.context.font !== this.css) sheet.context.font = this.css
    return sheet.context.measureText(text).width
  }

  private draw(letter: string): Glyph {
    const advance = this.measure(letter)
    if (letter.trim() === '') return { texture: null, advance }
    const width = Math.ceil(advance) + 2 * padding
    const height = Math.ceil(this.font.size * (above + below)) + 2 * padding
    const at = sheetWith(width, height)
    at.context.font = this.css
    at.context.fillText(letter, at.x + padding, at.y + this.baseline)
    const texture = new Texture({ source: at.source, frame: new Rectangle(at.x, at.y, width, height) })
    at.x += width
    changed.add(at.source)
    return { texture, advance }
  }
}
