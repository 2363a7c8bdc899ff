import { getServiceId } from '#core/config/services'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'

/** A line of the chat, as the server sends it. */
export interface ChatMessage {
  /** The player's name. */
  n: string | null
  c: string | null
  /** True for a message of the portal. */
  ad?: boolean
  /** The edition to which the portal's message is addressed. */
  s?: number
}

/** The portal sends each edition its own messages. */
export const isForUs = ({ ad, s }: ChatMessage) => !ad || s === getServiceId()

export const lineOf = ({ ad, c, n }: ChatMessage): readonly TextPiece[] => [
  { text: n ? `${n.toLowerCase()}: ` : '', colour: ad ? colour.gold300 : colour.azure300, bold: true },
  { text: c ?? '' },
]
