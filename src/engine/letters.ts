import { ImageSource, Rectangle, Texture } from 'pixi.js'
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
  /** Who shows letters of it. */
  users: Set<object>
}

interface Glyph {
  texture: Texture
  sheet: Sheet
}

/** The usual texts need one sheet. More are filled by players who write with thousands of rare letters. */
const mostSheets = 4

/** The oldest comes first. */
const sheets = new Set<Sheet>()
/** The sheet that is being filled. */
let sheet: Sheet | null = null
const changed = new Set<ImageSource>()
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
  return { context, source, x: 0, y: 0, height: 0, users: new Set() }
}

/** A new sheet, or the oldest one whose letters nobody shows. When those are needed again, they are drawn anew. */
function nextSheet(): Sheet {
  const unused = sheets.size < mostSheets ? undefined : [...sheets].find(({ users }) => users.size === 0)
  const next = unused ?? openSheet()
  if (unused) {
    for (const font of fonts) font.forget(unused)
    unused.context.clearRect(0, 0, sheetSize, sheetSize)
    Object.assign(unused, { x: 0, y: 0, height: 0 })
  }
  sheets.delete(next)
  sheets.add(next)
  return next
}

/** The sheet with space for one more letter: the next when this one is full. */
function sheetWith(width: number, height: number): Sheet {
  const side = sheetSize / resolution
  sheet ??= nextSheet()
  if (sheet.x + width > side) Object.assign(sheet, { x: 0, y: sheet.y + sheet.height, height: 0 })
  if (sheet.y + height > side) sheet = nextSheet()
  sheet.height = Math.max(sheet.height, height)
  return sheet
}

/** Tells that the letters that this user has asked for are no longer shown. */
export function releaseLetters(user: object) {
  for (const { users } of sheets) users.delete(user)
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
  private readonly advances = new Map<string, number>()
  private readonly pairs = new Map<string, number>()

  constructor(private readonly font: Font) {
    this.css = `${font.weight} ${font.size}px ${font.family}`
    this.baseline = padding + font.size * above
    fonts.push(this)
  }

  /** The picture of a letter. It stays as it is until `releaseLetters(user)`. Null for a space. */
  picture(letter: string, user: object): Texture | null {
    let glyph = this.glyphs.get(letter)
    if (!glyph) {
      if (letter.trim() === '') return null
      glyph = this.draw(letter)
      this.glyphs.set(letter, glyph)
    }
    glyph.sheet.users.add(user)
    return glyph.texture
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

  /** Removes the letters of a sheet. */
  forget(sheet: Sheet) {
    for (const [letter, glyph] of this.glyphs) {
      if (glyph.sheet !== sheet) continue
      glyph.texture.destroy()
      this.glyphs.delete(letter)
    }
    this.advances.clear()
    this.pairs.clear()
  }

  private measure(text: string) {
    sheet ??= nextSheet()
    if (sheet.context.font !== this.css) sheet.context.font = this.css
    return sheet.context.measureText(text).width
  }

  private draw(letter: string): Glyph {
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
    return { sheet: at, texture: new Texture({ source, frame: new Rectangle(x, y, width, height) }) }
  }
}
