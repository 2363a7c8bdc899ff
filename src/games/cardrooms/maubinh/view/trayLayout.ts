/*
 * Builds the two sets of nodes around the player's cards: the controls and signs that the sorting
 * view switches, and the tray picture that the table view shows or hides. Both take their
 * positions from handPlace and lineY, which also place the cards and the touch areas, so a change
 * of the measures there moves everything together.
 */
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { ClockRing } from '../../kit/ClockRing'
import { lineSizes } from '../hand/order'
import { handPlace, lineY } from './places'

const width = 194

/** What stands around the cards while they are arranged. */
export function trayLayout() {
  const lines = lineSizes.map((_, line) => {
    const worth = text('', 'amount', { size: 31, maxWidth: 128 })
    // The plate starts transparent; the sorting view sets its opacity to 255 when it has a text
    // for the line.
    const plate = stack({ width: 140, height: 56, opacity: 0 }, [picture('maubinh-plate', { pin: everywhere }), worth])
    const node = column({ x: -363, y: lineY(line), gap: 6 }, [
      text(`CHI ${line + 1}`, 'tab', { size: 27, colour: '#a9e6cf' }),
      plate,
    ])
    return { node, plate, worth }
  })
  const clock = new ClockRing({ x: 579, y: -49 })
  const change = button({ text: 'Đổi chi', kind: 'night', width })
  const done = button({ text: 'XONG', height: 84, width })
  const again = button({ text: 'Xếp lại', kind: 'azure', height: 84, width })
  // Both signs share one position, at the height of the last line (158 - 2 * 198 = -238). They do
  // not collide, because a check has a single state.
  const verdict = (kind: 'red' | 'gold', words: string) =>
    stack({ x: 289, y: lineY(2), width: 260, height: 64, active: false }, [
      picture(`tag-${kind}`, { pin: everywhere }),
      text(words, 'heading', { size: 36, colour: kind === 'gold' ? colour.onGold : '#ffffff' }),
    ])
  const misarranged = verdict('red', 'BINH LỦNG')
  const instant = verdict('gold', 'MẬU BINH')
  const tools = column({ x: 579, y: -290, gap: 12 }, [change, done, again])
  const node = stack({ pin: everywhere }, [...lines.map(line => line.node), misarranged, instant, clock, tools])
  return { node, worths: lines, clock, change, done, again, misarranged, instant, tools }
}

/** The tray itself, with the places of the cards and a gold line below each of them. */
export function tray() {
  const places = Array.from({ length: 13 }, (_, place) => handPlace(place))
  // The index in this list is the place of the card, which is how the table view finds the line to
  // light. For the top row, y is 158 - 92 - 7 = 59.
  const lines = places.map(
    ({ height, width, x, y }) =>
      picture('maubinh-line', { x, y: y - height / 2 - 7, width: width - 20, height: 7, active: false }).node,
  )
  const node = stack({ pin: everywhere }, [
    picture('maubinh-tray', { x: -1, y: -43 }),
    ...places.map(place => picture('card-place', place)),
    ...lines,
  ])
  return { node, lines }
}
