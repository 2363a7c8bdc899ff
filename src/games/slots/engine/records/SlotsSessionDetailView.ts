import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, row } from '#engine/layout'
import { Node } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { cell, reels, rows, type SlotPictures } from '../pictures'
import { symbolsOf } from '../results'
import type { SpinRecord } from './commands'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const scale = 0.88

const figureWell = (name: string, amount: string) =>
  new Node({
    width: 276,
    height: 124,
    children: [
      picture('well', { pin: everywhere }),
      text(name, 'caption', { y: 32 }),
      label({ text: amount, style: 'amount', size: 38, y: -16, maxWidth: 250 }),
    ],
  })

/** One past spin: its symbols as they stood, what it cost and what it won. */
export function slotsSessionDetailView(pictures: SlotPictures, spin: SpinRecord) {
  const symbols = symbolsOf(spin)
    .slice(0, reels * rows)
    .map((id, at) =>
      picture(pictures.symbol(id), {
        x: ((at % reels) - (reels - 1) / 2) * cell.width,
        y: ((rows - 1) / 2 - Math.floor(at / reels)) * cell.height,
      }),
    )
  const window = new Node({ scale, children: [picture(pictures.frame), ...symbols] })
  return popupWindow({
    title: 'CHI TIẾT PHIÊN',
    size: 'list',
    content: row({ gap: 24, y: -14 }, [
      new Node({ width: 918 * scale, height: 490 * scale, children: [window] }),
      column({ gap: 20 }, [
        figureWell('Phiên', `#${spin.SpinID}`),
        figureWell('Tổng cược', Tool.formatNumber(spin.TotalBetValue)),
        figureWell('Thắng', Tool.formatNumber(spin.TotalPrizeValue)),
      ]),
    ]),
  })
}
