import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import { everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export interface Rule {
  icon: FrameName
  title: string
  text: string
}

export const ruleHeight = 84

const iconSize = 54
const [gap, edge] = [24, 24]

/** One rule of a game or an event, with its picture and up to two lines of text. */
export const ruleRow = ({ icon, title, text: words }: Rule, width: number) =>
  row({ gap, width, height: ruleHeight, padding: [0, edge] }, [
    picture('row-light', { pin: everywhere }),
    picture(icon, { width: iconSize, height: iconSize }),
    column({ gap: 2, align: 'start' }, [
      text(title, 'strong', { colour: colour.gold300 }),
      text(words, 'body', { align: 'left', maxWidth: width - iconSize - gap - 2 * edge }),
    ]),
  ])
