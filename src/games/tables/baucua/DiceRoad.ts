import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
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
const height = 100

/** The three dice of a throw, one below the other. */
function column(at: number) {
  const dice = [0, 1, 2].map(i => picture('baucua-die-1', { width: 28, height: 29, y: 34 - i * 34 }))
  // The newest throw is brighter than the others.
  const node = new Node({ opacity: at === 0 ? 255 : 170, children: dice })
  return { node, dice }
}

/**
 * Shows past throws, each as a column of three dice, and how often each animal came up. The newest is at the left, and
 * the player can scroll to older ones.
 */
export class DiceRoad extends Component {
  private readonly throws: ReturnType<typeof column>[] = []
  private readonly content = new Node({ height })
  private readonly view = scrollView({
    y: 26,
    width: columns * step,
    height,
    direction: 'horizontal',
    content: this.content,
  })
  private isDrawn = false
  private readonly counts = new RoadCounts(
    sides.map(side => picture(numberedFrame('baucua-animal', side), { width: 24, height: 24 })),
    { gap: 5 },
  )

  constructor() {
    super()
    roadBoard([this.view, this.counts]).attach(this)
  }

  protected override onLoad() {
    void this.fetch()
  }

  private async fetch() {
    const answer = await this.whileAlive(BauCuaSoiCauCommand.execute())
    // The hub sends the same list after every round, and that one is newer.
    if (answer.ok && !this.isDrawn) this.draw(answer.data)
  }

  /** Newest first. */
  draw(records: readonly DiceRecord[]) {
    this.isDrawn = true
    while (this.throws.length < records.length) {
      const next = column(this.throws.length)
      this.throws.push(next)
      this.content.add(next.node)
    }
    const width = Math.max(records.length, columns) * step
    this.content.resize(width, height)
    for (const [at, { node, dice }] of this.throws.entries()) {
      node.x = (at + 0.5) * step - width / 2
      const record = records[at]
      const faces = record ? facesOf(record) : []
      for (const [i, die] of dice.entries()) {
        die.node.active = sides.includes(faces[i] as BauCuaBetSide)
        if (die.node.active) die.frame = numberedFrame('baucua-die', faces[i]!)
      }
    }
    this.view.scrollToStart()
    this.counts.show(faceCounts(records))
  }
}
