import { type Child, everywhere, Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export interface FigureWellProps {
  caption: string
  /** The colour of the caption. */
  colour?: string
  width: number
  /** A number or a similar value, in the lower half. */
  figure: Child
  beside?: readonly Child[]
}

/** y of the value below its caption. */
export const figureY = -17

/** A value with its name above it, on a dark ground. */
export const figureWell = ({ caption, colour, width, figure, beside = [] }: FigureWellProps) =>
  new Node({
    width,
    height: 108,
    children: [
      picture('well', { pin: everywhere }),
      text(caption, 'caption', { y: 28, ...(colour && { colour }) }),
      figure,
      ...beside,
    ],
  })
