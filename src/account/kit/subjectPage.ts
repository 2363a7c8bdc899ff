import { formCard } from '#core/kit/formGrid'
import { type LargeIconName, largeIcon } from '#core/kit/largeIcon'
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
}

/** A page about one topic: a picture and an explanation at the left, the form at the right. */
export function subjectPage({ icon, title, note, more, height = accountPageSize.height }: Subject, form: Child[]) {
  const sign = new Node({
    width: 200,
    height: 150,
    children: [
      picture('glow', { width: 260, height: 260, tint: '#7a6bff', opacity: 150 }),
      largeIcon(icon, { width: 112, height: 112 }),
    ],
  })
  const card = column({ width: cardWidth, height, gap: 12, padding: [20, 18], justify: 'center' }, [
    picture('well', { pin: everywhere }),
    sign,
    text(title, 'heading', { maxWidth: cardWidth - 36 }),
    text(note, 'caption', { wrap: cardWidth - 40, lineHeight: 28 }),
    more,
  ])
  return row({ ...accountPageSize, height, gap }, [
    card,
    formCard({ width: groundWidth, height }, [column({ width: formWidth, gap: 16 }, form)]),
  ])
}

/** One of several forms on the same page. `showOnly` chooses which one is shown. */
export const formGroup = (children: readonly Child[]) => column({ width: formWidth, gap: 18, active: false }, children)

/** A line with a tick if something is set up, and without one if not. */
export function statusLine(content: string, done: boolean) {
  const status = label({ text: content, style: 'name', maxWidth: formWidth - 130 })
  const node = row({ width: formWidth, height: 104, gap: 18, padding: [0, 24], justify: 'center' }, [
    picture('well', { pin: everywhere }),
    picture(done ? 'mark-success' : 'icon-shield', { width: 48, height: 48, opacity: done ? 255 : 110 }),
    status,
  ])
  return { node, status }
}
