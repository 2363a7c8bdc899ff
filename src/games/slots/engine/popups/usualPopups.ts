/*
 * Makes the popups that need nothing from a theme but its data and one set of pictures. The
 * history passes a pressed spin to the detail through a variable that both makers share. Rules,
 * bonus game and double-up have no maker here, so the caller must add them.
 */
import { SettingRoomView } from '#core/kit/play/SettingRoomView'
import type { SettingLink } from '#core/kit/play/settingLayout'
import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import { SelectBetLinesView } from '../lines/SelectBetLinesView'
import type { SlotPictures } from '../pictures'
import type { SpinRecord } from '../records/commands'
import { slotsHistoryView } from '../records/historyView'
import { slotsLeaderboardView } from '../records/leaderboardView'
import { SlotsSessionDetailView } from '../records/SlotsSessionDetailView'
import type { SlotGame, SlotPopup } from '../SlotGame'

/** The popups that are alike in all slots. Each theme adds its rules, its bonus game and its double-up. */
export function usualPopups(game: SlotGame, pictures: SlotPictures): PopupMakers<GamePopup | SlotPopup> {
  // Set by `openDetail` before the detail opens; `sessionDetail` relies on that order and would
  // otherwise pass null.
  let session: SpinRecord | null = null
  const openDetail = (spin: SpinRecord) => {
    session = spin
    game.popups.createSessionDetailView()
  }
  const links: readonly SettingLink[] = [
    { text: 'Lịch sử', icon: 'icon-scroll', press: game.popups.createHistoryView },
    { text: 'Vinh danh', icon: 'icon-trophy', press: game.popups.createTopView },
  ]
  return {
    betLines: () => new SelectBetLinesView(game),
    setting: () => new SettingRoomView(links),
    history: () => slotsHistoryView(game.theme, openDetail),
    // One set of pictures serves the spins of all rooms.
    sessionDetail: () => new SlotsSessionDetailView(pictures, session!),
    top: () => slotsLeaderboardView(game.theme),
  }
}
