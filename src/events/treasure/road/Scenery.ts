import { Component } from '#engine/component'
import { everywhere, Node, type NodeProps } from '#engine/node'
import { type Picture, picture } from '#engine/widgets/picture'

/** The length of one step, from one mushroom to the next. */
export const tileLength = 125

/** The sky is drawn for the largest window, at half its size. */
const sky = { width: 1704, height: 1000 }
const woods = { width: 1055, height: 493, y: -253.5 }
/** So that no line can be seen between the woods and the soil. */
const overlap = 2
const front = { width: 1055, height: 90 }
/** The grass in front moves faster than the road, because it is nearer. */
const frontSpeed = 1.3
const lanternSpeed = 0.06

const lanterns = [
  [-463, 179, 30],
  [-59, 217, 34],
  [47, 125, 22],
  [-523, 71, 18],
  [-139, 63, 16],
  [-399, 253, 16],
  [-169, 247, 13],
  [260, 290, 14],
  [620, 210, 20],
] as const

/** Pictures in a row that repeats without end. */
class Strip extends Component {
  private readonly pieces: Picture[] = []

  constructor(
    private readonly frame: 'treasure-woods' | 'treasure-front',
    private readonly size: { width: number; height: number },
    place: NodeProps,
  ) {
    super()
    new Node(place).attach(this)
  }

  show(offset: number, width: number) {
    const { width: length, height } = this.size
    const first = Math.floor((offset - width / 2) / length)
    const count = Math.ceil(width / length) + 1
    while (this.pieces.length < count) {
      // A little wider than its place, so that no gap can be seen between two pictures.
      const piece = picture(this.frame, { width: length + 1, height })
      this.pieces.push(piece)
      this.node.add(piece)
    }
    this.pieces.forEach((piece, i) => {
      piece.node.x = (first + i + 0.5) * length - offset
    })
  }
}

/** The background of the hunt: a sky at night, a forest, and the grass in front. */
export class Scenery extends Component {
  private readonly sky = picture('treasure-sky', sky)
  /** In high windows more ground is visible than the picture of the woods has. */
  private readonly soil = picture('white', { tint: '#08304e', pin: { left: 0, right: 0, bottom: 0 } })
  private readonly woods = new Strip('treasure-woods', woods, { y: woods.y })
  /** Lies in front of everything on the road. */
  readonly front = new Strip('treasure-front', front, { pin: { bottom: front.height / 2 } })
  private readonly lanterns = lanterns.map(([x, y, size]) => ({
    x,
    y,
    node: picture('treasure-lantern', { x, y, width: size, height: (size * 34) / 30 }).node,
  }))
  private time = 0
  private passed = 0

  constructor() {
    super()
    const children = [this.sky, ...this.lanterns.map(({ node }) => node), this.soil, this.woods]
    new Node({ pin: everywhere, children }).attach(this)
  }

  /** `offset` is in units of the road. */
  scrollTo(offset: number) {
    this.passed = offset
    const { width } = this.node
    this.woods.show(offset, width)
    this.front.show(offset * frontSpeed, width)
  }

  override onResize(width: number, height: number) {
    const cover = Math.max(width / sky.width, height / sky.height, 1)
    this.sky.node.scale = cover
    const missing = height / 2 + woods.y - woods.height / 2
    this.soil.node.height = Math.max(missing + overlap, 0)
    this.scrollTo(this.passed)
  }

  /** Moves the lanterns and changes their light. */
  protected override update(seconds: number) {
    this.time += seconds
    const span = this.node.width + 120
    this.lanterns.forEach(({ x, y, node }, i) => {
      const way = x + span / 2 - this.passed * lanternSpeed - this.time * 3
      node.x = (((way % span) + span) % span) - span / 2
      node.y = y + 8 * Math.sin(this.time * 0.7 + i)
    })
  }
}
