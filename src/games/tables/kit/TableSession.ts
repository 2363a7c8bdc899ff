import { GameConnection } from '#core/kit/play/GameConnection'
import { usualPushes } from '#core/kit/play/usualPushes'
import { noAnswerText } from '#core/net/answer'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import { LiveTable } from './LiveTable'
import type { TableRules } from './rules'
import { type TableOwner, tablePushes } from './tablePushes'

/** A live table with its connection, but without pictures. It sits down at the table, also after a lost connection. */
export class TableSession<Result> extends Component {
  readonly table: LiveTable<Result>
  readonly connection: GameConnection
  private readonly pushes: Pushes = {}
  /**
   * What must happen at a certain time. It follows the clock: timers stand still on a hidden page, and the round would
   * be over before a player who comes back is told what he has won.
   */
  private due: { at: number; run: () => void }[] = []
  /** Call it when the player is at the table. */
  private seated = () => {}

  constructor(
    rules: TableRules<Result>,
    private readonly host: TableOwner,
  ) {
    super()
    this.connection = new GameConnection({
      hub: rules.hub,
      busy: true,
      saysGoodbye: true,
      pushes: this.pushes,
      last: [MethodHubOnName.PLAYER_LEAVE],
      onEntered: () => this.sitDown(),
      onShutOut: () => this.host.leave(noAnswerText),
      onClose: () => {
        this.table.connected(false)
        PopupController.hideBusy(this)
      },
    })
    this.table = new LiveTable(rules, this.connection)
    const later = (seconds: number, run: () => void) => void this.due.push({ at: now() + seconds * 1000, run })
    Object.assign(this.pushes, usualPushes(rules.gameId), tablePushes(this.table, host, later))
  }

  /** Adds handlers for messages that only this table's server sends, or sends in its own form. */
  read(own: Pushes) {
    Object.assign(this.pushes, own)
  }

  protected override onLoad() {
    this.node.attach(this.connection)
    this.every(1, () => this.table.showWaitingBets())
    // The table's state is an answer, too, if the one to "PlayNow" was lost.
    this.addCleanup(this.table.on('change', () => this.table.state.isConnected && this.seated()))
    this.connection.open()
  }

  protected override update() {
    const ready = this.due.filter(({ at }) => at <= now())
    if (ready.length === 0) return
    this.due = this.due.filter(one => !ready.includes(one))
    for (const { run } of ready) run()
  }

  protected override onDestroy() {
    PopupController.hideBusy(this)
    this.table.end()
  }

  private sitDown() {
    PopupController.showBusy(this)
    this.seated = this.connection.insist(
      hub => hub.playNow(),
      () => PopupController.hideBusy(this),
      () => this.host.leave(noAnswerText),
    )
  }
}
