/*
 * Builds the window of the double-up and returns the parts that X2GameView drives: the two
 * amounts, the cards and the two buttons. No handlers are set here. The window cannot be closed by
 * itself, so the player leaves through the buttons' handlers.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { figureWell, figureY } from '#games/kit/figureWell'
import { X2Card } from './X2Card'

const cards = 5

/**
 * The node goes into the layout, and the figures are returned beside it so that the view can count
 * them up later.
 */
function amount(caption: string) {
  const figures = numberLabel({ size: 44, y: figureY, maxWidth: 300 })
  return { node: figureWell({ caption, width: 340, figure: figures }), figures }
}

export function x2Layout() {
  const lastWin = amount('Tiền thắng')
  const x2 = amount('Nhân đôi thành')
  // Places count from 1, so index 4 becomes place 5.
  const btnPicks = Array.from({ length: cards }, (_, i) => new X2Card(i + 1))
  const btnClose = button({ kind: 'azure', text: 'DỪNG LẠI', width: 280 })
  const btnContinue = button({ text: 'CHƠI TIẾP', width: 280 })
  const window = popupWindow({
    title: 'NHÂN ĐÔI',
    size: 'list',
    closable: false,
    content: column({ gap: 28, y: -18 }, [
      row({ gap: 24 }, [lastWin.node, picture('sign-arrow-right', { width: 40, height: 40 }), x2.node]),
      row({ gap: 22 }, btnPicks),
      row({ gap: 24 }, [btnClose, btnContinue]),
    ]),
  })
  return { window, lbiLastWin: lastWin.figures, lbiX2: x2.figures, btnPicks, btnClose, btnContinue }
}
