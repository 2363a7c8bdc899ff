import { getServiceId } from '#core/config/services'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'

/** A line as the chat server tells it. */
export interface ChatMessage {
  /** Who says it. */
  n: string | null
  c: string | null
  /** From the house. */
  ad?: boolean
  /** The portal's edition that a line of the house is meant for. */
  s?: number
}

/** The house speaks to each edition by itself. */
export const isForUs = ({ ad, s }: ChatMessage) => !ad || s === getServiceId()

export const lineOf = ({ ad, c, n }: ChatMessage): readonly TextPiece[] => [
  { text: n ? `${n.toLowerCase()}: ` : '', colour: ad ? colour.gold300 : colour.azure300, bold: true },
  { text: c ?? '' },
]
