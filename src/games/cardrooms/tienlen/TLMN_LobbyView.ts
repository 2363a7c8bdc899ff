/*
 * Joins a card room's screen to its server hub for a table of four or two seats. Room records and
 * pushes are turned into a Table by read and follow, and show passes that to the info view. The
 * info view hands the allowed controls on to the buttons through onControls. Presses go the other
 * way, through send, which locks the buttons until the call is answered.
 */
import { GameId } from '#core/config/games'
import type { Send } from '#core/kit/play/GameConnection'
import { HubName } from '#core/net/hubs'
import type { MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { CardRoomView } from '../kit/room/CardRoomView'
import { topRanks } from '../kit/room/topRanks'
import { tienLenHelp } from './help'
import type { RoomRecord, TurnRecord } from './records'
import { follow, type Table, tableOf } from './table'
import { TLMN_ButtonsView } from './view/TLMN_ButtonsView'
import { TLMN_InfoView } from './view/TLMN_InfoView'

const rooms = {
  [GameId.TIEN_LEN_MN]: { title: 'TIẾN LÊN MN', emblem: 'emblem-tlmn', seats: 4, label: SubdomainName.TLMN },
  [GameId.TIEN_LEN_MN_SOLO]: {
    title: 'TIẾN LÊN SOLO',
    emblem: 'emblem-solo',
    seats: 2,
    label: SubdomainName.TLMN_SOLO,
  },
} as const

/** Tiến Lên for four players or two. The two rooms have different servers. */
export class TLMN_LobbyView extends CardRoomView<Table> {
  private readonly isSolo: boolean

  /**
   * Both views are default parameters because super() needs them before `this` can be used.
   */
  constructor(
    gameId: keyof typeof rooms,
    private readonly info = new TLMN_InfoView(rooms[gameId].seats),
    private readonly buttons = new TLMN_ButtonsView({ pin: everywhere }),
  ) {
    const { emblem, label, seats, title } = rooms[gameId]
    super(
      {
        gameId,
        title,
        emblem,
        hub: HubName.TLMNHub,
        label,
        seats: info.seats,
        help: tienLenHelp,
        top: () => topRanks('api/TLMN/GetTopRanks', () => label),
        follows: follow.pushes,
      },
      stack({ pin: everywhere }, [info, buttons]),
    )
    // Still unset while super() runs, so read, which depends on it, must not be called from there.
    this.isSolo = seats === 2
  }

  protected override onLoad() {
    super.onLoad()
    const { buttons, info } = this
    info.onControls = controls => buttons.show(controls)
    buttons.buttonBatDau.onPress = () => this.send(hub => hub.startGame())
    buttons.buttonDanh.onPress = () => this.onDanhBai()
    buttons.buttonBoLuot.onPress = () => this.send(hub => hub.boLuot())
    // Stays on the client, so it never locks the buttons.
    buttons.buttonChon.onPress = () => info.deselect()
    buttons.buttonXepBai.onPress = () => this.onSortCard()
  }

  protected read(room: RoomRecord, turn: TurnRecord) {
    return tableOf(room, turn, this.ownId, this.isSolo, now())
  }

  protected follow(table: Table, name: On, args: readonly unknown[]) {
    return follow(table, name, args, now())
  }

  protected show(table: Table, cause: On | null) {
    this.info.show(table, cause)
  }

  private onDanhBai() {
    // Copied at the press, so a later change of the selection cannot alter what is sent. An empty
    // selection sends nothing and locks nothing.
    const cards = [...this.info.selected]
    if (cards.length > 0) this.send(hub => hub.danhBai(cards))
  }

  private onSortCard() {
    this.info.deselect()
    this.send(hub => hub.xepBai())
  }

  /** Disables the buttons until the server has answered. */
  private send(send: Send) {
    const { buttons } = this
    // Set before act: if the callback ran at once, the reverse order would leave the buttons
    // locked.
    buttons.isWaiting = true
    this.act(send, () => {
      buttons.isWaiting = false
    })
  }
}
