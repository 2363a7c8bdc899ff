/*
 * Joins the table state of Mậu Binh to its screen. `read` builds a table from the record of a
 * room, `follow` derives the next one from a push, and `show` draws it; the first two pass in the
 * current time, as the table functions take it from their caller. Input goes the other way: the
 * start button and the sorting listener call the hub, and a call that is not taken brings the
 * controls back.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import type { MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { button } from '#engine/widgets/button'
import { CardRoomView } from '../kit/room/CardRoomView'
import { topRanks } from '../kit/room/topRanks'
import { MB_ACTIONS_NAME } from './codes'
import type { Order } from './hand/order'
import { mauBinhHelp } from './help'
import type { RoomRecord, TimerRecord } from './records'
import { follow, type Table, tableOf } from './table'
import { MB_InfoView } from './view/MB_InfoView'

export const sheets = ['maubinh'] as const

/** Mậu Binh: thirteen cards in three lines, each better than the next. */
export class MB_LobbyView extends CardRoomView<Table> {
  constructor(
    private readonly info = new MB_InfoView(),
    private readonly buttonBatDau = button({ text: 'BẮT ĐẦU', height: 84, width: 300, y: -40, active: false }),
  ) {
    // The parameters are read without `this`, which can't be used before super() has returned.
    super(
      {
        gameId: GameId.MAU_BINH,
        title: 'MẬU BINH',
        emblem: 'emblem-maubinh',
        hub: HubName.MBHub,
        seats: info.seats,
        help: mauBinhHelp,
        top: () => topRanks('api/MauBinh/GetTopRanks', () => SubdomainName.MAU_BINH),
        follows: follow.pushes,
        sheets,
      },
      stack({ pin: everywhere }, [info, buttonBatDau]),
    )
  }

  protected override onLoad() {
    super.onLoad()
    this.buttonBatDau.onPress = () => this.onStartGame()
    this.info.sorting.listener = {
      // The result of the call is not awaited. What the server says of the arrangement enters the
      // table with the push CHECK_SORT_CHI in `follow`.
      checkChi: (order: Order) => void this.connection.call(hub => hub.checkChi(order)),
      finishGame: (order: Order) => this.finishGame(order),
      moved: () => this.info.redraw(),
    }
  }

  protected read(room: RoomRecord, timer: TimerRecord) {
    return tableOf(room, timer, this.ownId, now())
  }

  protected follow(table: Table, name: On, args: readonly unknown[]) {
    return follow(table, name, args, now())
  }

  protected show(table: Table, cause: On | null) {
    this.info.show(table, cause)
    const { ownId, turn } = table
    // Without a turn `turn?.id` is undefined and equals no account id, so `turn.actions` is read
    // only when a turn exists.
    const mayStart = turn?.id === ownId && turn.actions.includes(MB_ACTIONS_NAME.START_GAME)
    this.buttonBatDau.node.active = table.phase === 'waiting' && mayStart
  }

  private onStartGame() {
    // Hidden before the call goes out, so that a second press can't send it again while the answer
    // is awaited.
    this.buttonBatDau.node.active = false
    this.act(
      hub => hub.startGame(),
      isTaken => {
        if (!isTaken) this.redraw()
      },
    )
  }

  /** When the server has not got the arrangement, the player can go on arranging. */
  private finishGame(order: Order) {
    this.act(
      hub => hub.finishGame(order),
      isTaken => {
        if (!isTaken) this.info.sorting.onClickXepLai()
      },
    )
  }
}
