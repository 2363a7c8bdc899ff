/*
 * Joins the two rankings as tabs of one popup. Both views are created together with the popup,
 * whichever tab is shown first.
 */
import { loadSheet } from '#assets/sheets'
import { recordPopup } from '#core/kit/records/recordPopup'
import { topBigWinView } from './TopBigWinView'
import { TopJackpotView } from './TopJackpotView'

export const load = () => loadSheet('mini')

export const create = () =>
  recordPopup({
    title: 'BẢNG TOP',
    tabs: [
      { text: 'Đại gia', list: topBigWinView() },
      { text: 'Hũ thưởng', list: new TopJackpotView() },
    ],
  })
