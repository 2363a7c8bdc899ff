import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { scrollView } from '#engine/widgets/scrollView'
import { type GameGroup, type LobbyGame, lobbyGames } from './catalogue'
import { GameTile, tileSize } from './GameTile'

const gap = 14

/** How many lines of tiles a height holds; a higher window shows more of the games at once. */
export const linesIn = (height: number) => Math.max(Math.floor((height + gap) / (tileSize.height + gap)), 1)

/** The games in lines that run off the right edge and scroll sideways. */
export class GameList extends Component {
  private readonly tiles = new Map<LobbyGame, GameTile>()
  private readonly content: Node
  private group: GameGroup | null = null

  constructor(private readonly featured: Node | null = null) {
    super()
    for (const game of lobbyGames) this.tiles.set(game, new GameTile(game))
    this.content = new Node({ anchor: [0, 1], children: [featured, ...this.tiles.values()] })
    const pin = { left: 316, right: 0, top: 192, bottom: 118 }
    const list = scrollView({ direction: 'horizontal', clip: false, content: this.content, pin })
    list.node.attach(this)
  }

  /** Only one group's games, or all. */
  show(group: GameGroup | null) {
    this.group = group
    this.place()
  }

  override onResize() {
    this.place()
  }

  protected override onLoad() {
    this.place()
  }

  private place() {
    const { content, featured, group } = this
    const lines = linesIn(this.node.height)
    const shown = [...this.tiles].filter(([game]) => group === null || game.group === group)
    for (const [game, tile] of this.tiles) tile.node.active = group === null || game.group === group
    if (featured) featured.active = group === null
    const left = featured?.active ? featured.width + gap : 0
    const step = { x: tileSize.width + gap, y: tileSize.height + gap }
    shown.forEach(([, tile], i) => {
      tile.node.x = left + Math.floor(i / lines) * step.x + tileSize.width / 2
      tile.node.y = -(i % lines) * step.y - tileSize.height / 2
    })
    if (featured) {
      featured.x = featured.width / 2
      featured.y = -featured.height / 2
    }
    content.resize(left + Math.ceil(shown.length / lines) * step.x - gap + 24, lines * step.y - gap)
  }
}
