/*
 * Draws one state of the table in one of two arrangements. While hands are arranged, the seats
 * stand at the sides of the player's own tray; in the phase 'laidDown' the seats that hold cards
 * move above columns in the middle, and the wide tray takes over. A push enters through show,
 * which stores the table, hands it to the sorting view and then draws. Between pushes, update
 * draws again when the clock reaches another step of the comparison, and redraw serves the changes
 * that the player makes himself.
 */
import { NameBoard } from '#core/kit/PopupWindow'
import { MethodHubOnName as On } from '#core/net/methods'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { picture } from '#engine/widgets/picture'
import { CardField } from '#games/kit/cards/CardField'
import { Notice } from '../../kit/Notice'
import { RoomSeat } from '../../kit/RoomSeat'
import { Tag } from '../../kit/Tag'
import { MB_RESULT_NAME_UI } from '../names'
import { stepAt, type Table, titleOf } from '../table'
import { handLook, instantWinner, seatLook } from './looks'
import { MB_SortCardView } from './MB_SortCardView'
import { comparedSeats, comparedSpots, markAt, sideSeats, topSeat } from './places'
import { tray } from './trayLayout'

const instantSeconds = 6

/** The table: the player arranges his cards here, then all hands are compared line by line. */
export class MB_InfoView extends Component {
  readonly sorting = new MB_SortCardView()
  readonly seats = sideSeats.map(([x, y]) => new RoomSeat({ x, y, wonAt: { x: 142, y: -14 } }))
  private readonly marks = sideSeats.map(() => new Tag())
  private readonly board = new NameBoard('CHỜ VÁN MỚI', { y: 339 })
  private readonly field = new CardField()
  private readonly notice = new Notice({ y: -40 })
  private readonly tray = tray()
  private readonly wideTray = picture('maubinh-tray-wide', { y: -123, active: false })
  private table: Table | null = null
  private step = 0

  constructor() {
    super()
    stack({ pin: everywhere }, [
      this.tray.node,
      this.wideTray,
      this.board,
      ...this.seats,
      this.field,
      ...this.marks,
      this.sorting,
      this.notice,
    ]).attach(this)
  }

  /** `cause` is the push that has changed the table. It is null when the player has just joined or come back. */
  show(table: Table, cause: On | null) {
    this.table = table
    // The step is stored before drawing, so that update, which compares with it, does not draw the
    // same step a second time.
    this.step = table.comparison ? stepAt(table.comparison, now()) : 0
    const isDealt = cause === On.START_GAME
    // This must come before draw, which reads the spots, the sets and isDone from the sorting
    // view. With a null cause or a new deal that view takes its order from the table; after other
    // pushes it keeps what the player has laid.
    this.sorting.show(table, cause === null || isDealt, isDealt)
    this.draw(cause === null, isDealt)
    // Bound to the push of the result, so a player who comes back during the comparison does not
    // get the notice again.
    const winner = cause === On.SHOW_RESULT && table.comparison?.hasInstantWin && instantWinner(table)
    if (winner) this.notice.showAllNofity(MB_RESULT_NAME_UI[winner.special], instantSeconds)
  }

  /** The player has moved his cards. */
  redraw() {
    this.draw(false, false)
  }

  /** Each step of the comparison lasts some seconds. */
  protected override update() {
    const { comparison } = this.table ?? {}
    const step = comparison ? stepAt(comparison, now()) : 0
    if (step === this.step) return
    this.step = step
    this.redraw()
  }

  private draw(isAtOnce: boolean, isDealt: boolean) {
    const { step, table } = this
    if (!table) return
    const isCompared = table.phase === 'laidDown'
    const compared = isCompared ? comparedSeats(table) : []
    this.tray.node.active = !isCompared
    for (const [place, line] of this.tray.lines.entries()) line.active = this.sorting.isInSet(place)
    this.wideTray.node.active = isCompared
    this.board.title = titleOf(table, step)
    this.seats.forEach((seat, at) => {
      const player = table.seats[at] ?? null
      // The column is -1 for an empty place and for a player without cards; such a seat keeps its
      // side position and is hidden during the comparison. If places 0 and 2 have cards, their
      // columns are 0 and 1 of 2, and the seats stand at x -215.5 and 115.5.
      const column = player ? compared.indexOf(player) : -1
      const [x, y] = column < 0 ? sideSeats[at]! : topSeat(column, compared.length)
      Object.assign(seat.node, { x, y, active: column >= 0 || !isCompared })
      // The player can change his mind after the server has told everybody that he is ready.
      const isReady = at === 0 ? this.sorting.isDone : (player?.isReady ?? false)
      seat.show(seatLook(table, player && { ...player, isReady }, step))
      const mark = player && column >= 0 ? handLook(table, player, step).mark : null
      this.marks[at]!.show(mark && [mark.colour, mark.text])
      if (mark) [this.marks[at]!.node.x, this.marks[at]!.node.y] = markAt(column, compared.length, mark.line)
    })
    const spots = isCompared
      ? comparedSpots(compared, seat => handLook(table, seat, step))
      : this.sorting.spots(isDealt)
    this.field.show(spots, isAtOnce)
  }
}
