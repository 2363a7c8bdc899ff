import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { scrollView } from '#engine/widgets/scrollView'
import { type GameGroup, lobbyGames } from './catalogue'
import { FeaturedGame } from './FeaturedGame'
import { GameTile, tileSize } from './GameTile'

const gap = 14

/** How many lines of tiles a height holds; a higher window shows more of the games at once. */
export const linesIn = (height: number) => Math.max(Math.floor((height + gap) / (tileSize.height + gap)), 1)

/** The games in lines that run off the right edge and scroll sideways. */
export class GameList extends Component {
  private readonly featured = new FeaturedGame()
  private readonly tiles = lobbyGames.map(game => new GameTile(game))
  private readonly content = new Node({ anchor: [0, 1], children: [this.featured, ...this.tiles] })
  private readonly list = scrollView({
    direction: 'horizontal',
    clip: false,
    content: this.content,
    pin: { left: 316, right: 0, top: 192, bottom: 118 },
  })
  private group: GameGroup | 'all' = 'all'

  constructor() {
    super()
    this.list.node.attach(this)
  }

  /** Only one kind of games, or all. */
  show(group: GameGroup | 'all') {
    this.group = group
    this.place()
    this.list.scrollToStart()
  }

  showJackpot(gameId: string, fund: number) {
    this.tileOf(gameId)?.showJackpot(fund)
  }

  /** Marks these games and no others. */
  pinXJackpots(gameIds: ReadonlySet<string>) {
    for (const tile of this.tiles) tile.hasXJackpot = gameIds.has(tile.game.id)
  }

  override onResize() {
    this.place()
  }

  protected override onLoad() {
    this.place()
  }

  private tileOf(gameId: string) {
    return this.tiles.find(tile => tile.game.id === gameId)
  }

  private isShown(group: GameGroup) {
    return this.group === 'all' || this.group === group
  }

  private place() {
    const { content, featured, tiles } = this
    const lines = linesIn(this.node.height)
    const step = { x: tileSize.width + gap, y: tileSize.height + gap }
    featured.node.active = this.isShown('mini')
    featured.node.x = featured.node.width / 2
    featured.node.y = -featured.node.height / 2
    const left = featured.node.active ? featured.node.width + gap : 0
    for (const tile of tiles) tile.node.active = this.isShown(tile.game.group)
    const shown = tiles.filter(tile => tile.node.active)
    shown.forEach(({ node }, i) => {
      node.x = left + Math.floor(i / lines) * step.x + tileSize.width / 2
      node.y = -(i % lines) * step.y - tileSize.height / 2
    })
    content.resize(left + Math.ceil(shown.length / lines) * step.x - gap + 24, lines * step.y - gap)
  }
}
