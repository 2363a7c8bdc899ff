/*
 * Turns a side of the table into its name, its colour and a bold text piece that joins both.
 */
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'
import { TaiXiuBetSide } from './records'

export const nameOfSide = (side: TaiXiuBetSide) => (side === TaiXiuBetSide.TAI ? 'Tài' : 'Xỉu')
export const colourOfSide = (side: TaiXiuBetSide) => (side === TaiXiuBetSide.TAI ? colour.red300 : colour.azure300)

/** The name of a side in its colour. */
export const sideText = (side: TaiXiuBetSide): TextPiece => ({
  text: nameOfSide(side),
  colour: colourOfSide(side),
  bold: true,
})
