/*
 * Shows a strip of marks for the past throws and, below it, the dice and sum of the newest one.
 * `draw` turns the server's strings into dice, keeps them in `throws` and refreshes both parts
 * from the same list. The button only calls the function that the owner has passed in.
 */
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { type RoadMark, RoadView } from '../kit/RoadView'
import { type Dice, sumOfDice } from './gates'
import { diceFrom, markOf, sideOf } from './rules'

/**
 * The keys are tied to what `markOf` can return, so a new kind of mark does not compile until it
 * has a colour and a letter here.
 */
const marks: Readonly<Record<ReturnType<typeof markOf>, RoadMark>> = {
  T: { colour: 'red', letter: 'T' },
  X: { colour: 'azure', letter: 'X' },
  B: { colour: 'gold', letter: 'B' },
}

/** Shows the results of the last throws, the newest first, and the dice of the newest one. */
export class RoadBoard extends Component {
  /** All past throws that the server has sent. */
  throws: readonly Dice[] = []
  private readonly road = new RoadView({ columns: 12, rows: 1, step: 32, y: 26 })
  /**
   * The dice stay hidden until the first history arrives, because `die-1` is only a placeholder.
   */
  private readonly dice = [0, 1, 2].map(() => picture('die-1', { width: 40, height: 40, active: false }))
  private readonly last = text('', 'strong', { size: 24, colour: colour.gold300 })

  constructor(openGraph: () => void) {
    super()
    const graph = iconButton({ icon: 'icon-bar-chart', iconSize: 40, width: 72, caption: 'Soi cầu', x: 160, y: -24 })
    graph.onPress = openGraph
    new Node({
      x: 486,
      y: -331,
      width: 400,
      height: 108,
      children: [
        picture('well', { pin: everywhere }),
        this.road,
        row({ gap: 8, x: -50, y: -24 }, [...this.dice, this.last]),
        graph,
      ],
    }).attach(this)
  }

  draw(history: readonly string[]) {
    const [newest] = history
    // An empty history leaves the former drawing and the former `throws` in place.
    if (!newest) return
    this.throws = history.map(diceFrom)
    this.road.show(this.throws.map(dice => marks[markOf(dice)]))
    const faces = diceFrom(newest)
    for (const [i, die] of this.dice.entries()) {
      die.frame = numberedFrame('die', faces[i]!)
      die.node.active = true
    }
    // The faces 2, 5 and 6 give "13 / " and the name of the side.
    this.last.text = `${sumOfDice(faces)} / ${sideOf(faces)}`
  }
}
