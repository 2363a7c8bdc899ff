/*
 * Maps each popup name to a function that creates the popup for one controller. Nothing is built
 * until such a function is called. Some popups depend on the table or the controller, while the
 * others are the same for both tables.
 */
import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import { TaiXiuGraphView } from './charts/TaiXiuGraphView'
import { taiXiuHelpView, taiXiuMd5HelpView, taiXiuMd5RuleView } from './help/helpViews'
import { taiXiuHistoryView } from './history/historyView'
import { TaiXiuSessionDetailView } from './history/TaiXiuSessionDetailView'
import { taiXiuTopView } from './history/topView'
import { TaiXiuMd5JackpotHistoryView } from './jackpot/TaiXiuMd5JackpotHistoryView'
import { taiXiuX250DetailView, taiXiuX250View } from './jackpot/x250View'
import type { DiceController, DicePopup } from './TaiXiuController'

/** Creates the popups of a table. */
export const popupMakers = (controller: DiceController): PopupMakers<GamePopup | DicePopup> => ({
  help: controller.table.hash ? taiXiuMd5HelpView : taiXiuHelpView,
  rule: taiXiuMd5RuleView,
  history: () => taiXiuHistoryView(controller.table),
  graph: () => new TaiXiuGraphView(controller.table),
  top: () => taiXiuTopView(controller.table),
  x250: taiXiuX250View,
  x250Detail: taiXiuX250DetailView,
  jackpotHistory: () => new TaiXiuMd5JackpotHistoryView(),
  // This one takes the whole controller, not just the table, because the session history and the
  // chosen index are set there.
  sessionDetail: () => new TaiXiuSessionDetailView(controller),
})
