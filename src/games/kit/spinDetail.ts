/*
 * Builds a popup that sets the reels handed in beside a column of three figures: the spin's
 * number, its total stake and its total win. Nothing is fetched or kept here; all that it shows
 * comes from the two arguments.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, row } from '#engine/layout'
import type { Child } from '#engine/node'
import { label } from '#engine/widgets/label'
import { figureWell, figureY } from './figureWell'

/** A past spin from a history. */
export interface PastSpin {
  SpinID: number
  TotalBetValue: number
  TotalPrizeValue: number
}

/**
 * The figure may take 250 of the well's 276, which leaves 13 on either side.
 */
const told = (caption: string, amount: string) =>
  figureWell({
    caption,
    width: 276,
    figure: label({ text: amount, style: 'amount', size: 38, y: figureY, maxWidth: 250 }),
  })

/** Shows one past spin: its reels, its stake and its win. */
export const spinDetail = (reels: Child, spin: PastSpin) =>
  popupWindow({
    title: 'CHI TIẾT PHIÊN',
    size: 'list',
    content: row({ gap: 24, y: -14 }, [
      reels,
      column({ gap: 20 }, [
        told('Phiên', `#${spin.SpinID}`),
        told('Tổng cược', Tool.formatNumber(spin.TotalBetValue)),
        told('Thắng', Tool.formatNumber(spin.TotalPrizeValue)),
      ]),
    ]),
  })
