/*
 * Turns a list of results into marks on a road and six counts, on a board that can slide away.
 * draw feeds both from the same cut list, so the counts cover just the rounds in view. The handle
 * flips isOut, from which the board's place, the caption, the icon and the opacity follow. The
 * place is worked out at each use, so it fits the current height of the stage.
 */
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { type RoadMark, RoadView } from '../kit/RoadView'
import { markDot, RoadCounts, roadBoard } from '../kit/roadBoard'

const even: RoadMark = { colour: 'azure', letter: 'C' }
const odd: RoadMark = { colour: 'red', letter: 'L' }

/**
 * Number.isInteger also turns away NaN, which Number() makes of text that is no number.
 */
const isResult = (code: number) => Number.isInteger(code) && code >= 0 && code <= 4

/** Four small coins that show a result. */
const cluster = (blacks: number) =>
  new Node({
    width: 24,
    height: 24,
    children: [0, 1, 2, 3].map(i =>
      picture(i < blacks ? 'coin-black' : 'coin-white', {
        width: 12,
        height: 12,
        x: (i % 2) * 12 - 6,
        y: i < 2 ? 6 : -6,
      }),
    ),
  })

/** The results that are counted, with their signs. A result is the number of black coins. */
const counted: readonly (readonly [sign: () => Node, isWon: (blacks: number) => boolean])[] = [
  [() => markDot(even, 24), blacks => blacks % 2 === 0],
  [() => markDot(odd, 24), blacks => blacks % 2 === 1],
  ...[4, 0, 1, 3].map(blacks => [() => cluster(blacks), (result: number) => result === blacks] as const),
]

const sliding = 0.25

/** Shows past rounds and how often each gate has won. The player can slide it out at the bottom, and back. */
export class RoadBoard extends Component {
  private readonly road = new RoadView({ columns: 10, rows: 4, step: 32, y: 22 })
  private readonly counts = new RoadCounts(
    counted.map(([sign]) => sign()),
    { gap: 9 },
  )
  private readonly handle = iconButton({
    face: 'pill-30',
    icon: 'sign-down',
    iconSize: 20,
    width: 66,
    height: 30,
    caption: 'Ẩn cầu',
    press: () => this.slide(),
  })
  private readonly content = new Node({ children: [this.road, this.counts] })
  private readonly board = roadBoard([this.content, this.handle])
  /**
   * Read before the board first moves, as sliding overwrites y.
   */
  private readonly restY = this.board.y
  private isOut = false

  constructor() {
    super()
    this.handle.node.y = this.board.height / 2
    this.board.attach(this)
  }

  protected override onLoad() {
    const stay = () => {
      // A slide that is still running aims at the place for the old height and would pull the
      // board back there.
      stopTweens(this.board)
      this.board.y = this.place
    }
    this.listenTo(stage.resized, stay)
  }

  /** Outside only the handle is visible. */
  private get place() {
    // The middle of the handle lies on the board's upper edge, so this puts the handle's lower
    // edge on that of the stage. With heights of 30, 200 and 720 the board goes to -445 and the
    // handle to -345, which reaches down to -360.
    return this.isOut ? (this.handle.node.height - this.board.height - stage.height) / 2 : this.restY
  }

  private slide() {
    // Flipped first, since everything below reads it.
    this.isOut = !this.isOut
    this.handle.frame = this.isOut ? 'sign-up' : 'sign-down'
    this.handle.caption = this.isOut ? 'Hiện cầu' : 'Ẩn cầu'
    // A press during a slide drops the old movement, and the new one starts from where the board
    // is.
    stopTweens(this.board)
    tween(this.board).to({ y: this.place }, sliding, cubicOut)
    stopTweens(this.content)
    tween(this.content).to({ opacity: this.isOut ? 0 : 255 }, sliding)
  }

  /** The newest result comes first. */
  draw(codes: readonly number[]) {
    // The list is cut before bad codes are dropped, so a bad code leaves the road one mark shorter
    // and no older result moves up. Number() comes before the filter because isResult turns away
    // text such as "3".
    const shown = codes.slice(0, this.road.places).map(Number).filter(isResult)
    this.road.show(shown.map(blacks => (blacks % 2 ? odd : even)))
    // One result can raise two counts: 3 black coins count as odd and as three black. 2 black
    // coins count only as even.
    this.counts.show(counted.map(([, isWon]) => shown.filter(isWon).length))
  }
}
