/*
 * Shows a chat panel and connects it to the channel of a table. Enabling the component opens the
 * hub session, and disabling it closes the session and clears the lines. Pushes from the hub are
 * filtered, turned into text pieces and put into the list, while a hint takes the list's place
 * when it is empty. Text goes the other way, from the field through the hub, and leaves the field
 * only after the hub has accepted it. The smaller chat reuses all of this and replaces just the
 * filter, the form of a line and the limit.
 */
import { ChatLines } from '#core/kit/chat/ChatLines'
import { HubSession, type Pushes } from '#core/net/HubSession'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import type { TextPiece } from '#engine/textLines'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { DiceController } from '../TaiXiuController'
import { type ChatMessage, isForUs, lineOf } from './messages'

const size = { width: 1090, height: 150 }
const edge = 14
const entryWidth = 330
/**
 * The width left beside the entry: 1090 - 330 - 3 * 14 - 32 = 686.
 */
const linesWidth = size.width - entryWidth - 3 * edge - 32

/** If the panel is at least this high, its name fits above the field. */
const tall = 240

const waiting = 'Đang kết nối...'
const silence = 'Chưa có tin nhắn. Hãy mở đầu câu chuyện!'

/** The players' chat beside a table. It is connected only while it is shown. */
export class ChatView extends Component {
  private readonly list: ChatLines
  private readonly editBoxChat = editBox({
    placeholder: 'Nhập tin nhắn',
    height: 58,
    width: entryWidth,
    maxLength: 200,
  })
  /** Shown while there are no lines. */
  private readonly hint = text(waiting, 'body', { colour: colour.dim, maxWidth: linesWidth })
  private readonly name = column({ gap: 4, width: entryWidth, pin: { right: edge + 2, top: edge + 8 } }, [
    picture('icon-speech-balloon', { width: 56, height: 56 }),
    text('TRÒ CHUYỆN', 'heading', { size: 26 }),
  ])
  private readonly btnSendChat = button({ text: 'GỬI', kind: 'azure', height: 62, width: entryWidth })
  /** Everything that can be seen. While it is hidden, the chat stays connected. */
  readonly panel: Node
  private readonly session: HubSession

  /**
   * maxChat is the limit given to the list of lines. The constructor only builds the parts; the
   * connection starts in onEnable.
   */
  constructor({ table }: DiceController, maxChat = 30) {
    super()
    this.list = new ChatLines({
      width: linesWidth,
      most: maxChat,
      pin: { left: edge + 16, top: edge + 13, bottom: edge + 13 },
    })
    const entry = column({ gap: 4, pin: { right: edge + 2, bottom: edge - 2 } }, [this.editBoxChat, this.btnSendChat])
    const face = picture('bar', { pin: everywhere })
    const well = stack({ pin: { left: edge, right: entryWidth + 2 * edge + 4, top: edge, bottom: edge } }, [
      picture('well', { pin: everywhere }),
      this.hint,
    ])
    this.panel = new Node({ pin: everywhere, children: [face, well, this.list, this.name, entry] })
    new Node({ ...size, children: [this.panel] }).attach(this)
    this.session = new HubSession({
      hub: HubName.ChatHub,
      channel: table.chat,
      quiet: true,
      // The button is usable only between onOpen and onClose. The hub is registered here, on
      // opening, so this happens again for each new connection.
      onOpen: hub => {
        this.btnSendChat.interactable = true
        hub.register()
      },
      pushes: this.pushes,
      onClose: () => {
        this.btnSendChat.interactable = false
      },
    })
  }

  protected override onLoad() {
    // The button and the return key take the same path. The key also works while the button is
    // disabled, so sendChatClicked must cope with a closed connection.
    this.btnSendChat.onPress = () => this.sendChatClicked()
    this.editBoxChat.onReturn = () => this.sendChatClicked()
  }

  protected override onEnable() {
    // Resets the panel before opening, so that it shows the waiting text until the first list
    // arrives.
    this.btnSendChat.interactable = false
    this.setLines([], waiting)
    void this.session.open()
  }

  protected override onDisable() {
    this.session.close()
    this.setLines([], waiting)
  }

  /**
   * Hides the name on a low panel, where it would meet the field. At the default height of 150 it
   * is hidden, at 300 it is shown.
   */
  override onResize(_width: number, height: number) {
    this.name.active = height >= tall
  }

  /**
   * Decides whether a message becomes a line. Both the first list and later single messages pass
   * through here, so an override changes both.
   */
  protected isShown(message: ChatMessage) {
    return isForUs(message)
  }

  protected lineOf(message: ChatMessage) {
    return lineOf(message)
  }

  /**
   * Field initialisers run before the body of the constructor, so this table is ready when the
   * session is built there, although it stands further down.
   */
  private readonly pushes: Pushes = {
    // The list comes as a JSON string inside the push, unlike single messages, which come as
    // objects. Null counts as an empty list.
    [MethodHubOnName.LIST_LAST_MESSAGES]: (messages: string | null) => this.showChat(JSON.parse(messages ?? '[]')),
    [MethodHubOnName.RECEIVE_MESSAGE]: (message: ChatMessage) => this.addChatContent(message),
    [MethodHubOnName.SYSTEM_MESSAGE]: (message: ChatMessage) => this.addChatContent(message),
    // This text is shown as a note and not as a line of the chat. Null or empty text shows
    // nothing.
    [MethodHubOnName.MESSAGE]: (text: string | null) => text && PopupController.showNote(text),
  }

  /** The newest lines stand at the end. */
  private showChat(messages: readonly ChatMessage[]) {
    // Filtering comes first, so the hint also appears if there were messages but none of them may
    // be shown.
    const shown = messages.filter(message => this.isShown(message))
    this.setLines(
      shown.map(message => this.lineOf(message)),
      silence,
    )
  }

  /**
   * Replaces all lines. The hint receives its text in any case but is active only when there are
   * no lines.
   */
  private setLines(lines: readonly (readonly TextPiece[])[], otherwise: string) {
    this.list.lines = lines
    this.hint.text = otherwise
    this.hint.node.active = lines.length === 0
  }

  private addChatContent(message: ChatMessage) {
    // A message that is left out must not hide the hint, so the check comes before everything
    // else.
    if (!this.isShown(message)) return
    this.hint.node.active = false
    this.list.add(this.lineOf(message))
  }

  /** If the text could not be sent, it stays in the field. */
  private sendChatClicked() {
    const { editBoxChat } = this
    // Empty text never reaches the hub. A false result from sendMessage returns before the field
    // is cleared.
    if (!editBoxChat.text || !this.session.hub.sendMessage(editBoxChat.text)) return
    editBoxChat.text = ''
    editBoxChat.focusAgain()
  }
}

/** The same chat with fewer lines. It shows names unchanged, and the portal's messages to all editions. */
export class ChatView2 extends ChatView {
  constructor(controller: DiceController) {
    super(controller, 15)
  }

  protected override isShown() {
    return true
  }

  /**
   * A missing name leaves out the colon too, and a missing text becomes an empty piece.
   */
  protected override lineOf({ ad, c, n }: ChatMessage) {
    return [{ text: n ? `${n}: ` : '', colour: ad ? '#fce700' : '#06eefa' }, { text: c ?? '' }]
  }
}
