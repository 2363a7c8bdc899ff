import { ViewHolder } from '#core/controllers/ViewHolder'
import { MethodHubName } from '#core/net/methods'
import { indexOfEmotion, type RoomChatMessage } from './emotions'

export interface ChatRoomPanel {
  readonly alive: boolean
  showChat(): void
  addChatContent(message: RoomChatMessage): void
}

/** The main view of a table. It sends the players' lines over the game's own hub. */
export interface ChatRoomHub {
  readonly alive: boolean
  /** Returns false when there is no connection. */
  sendRequestOnHub(method: MethodHubName, text: string, extra?: unknown): boolean
}

/**
 * Connects a table with its chat panel. The table registers with `setHubView`, opens the panel with `showChat`, and
 * passes on each "receiveMessage".
 */
class ChatRoom {
  private readonly chatView = new ViewHolder<ChatRoomPanel>()
  private readonly hubView = new ViewHolder<ChatRoomHub>()

  setHubView(view: ChatRoomHub) {
    this.hubView.set(view)
  }

  setChatView(view: ChatRoomPanel) {
    this.chatView.set(view)
  }

  sendRequestOnHub(method: MethodHubName, text: string, extra?: unknown): boolean {
    return this.hubView.get()?.sendRequestOnHub(method, text, extra) ?? false
  }

  /** Returns false when the line could not be sent. */
  say(text: string): boolean {
    return this.sendRequestOnHub(MethodHubName.SEND_MESSAGE, text)
  }

  showChat() {
    this.chatView.get()?.showChat()
  }

  addChatContent(message: RoomChatMessage) {
    this.chatView.get()?.addChatContent(message)
  }

  checkIsEmotion(message: RoomChatMessage): boolean {
    return indexOfEmotion(message) >= 0
  }

  getIndexEmotion(message: RoomChatMessage): number {
    return indexOfEmotion(message)
  }
}

export const ChatRoomController = new ChatRoom()
