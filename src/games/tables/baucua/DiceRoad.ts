import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { picture } from '#engine/widgets/picture'
import { RoadCounts, roadBoard } from '../kit/roadBoard'
import { BauCuaBetSide } from './rules'

export interface DiceRecord {
  FirstDice: number | string
  SecondDice: number | string
  ThirdDice: number | string
}

const BauCuaSoiCauCommand = portalList<DiceRecord>('api/BauCua/GetSoiCau', { label: SubdomainName.BAUCUA })

const facesOf = ({ FirstDice, SecondDice, ThirdDice }: DiceRecord) => [FirstDice, SecondDice, ThirdDice].map(Number)

const sides = Object.values(BauCuaBetSide)

/** Counts how often each face came up, in the order of the faces. Values that are no face are ignored. */
function faceCounts(records: readonly DiceRecord[]) {
  const faces = records.flatMap(facesOf)
  return sides.map(side => faces.filter(face => face === side).length)
}

const columns = 10
const step = 32

/** Shows past throws, each as a column of three dice, and how often each animal came up. */
export class DiceRoad extends Component {
  private readonly cells = Array.from({ length: columns }, (_, column) =>
    [0, 1, 2].map(i =>
      picture('baucua-die-1', {
        width: 28,
        height: 29,
        x: (column + 0.5 - columns / 2) * step,
        y: 60 - i * 34,
        active: false,
      }),
    ),
  )
  private isDrawn = false
  private readonly counts = new RoadCounts(
    sides.map(side => picture(numberedFrame('baucua-animal', side), { width: 24, height: 24 })),
    { gap: 5 },
  )

  constructor() {
    super()
    roadBoard([...this.cells.flat(), this.counts]).attach(this)
  }

  protected override onLoad() {
    void this.fetch()
  }

  private async fetch() {
    const answer = await this.whileAlive(BauCuaSoiCauCommand.execute())
    // The hub sends the same list after every round, and that one is newer.
    if (answer.ok && Array.isArray(answer.data) && !this.isDrawn) this.draw(answer.data)
  }

  /** Newest first. */
  draw(records: readonly DiceRecord[]) {
    this.isDrawn = true
    for (const [column, dice] of this.cells.entries()) {
      const record = records[column]
      const faces = record ? facesOf(record) : []
      for (const [i, die] of dice.entries()) {
        die.node.active = sides.includes(faces[i] as BauCuaBetSide)
        if (die.node.active) die.frame = numberedFrame('baucua-die', faces[i]!)
        // The newest throw is brighter than the others.
        die.node.opacity = column === 0 ? 255 : 170
      }
    }
    this.counts.show(faceCounts(records))
  }
}
