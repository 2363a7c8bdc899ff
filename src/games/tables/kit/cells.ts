import { type FrameName, hasFrame } from '#engine/frames'
import { row } from '#engine/layout'
import type { Node } from '#engine/node'
import type { ListRow } from '#engine/widgets/listView'
import { type Picture, picture } from '#engine/widgets/picture'

/**
 * A cell with small pictures for lists of records, such as the dice of a round. Names without a picture leave their
 * places empty.
 */
export const pictureCell =
  <Item>(count: number, size: number, frames: (item: Item) => readonly string[]) =>
  (): ListRow<Item> => {
    const pictures: Picture[] = Array.from({ length: count }, () => picture('coin', { width: size, height: size }))
    const node: Node = row({ gap: 4 }, pictures)
    return {
      node,
      updateItem: item => {
        const shown = frames(item)
        for (const [i, one] of pictures.entries()) {
          const frame = shown[i] ?? ''
          one.node.opacity = hasFrame(frame) ? 255 : 0
          if (hasFrame(frame)) one.frame = frame as FrameName
        }
      },
    }
  }
