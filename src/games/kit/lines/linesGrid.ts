/*
 * Lays out a picture of each pay line beside its number, in a grid that only shows them and takes
 * no presses.
 */
import { grid, row } from '#engine/layout'
import { everywhere, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type LineShapes, linePicture } from './linePicture'

const width = 960

/** Shows all pay lines of a game with their numbers. */
export function linesGrid(shapes: LineShapes, props: Pick<NodeProps, 'y'> = {}) {
  const columns = shapes.count > 25 ? 6 : 5
  // Each cell gives up 10 for the gap: 5 columns are 182 wide and 6 are 150. Both make a grid 950
  // wide in all.
  const lines = Array.from({ length: shapes.count }, (_, i) =>
    row({ gap: 12, width: width / columns - 10, height: 82, justify: 'center' }, [
      picture('row-light', { pin: everywhere }),
      numberLabel({ text: String(i + 1), size: 26, colour: colour.ivory, width: 34 }),
      linePicture(shapes, i + 1),
    ]),
  )
  return grid({ columns, gap: 10, ...props }, lines)
}
