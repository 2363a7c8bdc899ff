/*
 * Builds the detail popup for one mail or news entry: title, time and content stand in a scrolling
 * column inside a framed area. A null title or content becomes empty text, so the popup can still
 * be built.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { scrollView } from '#engine/widgets/scrollView'
import type { Mail } from '../mail/commands'
import { newsTime } from './newsTime'

const size = { width: 916, height: 490 }
/**
 * Kept free on both sides of the text, whose width is therefore 916 - 2 * 34 = 848.
 */
const margin = 34

/** The whole text of a message. It covers the list. */
export const infoContent = ({ Title, CreatedTime, Content }: Mail) =>
  popupWindow({
    title: 'CHI TIẾT',
    content: stack({ ...size, y: -16 }, [
      picture('well', { pin: everywhere }),
      scrollView({
        bar: true,
        pin: { left: 0, right: 0, top: 4, bottom: 4 },
        content: column({ anchor: [0, 1], gap: 12, padding: [26, margin], align: 'start' }, [
          richText({
            width: size.width - 2 * margin,
            size: 28,
            pieces: [{ text: Title ?? '', bold: true, colour: '#ffe08a' }],
          }),
          text(`Lúc: ${newsTime(CreatedTime)}`, 'caption'),
          richText({ width: size.width - 2 * margin, size: 24, text: Content ?? '' }),
        ]),
      }),
    ]),
  })
