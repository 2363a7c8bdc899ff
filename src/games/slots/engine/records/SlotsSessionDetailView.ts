import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { figureWell, figureY } from '../figureWell'
import { reels, rows } from '../lines/payTable'
import { type SlotPictures, spotOf } from '../pictures'
import { symbolsOf } from '../results'
import type { SpinRecord } from './commands'

const frame = { width: 918, height: 490, scale: 0.88 }

const told = (caption: string, amount: string) =>
  figureWell({
    caption,
    width: 276,
    figure: label({ text: amount, style: 'amount', size: 38, y: figureY, maxWidth: 250 }),
  })

/** The reels as they stood, in small. */
function reelsOf(spin: SpinRecord, pictures: SlotPictures) {
  const symbols = symbolsOf(spin)
    .slice(0, reels * rows)
    .map((id, at) => picture(pictures.symbol(id), spotOf(at)))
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
          told('Phiên', `#${spin.SpinID}`),
          told('Tổng cược', Tool.formatNumber(spin.TotalBetValue)),
          told('Thắng', Tool.formatNumber(spin.TotalPrizeValue)),
        ]),
      ]),
    }).node.attach(this)
  }
}
