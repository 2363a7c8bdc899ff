import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { AudioPoolBacarat } from '#core/sound/pools'
import { loop } from '#engine/loop'
import { picture } from '#engine/widgets/picture'
import { StateDial } from '../kit/StateDial'
import { TableWindow } from '../kit/TableWindow'
import { CardsView } from './CardsView'
import { look } from './look'
import type { PastRound } from './marks'
import { dragonTigerPopups } from './popups'
import { type DragonTigerRecord, dragonTigerPushes } from './pushes'
import { RoadStrip } from './RoadStrip'
import { DragonTigerState, dragonTiger } from './rules'
import { SessionDetailView } from './SessionDetailView'

const sheets = ['table', 'tables', 'cardroom', 'cards', 'dragontiger']

export const load = sheetLoader(sheets)

/** Seconds before the end of a result: the shoe is shuffled then. */
const shuffleAt = 4

export const create = () =>
  new TableWindow({
    rules: dragonTiger,
    look: look(),
    sheets,
    sounds: AudioPoolBacarat,
    popups: dragonTigerPopups,
    build: (table, popups) => {
      const cards = new CardsView(table)
      let detailIndex = 0
      const road = new RoadStrip(index => {
        detailIndex = index
        popups.createSessionDetailView()
      })
      // Old by the time that the player looks again.
      table.on('phase', phase => {
        if (phase === 'closed' && !loop.paused) PopupController.showMessage('Hết thời gian đặt cửa')
      })
      const pushes = dragonTigerPushes(table)
      const enter = pushes[MethodHubOnName.SESSION_INFO] as (record: DragonTigerRecord) => void
      return {
        ground: [picture('dragontiger-table', { y: 40 })],
        front: [cards, new StateDial(table, { y: 196 }), road],
        popups: { sessionDetail: () => new SessionDetailView(road.rounds, detailIndex) },
        pushes: {
          ...pushes,
          [MethodHubOnName.SESSION_INFO]: (record: DragonTigerRecord) => {
            enter(record)
            if (record.IsShuffler && record.CurrentState === DragonTigerState.RESULT && record.Ellapsed === shuffleAt)
              cards.reshuffle()
          },
          [MethodHubOnName.GAME_HISTORY]: (history: PastRound[] | null) => road.draw(history ?? []),
        },
      }
    },
  })
