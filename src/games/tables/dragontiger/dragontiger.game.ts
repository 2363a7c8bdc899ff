/*
 * Puts the Dragon Tiger table together: create joins the rules, look, sounds and popups in a
 * TableWindow, and build adds the views and the server pushes. The history push fills the road
 * strip, whose rounds the detail popup then reads. The session push first runs the shared handler
 * and may then start a shuffle.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { picture } from '#engine/widgets/picture'
import { StateDial } from '../kit/StateDial'
import { TableWindow } from '../kit/TableWindow'
import { CardsView } from './CardsView'
import { DuelView } from './DuelView'
import { look } from './look'
import type { PastRound } from './marks'
import { dragonTigerPopups } from './popups'
import { type DragonTigerRecord, dragonTigerPushes } from './pushes'
import { RoadStrip } from './RoadStrip'
import { DragonTigerState, dragonTiger, enoughToDeal } from './rules'
import { SessionDetailView } from './SessionDetailView'
import { DragonTigerAudio } from './sounds'

const sheets = ['table', 'tables', 'cardroom', 'cards', 'dragontiger'] as const

export const load = sheetLoader(sheets)

/** The cards are shuffled when this many seconds of the result are left. */
const shuffleAt = 4

export const create = () => {
  // Called once, so the window and DuelView work from the same gates, and the winner flies to
  // where its gate stands.
  const places = look()
  return new TableWindow({
    rules: dragonTiger,
    look: places,
    sheets,
    sounds: DragonTigerAudio,
    popups: dragonTigerPopups,
    // The call to bet appears only with more than 24 seconds left, the same limit that DuelView
    // uses. Later in betting, and in the other phases, there is no message.
    phaseMessage: (phase, { countdown }) => {
      if (phase === 'closed') return 'Hết thời gian đặt cửa'
      return phase === 'bet' && countdown.seconds > enoughToDeal ? 'Đặt cửa' : undefined
    },
    build: (table, popups) => {
      // The chips of a round that has already begun are laid down with a single sound.
      table.on('bets', bets => bets.length > 0 && AudioController.playSound(AudioTypes.CHIP_BET))
      const cards = new CardsView(table)
      let detailIndex = 0
      // The index must be stored before the popup is created, because the sessionDetail factory
      // below reads it to choose the round.
      const road = new RoadStrip(index => {
        detailIndex = index
        popups.createSessionDetailView()
      })
      const pushes = dragonTigerPushes(table)
      // Kept because the entry of the same name below replaces it in the spread; without the call
      // to enter, the table would miss its session updates.
      const enter = pushes[MethodHubOnName.SESSION_INFO] as (record: DragonTigerRecord) => void
      return {
        ground: [picture('dragontiger-table', { y: 40 })],
        front: [cards, new StateDial(table, { y: 196 }), road, new DuelView(table, places.gates)],
        popups: { sessionDetail: () => new SessionDetailView(road.rounds, detailIndex) },
        pushes: {
          ...pushes,
          [MethodHubOnName.SESSION_INFO]: (record: DragonTigerRecord) => {
            enter(record)
            // Tests for exactly 4, so a push with 5 or 3 does not start the shuffle.
            if (record.IsShuffler && record.CurrentState === DragonTigerState.RESULT && record.Ellapsed === shuffleAt)
              cards.reshuffle()
          },
          // A null history is drawn as an empty road.
          [MethodHubOnName.GAME_HISTORY]: (history: PastRound[] | null) => road.draw(history ?? []),
        },
      }
    },
  })
}
