import { type Child, Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export interface FigureWellProps {
  caption: string
  /** Of the caption; the house's unless set. */
  colour?: string
  width: number
  /** Stands in the lower half. */
  figure: Child
  beside?: readonly Child[]
}

/** Where a figure stands below its caption. */
export const figureY = -17

/** A figure with its name above it, on a sunken surface. */
export const figureWell = ({ caption, colour, width, figure, beside = [] }: FigureWellProps) =>
  new Node({
    width,
    height: 108,
    children: [
      picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
      text(caption, 'caption', { y: 28, ...(colour && { colour }) }),
      figure,
      ...beside,
    ],
  })
