import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import { Node } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { cell, reels, rows, type SlotPictures } from '../pictures'
import { symbolsOf } from '../results'
import type { SpinRecord } from './commands'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const frame = { width: 918, height: 490, scale: 0.88 }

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

/** The reels as they stood, in small. */
function reelsOf(spin: SpinRecord, pictures: SlotPictures) {
  const symbols = symbolsOf(spin)
    .slice(0, reels * rows)
    .map((id, at) =>
      picture(pictures.symbol(id), {
        x: ((at % reels) - (reels - 1) / 2) * cell.width,
        y: ((rows - 1) / 2 - Math.floor(at / reels)) * cell.height,
      }),
    )
  const { width, height, scale } = frame
  return new Node({
    width: width * scale,
    height: height * scale,
    children: [new Node({ scale, children: [picture(pictures.frame), ...symbols] })],
  })
}

/** One past spin: its symbols, what it cost and what it won. */
export class SlotsSessionDetailView extends Component {
  constructor(pictures: SlotPictures, spin: SpinRecord) {
    super()
    popupWindow({
      title: 'CHI TIẾT PHIÊN',
      size: 'list',
      content: row({ gap: 24, y: -14 }, [
        reelsOf(spin, pictures),
        column({ gap: 20 }, [
          figureWell('Phiên', `#${spin.SpinID}`),
          figureWell('Tổng cược', Tool.formatNumber(spin.TotalBetValue)),
          figureWell('Thắng', Tool.formatNumber(spin.TotalPrizeValue)),
        ]),
      ]),
    }).node.attach(this)
  }
}
