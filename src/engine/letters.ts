import { ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js'
import { loop } from './loop'

export interface Font {
  /** As in CSS. */
  family: string
  weight: number
  size: number
}

const sheetSize = 1024
const resolution = 2
/** Space around each letter's picture, because some letters are wider than their own width says. */
const padding = 3
/** The outer part of that space stays empty: a letter that is drawn smaller also shows a little of what is beside it. */
const border = 1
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

/** The sheet that is being filled. */
let sheet: Sheet | null = null
const changed = new Set<TextureSource>()

/** How many texts show letters of each sheet. The oldest sheet comes first. */
const users = new Map<TextureSource, number>()
/** The usual texts need two sheets. Others come from players who write with thousands of rare letters. */
const mostSheets = 4
const fonts: Letters[] = []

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
  users.set(source, 0)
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

/** Each text says which sheets it shows now, and which it has shown before. */
export function exchangeSheets(now: ReadonlySet<TextureSource>, before: ReadonlySet<TextureSource>) {
  for (const source of now) users.set(source, users.get(source)! + 1)
  for (const source of before) users.set(source, users.get(source)! - 1)
}

/** Removes the oldest sheets that no text shows. When their letters are needed again, they are drawn anew. */
function removeOldSheets() {
  for (const [source, texts] of users) {
    if (users.size <= mostSheets) return
    if (texts > 0 || source === sheet?.source) continue
    for (const font of fonts) font.forget(source)
    users.delete(source)
    changed.delete(source)
    source.destroy()
  }
}

/** New letters are sent to the graphics card together, once per frame. */
function upload() {
  removeOldSheets()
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
  private readonly pictures = new Map<string, Texture | null>()
  private readonly advances = new Map<string, number>()
  private readonly pairs = new Map<string, number>()

  constructor(private readonly font: Font) {
    this.css = `${font.weight} ${font.size}px ${font.family}`
    this.baseline = padding + font.size * above
    fonts.push(this)
  }

  /** Null for a space. */
  picture(letter: string): Texture | null {
    const known = this.pictures.get(letter)
    if (known !== undefined) return known
    const picture = letter.trim() === '' ? null : this.draw(letter)
    this.pictures.set(letter, picture)
    return picture
  }

  /** Distance to the next letter. */
  advance(letter: string): number {
    const known = this.advances.get(letter)
    if (known !== undefined) return known
    const advance = this.measure(letter)
    this.advances.set(letter, advance)
    return advance
  }

  /**
   * How the distance between these two letters differs from the usual one. It is below 0 when they stand closer, such
   * as "A" and "V".
   */
  kerning(left: string, right: string): number {
    const pair = left + right
    const known = this.pairs.get(pair)
    if (known !== undefined) return known
    const kerning = this.measure(pair) - this.advance(left) - this.advance(right)
    this.pairs.set(pair, kerning)
    return kerning
  }

  /** Removes the letters on this sheet. */
  forget(source: TextureSource) {
    for (const [letter, picture] of this.pictures) if (picture?.source === source) this.pictures.delete(letter)
    this.advances.clear()
    this.pairs.clear()
  }

  private measure(text: string) {
    sheet ??= openSheet()
    if (sheet.context.font !== this.css) sheet.context.font = this.css
    return sheet.context.measureText(text).width
  }

  private draw(letter: string): Texture {
    const width = Math.ceil(this.advance(letter)) + 2 * padding
    const height = Math.ceil(this.font.size * (above + below)) + 2 * padding
    const at = sheetWith(width, height)
    const { context, source, x, y } = at
    context.save()
    // A letter can carry a hundred accents, and they would cover the letters around it.
    context.beginPath()
    context.rect(x + border, y + border, width - 2 * border, height - 2 * border)
    context.clip()
    context.font = this.css
    context.fillText(letter, x + padding, y + this.baseline)
    context.restore()
    at.x += width
    changed.add(source)
    return new Texture({ source, frame: new Rectangle(x, y, width, height) })
  }
}
