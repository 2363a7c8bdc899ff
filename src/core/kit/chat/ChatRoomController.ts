import { ViewHolder } from '#core/controllers/ViewHolder'
import { MethodHubName } from '#core/net/methods'
import { indexOfEmotion, type RoomChatMessage } from './emotions'

export interface ChatRoomPanel {
  readonly alive: boolean
  showChat(): void
  addChatContent(message: RoomChatMessage): void
}

/** A table's main view: it carries the players' lines over its own hub. */
export interface ChatRoomHub {
  readonly alive: boolean
  /** False when the connection is down. */
  sendRequestOnHub(method: MethodHubName, text: string, extra?: unknown): boolean
}

/**
 * Between a table and its chat panel. The table registers with `setHubView`, opens the panel with `showChat`, and hands
 * over what "receiveMessage" brings.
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

  /** False when the line did not go out. */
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
