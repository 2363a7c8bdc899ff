/*
 * Builds the popup in which pay lines are chosen: a grid with a button for each line, and below it
 * a row with four quick choices and the total. It only creates the parts and returns them.
 * SelectBetLinesView sets the press handlers, marks the chosen lines and writes the total.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { column, grid, row, space } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { type LineShapes, linePicture } from './linePicture'

const width = 1140
const gap = 10
const height = 86

/** One pay line. It looks raised while it is played, else pressed. */
class LineButton extends Pressable {
  private readonly face = picture('well', { pin: everywhere })
  private readonly picture: Node

  /**
   * The width here is that of one cell, not the 1140 of the whole row.
   */
  constructor(shapes: LineShapes, line: number, width: number) {
    super()
    this.picture = linePicture(shapes, line, { x: 24 })
    const number = numberLabel({ text: String(line), size: 30, colour: colour.ivory, x: -width / 2 + 34 })
    new Node({ width, height, children: [this.face, number, this.picture] }).attach(this)
    this.listen(`Dòng ${line}`)
  }

  set chosen(chosen: boolean) {
    this.face.frame = chosen ? 'menu' : 'well'
    // Opacity goes to 255, so a line that is not chosen shows its picture at about a third.
    this.picture.opacity = chosen ? 255 : 90
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.96 : 1
  }
}

export function betLinesLayout(shapes: LineShapes) {
  const { count } = shapes
  const columns = count > 25 ? 6 : 5
  // The gaps between the columns are taken off first. 20 lines give 5 columns of (1140 - 40) / 5 =
  // 220, and 30 lines give 6 of about 181.7.
  const cell = (width - gap * (columns - 1)) / columns
  // Line numbers begin at 1, so the button at index i is line i + 1. SelectBetLinesView counts on
  // this order.
  const lines = Array.from({ length: count }, (_, i) => new LineButton(shapes, i + 1, cell))
  const choice = (name: string) => button({ kind: 'night', height: 62, width: 176, textSize: 24, text: name })
  const [all, odd, even, none] = [choice('Tất cả'), choice('Dòng lẻ'), choice('Dòng chẵn'), choice('Bỏ chọn')]
  const lbTotalLines = numberLabel({ size: 44 })
  const foot = row({ gap: 14, width }, [all, odd, even, none, space(), text('Số dòng', 'caption'), lbTotalLines])
  const window = popupWindow({
    title: 'CHỌN DÒNG',
    size: 'fit',
    content: column({ gap: 18 }, [grid({ columns, gap }, lines), foot]),
  })
  return { window, lines, all, odd, even, none, lbTotalLines }
}
