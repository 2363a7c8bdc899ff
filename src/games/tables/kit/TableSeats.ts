import { BalanceController } from '#core/balance/BalanceController'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Point } from '#games/kit/ChipLayer'
import { SeatView } from '#games/kit/SeatView'
import type { LiveTable } from './LiveTable'
import type { TablePlayer } from './seats'

/** The player and the six others who sit around the table. */
export class TableSeats extends Component {
  private readonly seats: readonly SeatView[]
  private shown: readonly (TablePlayer | null)[] = []

  constructor(
    private readonly table: LiveTable,
    spots: readonly Point[],
  ) {
    super()
    this.seats = spots.map((spot, i) => new SeatView({ ...spot, isOwn: i === 0 }))
    new Node({ children: this.seats }).attach(this)
  }

  protected override onLoad() {
    const { table } = this
    const own = { updateBalance: (balance: number) => this.seats[0]!.updateChip(balance) }
    BalanceController.addBalanceView(own)
    this.addCleanup(() => BalanceController.removeBalanceView(own))
    this.addCleanup(table.on('change', () => this.show()))
    this.addCleanup(table.on('win', (id, award) => this.seatOf(id)?.showResult(award)))
    this.addCleanup(
      table.on('phase', phase => {
        if (phase !== 'result') for (const seat of this.seats) seat.showResult(null)
      }),
    )
    this.show()
  }

  /** A line or an emotion, beside whoever has sent it. */
  say(message: RoomChatMessage) {
    for (const seat of this.seats) if (seat.player?.nickName === message[0]) seat.chat.showChat(message)
  }

  setAway(isAway: boolean) {
    this.seats[0]!.setAway(isAway)
  }

  private seatOf(id: number) {
    return this.seats[this.table.state.seats.findIndex(player => player?.id === id)]
  }

  private show() {
    const { seats } = this.table.state
    if (seats === this.shown) return
    for (const [i, seat] of this.seats.entries()) {
      const [player, before] = [seats[i] ?? null, this.shown[i] ?? null]
      if (player === before) continue
      if (player && player.id === before?.id) seat.updateChip(player.balance)
      else seat.seat(player)
    }
    this.shown = seats
  }
}
