import { type LargeIconName, largeIcon } from '#core/kit/largeIcon'
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { type Label, label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

interface Notice {
  title: string
  icon: LargeIconName
  /** The lines of the text. */
  content: readonly Label[]
  buttons: readonly Child[]
  z: number
  closable?: boolean
}

const [width, height] = [800, 460]

export const noticeText = (text: string) =>
  label({ text, style: 'body', size: 24, wrap: 470, align: 'left', lineHeight: 35 })

/** The window for notices about the site: a picture at the left, the text at the right, the buttons below. */
export const noticeWindow = ({ title, icon, content, buttons, z, closable }: Notice) =>
  popupWindow({
    title,
    size: [width, height],
    z,
    closable,
    content: column({ width, height, padding: [70, 40, 36, 40], gap: 20 }, [
      row({ width: width - 80, gap: 30, grow: 1 }, [
        new Node({
          width: 200,
          height: 200,
          children: [
            picture('glow', { width: 330, height: 330, tint: '#7a6bff', opacity: 170 }),
            largeIcon(icon, { width: 150, height: 150 }),
          ],
        }),
        column({ gap: 14, align: 'start' }, content),
      ]),
      row({ gap: 20 }, buttons),
    ]),
  })
