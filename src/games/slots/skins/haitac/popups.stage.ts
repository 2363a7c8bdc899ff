/*
 * Shows the windows of a slot one by one with sample data. Most scenes make a sample game, give
 * its popups a screen and ask for one of them by name. The view of a single session is built
 * directly from a fixed record, and the messages are started with buttons.
 */
import { PopupController } from '#core/popups/PopupController'
import type { GamePopup } from '#core/windows/PopupHost'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { picturesOf } from '../../engine/pictures'
import { PopupSlotsView } from '../../engine/popups/PopupSlotsView'
import { slotPopups } from '../../engine/popups/slotPopups'
import { SlotsSessionDetailView } from '../../engine/records/SlotsSessionDetailView'
import type { SlotPopup } from '../../engine/SlotGame'
import { sampleGame } from '../../engine/sampleGame'
import { haitac } from './haitac.game'

/** Shows one popup of a slot, without the reels behind it. */
function open(name: GamePopup | SlotPopup) {
  const { game } = sampleGame()
  const screen = stack({ pin: everywhere }, [])
  // The popups need their screen and the functions that make them before one can be shown.
  game.popups.setPopupView(screen, slotPopups(game, haitac))
  game.popups.show(name)
  return screen
}

/**
 * The total is the stake on a line times 25 lines: 1000 × 25 = 25,000. The symbols are listed row
 * by row, five in each of three rows.
 */
const spin = {
  SpinID: 88_210_458,
  RoomID: 2,
  BetValue: 1000,
  TotalBetValue: 25_000,
  TotalPrizeValue: 1_250_000,
  SlotsData: '6,9,5,7,10,5,5,1,5,8,4,7,3,9,2',
  CreatedDate: '2019-03-24T09:52:53.897',
}

function slotMessages() {
  const message = new PopupSlotsView(picturesOf('haitac'))
  return stack({ pin: everywhere }, [
    column({ gap: 14, pin: { bottom: 40 } }, [
      button({
        text: 'Thông báo',
        // Goes through the shared controller, as a message from a game does, and not to the view
        // below.
        press: () => PopupController.showSlotsMessage('Chúc mừng bạn quay được\n freespin hệ số nhân: X3', 'freeSpins'),
      }),
      button({ text: 'Thắng', press: () => PopupController.showSlotsWin(1_250_000) }),
      button({ text: 'Thua', press: () => PopupController.showSlotsMessage('Bạn đã thua cược', 'lost') }),
    ]),
    message,
  ])
}

export const scenes = {
  slotBetLines: () => open('betLines'),
  slotSetting: () => open('setting'),
  slotHelp: () => open('help'),
  slotFreeSpinHelp: () => open('helpMiniGame'),
  slotHistory: () => open('history'),
  slotTop: () => open('top'),
  slotSession: () => new SlotsSessionDetailView(picturesOf('haitac'), spin),
  slotMessages,
}
