/*
 * Gives the popup host a maker for each popup of a slot, bound to one game and one skin. A view is
 * built only when its maker runs, so it starts from the state of that moment. The history and the
 * detail of a spin work together through a shared variable: pressing a spin stores it, then the
 * detail is opened and reads it.
 */
import { SettingRoomView } from '#core/kit/play/SettingRoomView'
import type { SettingLink } from '#core/kit/play/settingLayout'
import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import { SelectBetLinesView } from '#games/kit/lines/SelectBetLinesView'
import { treasureHunt } from '../bonus/treasureHunt'
import { X2GameView } from '../doubleUp/X2GameView'
import { lineShapes } from '../lines/payTable'
import type { SpinRecord } from '../records/commands'
import { slotsHistoryView } from '../records/historyView'
import { slotsLeaderboardView } from '../records/leaderboardView'
import { SlotsSessionDetailView } from '../records/SlotsSessionDetailView'
import type { SlotGame, SlotPopup } from '../SlotGame'
import { lookOf, lookOfRoom, type SlotSkin } from '../SlotSkin'
import { FreeSpinHelpView, SlotHelpView } from './SlotHelpView'

/** The popups of a slot. `bonusGame` must not be missing, because the game waits until the player has finished it. */
export function slotPopups(
  game: SlotGame,
  skin: SlotSkin,
): PopupMakers<GamePopup | SlotPopup> & Required<PopupMakers<'help' | 'bonusGame'>> {
  // Null until a spin is pressed in the history. `openDetail` must store the spin before it opens
  // the popup, because `sessionDetail` reads it without a check.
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
    betLines: () =>
      new SelectBetLinesView({
        shapes: lineShapes(game.theme.lines),
        // A function, so that the view can ask again after the lines have changed.
        chosen: () => game.state.lines,
        choose: lines => game.chooseLines(lines),
        onChange: run => game.on('change', run),
      }),
    setting: () => new SettingRoomView(links),
    history: () => slotsHistoryView(game.theme, openDetail),
    // The pictures follow the room of the recorded spin, which can differ from the room being
    // played.
    sessionDetail: () => new SlotsSessionDetailView(lookOfRoom(skin, session!.RoomID).pictures, session!),
    top: () => slotsLeaderboardView(game.theme),
    help: () => {
      const look = lookOf(skin, game.state)
      // `look` is spread last, so its pictures replace those of the skin.
      return skin.help?.(look) ?? new SlotHelpView({ ...skin, ...look }, game.theme)
    },
    helpMiniGame: () => new FreeSpinHelpView(),
    x2Game: () => new X2GameView(game),
    bonusGame: () => treasureHunt(game, skin),
  }
}
