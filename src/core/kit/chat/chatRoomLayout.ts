import { loadSheet } from '#assets/sheets'
import { numberedFrame } from '#engine/frames'
import { column, grid, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { editBox } from '#engine/widgets/editBox'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { richText } from '#engine/widgets/richText'
import { tabs } from '#engine/widgets/tabs'
import { ChatLines } from './ChatLines'
import { chatShortcuts, emotionNames } from './emotions'

export const chatWidth = 470
/** How many lines are kept. */
const most = 15

const padding = 26
/** The width of the shadow at the panel's left edge. */
const shade = 110
const width = chatWidth - 2 * padding

/** A ready line that is sent with one press. */
class Shortcut extends Pressable {
  private readonly face = picture('row-light', { pin: everywhere })

  constructor(text: string, press: () => void) {
    super()
    const size = { width: (width - 8) / 2, height: 62 }
    const words = richText({ text, size: 20, lines: 2, align: 'center', width: size.width - 20, height: 62 })
    stack(size, [this.face, words]).attach(this)
    this.onPress = press
    this.listen(text)
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = pressed ? 'row-own' : 'row-light'
  }
}

/** The chat of a table. One tab has the lines and the ready lines, the other the emotions. */
export function chatRoomLayout(sendShortcut: (text: string) => void) {
  const choice = tabs({
    items: [
      { id: 'chat', text: 'Trò chuyện' },
      { id: 'emotion', text: 'Biểu cảm' },
    ],
  })
  const hide = iconButton({ face: 'icon-button', icon: 'sign-cross', caption: 'Đóng trò chuyện', width: 60 })
  const chatListView = new ChatLines({ width: width - 28, most, pin: { left: 14, right: 14, top: 10, bottom: 10 } })
  const editBoxChat = editBox({ placeholder: 'Nhập tin nhắn', width: width - 112, maxLength: 100 })
  const sendChat = button({ kind: 'azure', text: 'GỬI', width: 100 })
  const nodeNormalChat = column({ width, gap: 12, pin: { top: 78, bottom: 0 } }, [
    stack({ width, grow: 1 }, [picture('well', { pin: everywhere }), chatListView]),
    grid(
      { columns: 2, gap: 8 },
      chatShortcuts.map(text => new Shortcut(text, () => sendShortcut(text))),
    ),
    row({ gap: 12 }, [editBoxChat, sendChat]),
  ])
  const emotions = grid({ columns: 4, gap: 14, pin: { top: 20 } }, [])
  const nodeEmotion = stack({ width, pin: { top: 78, bottom: 0 } }, [picture('well', { pin: everywhere }), emotions])
  // The table gets darker towards the panel, so that it does not end in a hard line. The shadow is turned, and longer than
  // any window is high.
  const shadow = picture('fade', {
    x: -shade / 2,
    width: 1800,
    height: shade,
    angle: -90,
    tint: colour.ink,
    opacity: 190,
  })
  const panel = stack({ width: chatWidth, pin: { top: 0, bottom: 0 }, active: false }, [
    new Node({ pin: { left: 0 }, width: 0, height: 0, children: [shadow] }),
    picture('panel', { pin: { left: -20, right: -20, top: -20, bottom: -20 } }),
    stack({ width, pin: { top: padding, bottom: padding } }, [
      row({ width, pin: { top: 0 }, justify: 'between' }, [choice, hide]),
      nodeNormalChat,
      nodeEmotion,
    ]),
  ])
  return { panel, choice, hide, chatListView, editBoxChat, sendChat, nodeNormalChat, nodeEmotion, emotions }
}

const cell = 84

/** The pictures are loaded when the player opens this tab for the first time. */
export async function fillEmotions(emotions: Node, send: (index: number) => void) {
  await loadSheet('emotions')
  if (!emotions.alive || emotions.children.length > 0) return
  emotionNames.forEach((caption, i) => {
    const icon = numberedFrame('emotion', i)
    emotions.add(iconButton({ icon, caption, width: cell, iconSize: 78, press: () => send(i) }))
  })
}
