import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import { SelectBetLinesView } from '../lines/SelectBetLinesView'
import type { SlotPictures } from '../pictures'
import type { SpinRecord } from '../records/commands'
import { slotsHistoryView } from '../records/historyView'
import { slotsLeaderboardView } from '../records/leaderboardView'
import { SlotsSessionDetailView } from '../records/SlotsSessionDetailView'
import type { SlotGame, SlotPopup } from '../SlotGame'
import { SettingRoomView } from './SettingRoomView'

/** The popups that are alike in all slots. Each theme adds its rules, its bonus game and its double-up. */
export function usualPopups(game: SlotGame, pictures: SlotPictures): PopupMakers<GamePopup | SlotPopup> {
  let session: SpinRecord | null = null
  const openDetail = (spin: SpinRecord) => {
    session = spin
    game.popups.createSessionDetailView()
  }
  return {
    betLines: () => new SelectBetLinesView(game),
    setting: () => new SettingRoomView(game),
    history: () => slotsHistoryView(game.theme, openDetail),
    sessionDetail: () => new SlotsSessionDetailView(pictures, session!),
    top: () => slotsLeaderboardView(game.theme),
  }
}
