import { formCard } from '#core/kit/formGrid'
import { faintIcon, type LargeIconName, largeIcon } from '#core/kit/largeIcon'
import { accountPageSize } from '#core/windows/AccountTabs'
import { column, row } from '#engine/layout'
import { type Child, everywhere, Node } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

const cardWidth = 262
const gap = 24
const groundWidth = accountPageSize.width - cardWidth - gap
export const formWidth = groundWidth - 56

export interface Subject {
  icon: LargeIconName
  title: string
  note: string
  /** Shown below the note, such as a button that opens a longer explanation. */
  more?: Child
  height?: number
  /** True for a long form, which leaves no space for the faint icon. */
  full?: boolean
}

/** A page about one topic: a picture and an explanation at the left, the form at the right. */
export function subjectPage(
  { icon, title, note, more, full, height = accountPageSize.height }: Subject,
  form: Child[],
) {
  const sign = new Node({
    width: 200,
    height: 150,
    children: [
      picture('glow', { width: 260, height: 260, tint: '#7a6bff', opacity: 150 }),
      largeIcon(icon, { width: 112, height: 112 }),
    ],
  })
  const card = column({ width: cardWidth, height, gap: 12, padding: [20, 18] }, [
    picture('well', { pin: everywhere }),
    sign,
    text(title, 'heading', { maxWidth: cardWidth - 36 }),
    text(note, 'caption', { wrap: cardWidth - 40, lineHeight: 28 }),
    more,
  ])
  return row({ ...accountPageSize, height, gap }, [
    card,
    formCard({ width: groundWidth, height }, [
      full ? null : faintIcon(icon),
      column({ width: formWidth, gap: 16, pin: { top: 28 } }, form),
    ]),
  ])
}

/** One of several forms on the same page. `showOnly` chooses which one is shown. */
export const formGroup = (children: readonly Child[]) => column({ width: formWidth, gap: 18, active: false }, children)

/** A well with a large value, such as a phone number, and a tick if something is set up. */
export function statusLine(content: string, done: boolean, caption = '') {
  const status = label({ text: content, style: 'name', size: 40, maxWidth: formWidth - 150 })
  const node = row({ width: formWidth, height: 124, gap: 22, padding: [0, 28] }, [
    picture('well', { pin: everywhere }),
    picture(done ? 'mark-success' : 'icon-shield', { width: 60, height: 60, opacity: done ? 255 : 110 }),
    column({ gap: 0, align: 'start' }, [caption ? text(caption, 'caption', { size: 22 }) : null, status]),
  ])
  return { node, status }
}
