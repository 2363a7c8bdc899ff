/*
 * Assembles the baccarat table window from its rules, look, sounds and popups, and names the
 * sheets that it loads and draws from. For each table it builds the layers of the view and joins
 * the shared pushes with one for past rounds, which goes to the same road that is on display.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
import { AudioPoolBacarat } from '#core/sound/pools'
import { picture } from '#engine/widgets/picture'
import { StateDial } from '../kit/StateDial'
import { TableWindow } from '../kit/TableWindow'
import { HandsView } from './HandsView'
import { look } from './look'
import { baccaratPopups } from './popups'
import { baccaratPushes } from './pushes'
import { RoadBoard, type RoadRecord } from './RoadBoard'
import { baccarat } from './rules'

const sheets = ['table', 'tables', 'cardroom', 'cards', 'baccarat'] as const

export const load = sheetLoader(sheets)

export const create = () =>
  new TableWindow({
    rules: baccarat,
    look: look(),
    sheets,
    sounds: AudioPoolBacarat,
    popups: baccaratPopups,
    build: table => {
      const road = new RoadBoard()
      return {
        ground: [picture('baccarat-table', { y: 40 })],
        front: [new HandsView(table), new StateDial(table, { y: 196 }), road],
        pushes: {
          ...baccaratPushes(table),
          // A null list becomes an empty one, and the road keeps its present picture when the list
          // is empty.
          [MethodHubOnName.GAME_HISTORY]: (records: RoadRecord[] | null) => road.draw(records ?? []),
        },
      }
    },
  })
