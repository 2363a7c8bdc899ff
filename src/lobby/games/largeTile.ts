import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { largeSize, type Size, scaleInto } from './places'

/** The usual size of a tile that is as high as two lines. */
const tallSize = { width: 343, height: 476 }

const edge = 16
const pictureSize = { width: 240, height: 220 }
const pictureScale = { wide: 0.75, tall: 1.2 }
const board = { width: 152, height: 36 }

/** Breaks a name of several words into two lines that are about equally long. */
function inTwoLines(name: string): string {
  const breaks = [...name.matchAll(/ /g)].map(({ index }) => index)
  if (breaks.length === 0) return name
  const middle = (name.length - 1) / 2
  const best = breaks.reduce((near, at) => (Math.abs(at - middle) < Math.abs(near - middle) ? at : near))
  return `${name.slice(0, best)}\n${name.slice(best + 1)}`
}

/**
 * The picture and the name on a large tile. On a tile that is higher than wide, the picture stands above the name, else
 * at its left. Below the name there can be a jackpot.
 */
export function largeTile(name: string, frame: FrameName) {
  const thing = picture(frame)
  const line = label({ text: name, style: 'heading', size: 50 })
  const lines = label({ text: name, style: 'heading', size: 36, lineHeight: 38 })
  const wholeWidth = lines.node.width
  const node = new Node({ children: [thing, line, lines] })

  /** Returns the place of the jackpot. */
  const arrange = (size: Size, hasJackpot: boolean) => {
    const isTall = size.height > size.width
    const scale = scaleInto(isTall ? tallSize : largeSize, size)
    line.node.active = isTall
    lines.node.active = !isTall
    if (isTall) {
      const foot = -size.height / 2
      Object.assign(thing.node, { x: 0, y: size.height * 0.15, scale: pictureScale.tall * scale })
      line.maxWidth = tallSize.width - 2 * edge
      Object.assign(line.node, { x: 0, y: foot + (hasJackpot ? 128 : 96) * scale, scale })
      return { x: 0, y: foot + 66 * scale, scale: 1.2 * scale }
    }
    const pictureWidth = pictureSize.width * pictureScale.wide * scale
    const left = -size.width / 2 + edge
    const free = size.width - pictureWidth - 2 * edge
    // On a narrow tile the jackpot may touch the picture, but not the edge.
    const beside = left + pictureWidth + free / 2
    const x = hasJackpot ? Math.min(beside, size.width / 2 - edge - (board.width / 2) * scale) : beside
    Object.assign(thing.node, { x: left + pictureWidth / 2, y: 0, scale: pictureScale.wide * scale })
    lines.text = wholeWidth * scale > free ? inTwoLines(name) : name
    lines.maxWidth = free / scale
    const below = hasJackpot ? ((board.height + 8) / 2) * scale : 0
    Object.assign(lines.node, { x, y: below, scale })
    return { x, y: below - (lines.node.height / 2 + 8 + board.height / 2) * scale, scale }
  }
  return { node, arrange }
}
