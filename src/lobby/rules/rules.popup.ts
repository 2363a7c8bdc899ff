/*
 * Builds the window with the rules: each article becomes a small column, and all of them stand in
 * one long column inside a scroll view.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import { articles } from './articles'

/**
 * Width at which a rule wraps. With the side padding of 48 it fills the frame exactly: 1060 + 2 ×
 * 48 = 1156.
 */
const width = 1060

export const create = () => {
  const content = column({ anchor: [0, 1], gap: 30, padding: [26, 48], align: 'start' }, [
    ...articles.map(({ title, lines }) =>
      column({ gap: 10, align: 'start' }, [
        text(title, 'heading', { size: 30, colour: '#ffe08a' }),
        ...lines.map(line => text(line, 'body', { wrap: width, align: 'left', lineHeight: 34 })),
      ]),
    ),
  ])
  // The frame stays 580 high however long the rules grow. The rest is reached by scrolling.
  return popupWindow({
    title: 'LUẬT CHƠI',
    size: 'list',
    content: stack({ width: 1156, height: 580, y: -14 }, [
      picture('well', { pin: everywhere }),
      scrollView({ content, bar: true, pin: { left: 0, right: 0, top: 4, bottom: 4 } }),
    ]),
  })
}
