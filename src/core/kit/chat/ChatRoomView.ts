import { Component } from '#engine/component'
import { cubicOut, quadIn } from '#engine/ease'
import { stack } from '#engine/layout'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { ChatRoomController, type ChatRoomPanel } from './ChatRoomController'
import { chatRoomLayout, chatWidth, fillEmotions } from './chatRoomLayout'
import { emotionStr, indexOfEmotion, type RoomChatMessage } from './emotions'

export interface ChatRoomProps {
  /** True puts the panel at the right edge instead of the left. */
  isChatNew?: boolean
}

const slide = 0.24

/** The chat panel of a table. While it is closed, it is outside the screen. Put it on the table's main node. */
export class ChatRoomView extends Component implements ChatRoomPanel {
  private readonly ui = chatRoomLayout(text => this.chatFullTextClicked(text))
  /** Distance between the open and the closed panel. */
  private readonly away: number

  constructor({ isChatNew = false }: ChatRoomProps = {}) {
    super()
    this.away = isChatNew ? chatWidth : -chatWidth
    const { panel } = this.ui
    const edge = stack({ width: chatWidth, pin: { top: 0, bottom: 0, [isChatNew ? 'right' : 'left']: 0 } }, [panel])
    edge.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ChatRoomController.setChatView(this)
    ui.choice.onChange = tab => this.showTab(tab)
    ui.hide.onPress = () => this.hideChatClicked()
    ui.sendChat.onPress = () => this.sendChatClicked()
    ui.editBoxChat.onReturn = () => this.sendChatClicked()
  }

  showChat() {
    const { panel, choice, chatListView } = this.ui
    choice.chosen = 'chat'
    this.showTab('chat')
    if (!panel.active) panel.x = this.away
    panel.active = true
    chatListView.scrollToEnd()
    stopTweens(panel)
    tween(panel).to({ x: 0 }, slide, cubicOut)
  }

  /** Emotions are shown at the sender's seat and not in this list. */
  addChatContent(message: RoomChatMessage) {
    const { chatListView } = this.ui
    if (indexOfEmotion(message) >= 0) return chatListView.scrollToEnd()
    const [nickname, text] = message
    chatListView.add([
      { text: nickname ? `${nickname.toLowerCase()}: ` : '', colour: colour.gold300, bold: true },
      { text: text ?? '' },
    ])
  }

  private showTab(tab: 'chat' | 'emotion') {
    const { nodeNormalChat, nodeEmotion, emotions } = this.ui
    nodeNormalChat.active = tab === 'chat'
    nodeEmotion.active = tab === 'emotion'
    if (tab === 'emotion') void fillEmotions(emotions, index => this.chatFullTextClicked(emotionStr[index]!))
  }

  /** If the text could not be sent, it stays in the field. */
  private sendChatClicked() {
    const { editBoxChat } = this.ui
    if (editBoxChat.text && ChatRoomController.say(editBoxChat.text)) editBoxChat.text = ''
  }

  private chatFullTextClicked(text: string) {
    ChatRoomController.say(text)
    this.hideChatClicked()
  }

  private hideChatClicked() {
    const { panel, editBoxChat } = this.ui
    editBoxChat.blur()
    stopTweens(panel)
    tween(panel)
      .to({ x: this.away }, slide, quadIn)
      .call(() => {
        panel.active = false
      })
  }
}
