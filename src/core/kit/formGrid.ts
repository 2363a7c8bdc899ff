import { column, row, stack } from '#engine/layout'
import { type Child, everywhere, Node, type NodeProps } from '#engine/node'
import { type ButtonProps, button } from '#engine/widgets/button'
import { picture } from '#engine/widgets/picture'

/** The most important button of a form. It stands alone in the last line. */
export const mainButton = (props: ButtonProps) => button({ height: 84, textSize: 36, ...props })

const gap = 14

export interface FormGridProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  width: number
}

/**
 * A form with two equal columns. A field that stands alone is as wide as both. Two fields in brackets share a line:
 * `formGrid({ width }, [name, [password, again], send])`.
 */
export const formGrid = (props: FormGridProps, lines: readonly (Child | readonly [Child, Child])[]) =>
  column(
    { gap, align: 'stretch', ...props },
    lines.map(line => (isPair(line) ? half(line, props.width) : line)),
  )

const isPair = (line: Child | readonly [Child, Child]): line is readonly [Child, Child] => Array.isArray(line)

function half(pair: readonly [Child, Child], width: number) {
  const fields = pair.map(field => (field ? (field instanceof Node ? field : field.node) : null))
  for (const field of fields) if (field) field.grow = 1
  return row({ width, gap }, fields)
}

/** A card with a form, for places that are larger than the form. */
export const formCard = (size: { width: number; height: number }, form: readonly Child[]) =>
  stack(size, [picture('menu', { pin: everywhere }), ...form])
