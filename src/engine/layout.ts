import type { Align, Justify, Layout } from './layout/layout'
import { type Child, Node, type NodeProps } from './node'

type Padding = number | readonly [vertical: number, horizontal: number] | readonly [number, number, number, number]

export interface BoxProps extends Omit<NodeProps, 'layout' | 'children'> {
  gap?: number
  padding?: Padding
  align?: Align
  justify?: Justify
}

export interface GridProps extends BoxProps {
  /** Without it, as many as fit into the width. */
  columns?: number
  lineGap?: number
}

function sides(padding: Padding = 0): Layout['padding'] {
  if (typeof padding === 'number') return [padding, padding, padding, padding]
  return padding.length === 2 ? [padding[0], padding[1], padding[0], padding[1]] : padding
}

function box(kind: Layout['kind'], props: GridProps, children: readonly Child[]) {
  const { gap = 0, lineGap = gap, padding, align = 'center', justify = 'start', columns = 0, ...rest } = props
  const layout: Layout = {
    kind,
    gap,
    lineGap,
    padding: sides(padding),
    align,
    justify,
    columns,
    fitWidth: props.width === undefined,
    fitHeight: props.height === undefined,
  }
  return new Node({ ...rest, layout, children })
}

/** Children side by side, from left to right. Without a width it becomes as wide as its children need. */
export const row = (props: BoxProps, children: readonly Child[]) => box('row', props, children)

/** Children below one another, from top to bottom. */
export const column = (props: BoxProps, children: readonly Child[]) => box('column', props, children)

/** Children in lines of cells that all have the same size. */
export const grid = (props: GridProps, children: readonly Child[]) => box('grid', props, children)

/** Children on top of one another. Each stands in the centre, at its own x and y, or pinned to the edges. */
export const stack = (props: NodeProps, children: readonly Child[]) => new Node({ ...props, children })

/** Empty space between children. With `grow` it takes all spare length and pushes them apart. */
export const space = (props: NodeProps = { grow: 1 }) => new Node(props)
