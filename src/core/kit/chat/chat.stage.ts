/*
 * Shows a table with two seats and a chat, and connects them to a hub session. A press on a
 * player's button signs him in and opens the session, which enters the lobby. A line he sends
 * passes from the chat controller through the table to the hub. A line the hub pushes is added to
 * the chat and also shown at the seat with the sender's name.
 */
import { HubSession } from '#core/net/HubSession'
import { HubName } from '#core/net/hubs'
import { type MethodHubName, MethodHubOnName } from '#core/net/methods'
import { enterSandbox } from '#core/session/sandboxPlayer'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { AvatarView } from '../AvatarView'
import { ChatRoomController, type ChatRoomHub } from './ChatRoomController'
import { ChatRoomView } from './ChatRoomView'
import type { RoomChatMessage } from './emotions'
import { SeatChat } from './SeatChat'

/** Players of the sandbox. Each window signs in another one. */
const players = [
  { userName: 'demo01', name: 'DaiGia01', x: -480 },
  { userName: 'demo02', name: 'RongVang88', x: -100 },
] as const

/** A table with two seats and only a chat. Open the scene in two windows to see both sides. */
class ChatTable extends Component implements ChatRoomHub {
  /**
   * Fields are set right after `super()`, so the seats are ready when the constructor lays them
   * out.
   */
  private readonly seats = players.map(({ name, x }, i) => {
    const chat = new SeatChat({ y: 130 })
    return {
      name,
      chat,
      node: stack({ x, y: -60 }, [new AvatarView({ id: i + 1, width: 132 }), text(name, 'name', { y: -90 }), chat]),
    }
  })
  private readonly session = new HubSession({
    hub: HubName.MonkeyHub,
    busy: true,
    onOpen: hub => hub.enterLobby(),
    pushes: { [MethodHubOnName.RECEIVE_MESSAGE]: (...message: RoomChatMessage) => this.onMessage(message) },
  })

  constructor() {
    super()
    const enter = players.map(({ userName, name }) =>
      button({ text: `Vào với ${name}`, width: 320, press: () => void this.enter(userName) }),
    )
    stack({ pin: everywhere }, [
      picture('well', { width: 800, height: 460, x: -290 }),
      ...this.seats.map(seat => seat.node),
      row({ gap: 20, pin: { left: 80, bottom: 30 } }, enter),
      iconButton({
        face: 'icon-button',
        icon: 'icon-speech-balloon',
        caption: 'Trò chuyện',
        pin: { right: 24, top: 18 },
        press: () => ChatRoomController.showChat(),
      }),
      new ChatRoomView({ isChatNew: true }),
    ]).attach(this)
  }

  /**
   * The method name is ignored: whatever is asked for, the line goes out as a room message.
   */
  sendRequestOnHub(_method: MethodHubName, line: string) {
    return this.session.hub.sendRoomMessage(line)
  }

  protected override onLoad() {
    ChatRoomController.setHubView(this)
  }

  protected override onDestroy() {
    this.session.close()
  }

  private async enter(userName: string) {
    await enterSandbox(userName)
    // Opened only after the sign-in has ended. If that fails, no session is opened.
    await this.session.open()
  }

  private onMessage(message: RoomChatMessage) {
    ChatRoomController.addChatContent(message)
    // The nickname must equal a seat's name: "RongVang88" finds the second seat. For null or a
    // stranger no seat is found, and the line only goes to the controller.
    this.seats.find(seat => seat.name === message[0])?.chat.showChat(message)
  }
}

export const scenes = { roomChat: () => new ChatTable() }
