import { BalanceController } from '#core/balance/BalanceController'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Point } from '#games/kit/ChipLayer'
import { type SeatNames, type SeatProps, SeatView } from '#games/kit/SeatView'
import type { LiveTable } from './LiveTable'
import { seatIndex, type TablePlayer } from './seats'

export type SeatSpot = Point & Pick<SeatProps, 'wonAt' | 'isWonOnFace' | 'chatAt'>

/** The player and the six others who sit around the table. */
export class TableSeats extends Component {
  private readonly seats: readonly SeatView[]
  private shown: readonly (TablePlayer | null)[] = []

  constructor(
    private readonly table: LiveTable,
    spots: readonly SeatSpot[],
    names: SeatNames = 'short',
  ) {
    super()
    this.seats = spots.map((spot, i) => new SeatView({ ...spot, names, isOwn: i === 0 }))
    new Node({ children: this.seats }).attach(this)
  }

  /** The seats stand where these nodes are. */
  get places(): readonly Node[] {
    return this.seats.map(({ node }) => node)
  }

  protected override onLoad() {
    const { table } = this
    const own = { updateBalance: (balance: number) => this.seats[0]!.updateChip(balance) }
    BalanceController.addBalanceView(own)
    this.addCleanup(() => BalanceController.removeBalanceView(own))
    this.addCleanup(table.on('change', () => this.show()))
    this.addCleanup(table.on('win', (id, award) => this.showWin(id, award)))
    // This must happen in every phase. A player who was away may come back when the result of another round is shown.
    this.addCleanup(
      table.on('phase', () => {
        for (const seat of this.seats) seat.showResult(null)
      }),
    )
    this.show()
  }

  /**
   * Shows a chat message or an emotion at the seat of its sender. Some servers mark messages that belong only in the
   * chat panel.
   */
  say(message: RoomChatMessage) {
    const [nickname, , , senderId, isShownAtSeat] = message
    if (isShownAtSeat === 0 && Number(senderId) !== this.table.ownId) return
    for (const seat of this.seats) {
      if (seat.player?.nickName !== nickname) continue
      // Otherwise the next seat could cover the message.
      seat.node.toFront()
      seat.chat.showChat(message)
    }
  }

  setAway(isAway: boolean) {
    this.seats[0]!.setAway(isAway)
  }

  private showWin(id: number, award: number) {
    const seat = this.seats[seatIndex(this.table.state.seats, id)]
    seat?.node.toFront()
    seat?.showResult(award)
  }

  private show() {
    const { seats } = this.table.state
    if (seats === this.shown) return
    for (const [i, seat] of this.seats.entries()) {
      const [player, before] = [seats[i] ?? null, this.shown[i] ?? null]
      if (player === before) continue
      if (!player || player.id !== before?.id) seat.seat(player)
      // The player's own balance may reveal a result, so this seat shows what `BalanceController` shows.
      else if (i > 0) seat.updateChip(player.balance)
    }
    this.shown = seats
  }
}
