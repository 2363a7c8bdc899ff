import { loadSheet } from '#assets/sheets'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { scrollView } from '#engine/widgets/scrollView'
import { type GameGroup, laterGames, lobbyGames } from './catalogue'
import { FeaturedGame } from './FeaturedGame'
import { GameTile } from './GameTile'
import { gap, placeTiles, tileSize } from './places'
import type { TileSign } from './Tile'

const margin = 24
/** The first games come first. */
const quiet = 3
/** Kept free for the banner. */
const bannerRoom = 292
/** Below the upper edge of the games. */
const bannerFoot = 476
/** The last of a tile that comes out beside the banner fades over this way. */
const fade = 60

/** The games in lines that run off the right edge and scroll sideways. */
export class GameList extends Component {
  private readonly featured = new FeaturedGame()
  private readonly tiles = lobbyGames.map(game => new GameTile(game))
  private readonly content = new Node({ anchor: [0, 1], children: [this.featured, ...this.tiles] })
  private readonly list = scrollView({
    direction: 'horizontal',
    clip: false,
    content: this.content,
    pin: { left: margin, right: 0, top: 192, bottom: 118 },
  })
  private group: GameGroup | 'all' = 'all'
  private readonly marked: Record<TileSign, ReadonlySet<string>> = { xJackpot: new Set(), event: new Set() }

  constructor() {
    super()
    this.list.node.attach(this)
    this.list.onScroll = () => this.hidePassed()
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

  /** Puts a sign on these games and no others. */
  mark(sign: TileSign, gameIds: ReadonlySet<string>) {
    this.marked[sign] = gameIds
    this.showMarks()
  }

  override onResize() {
    this.place()
  }

  protected override onLoad() {
    this.place()
    this.fetchLaterGames()
  }

  private fetchLaterGames() {
    this.after(quiet, () => this.addLaterGames().catch(() => this.fetchLaterGames()))
  }

  private async addLaterGames() {
    await this.whileAlive(loadSheet('mini'))
    for (const game of laterGames) {
      const tile = new GameTile(game)
      this.tiles.push(tile)
      this.content.add(tile)
    }
    this.showMarks()
    this.place()
  }

  private showMarks() {
    for (const tile of [this.featured, ...this.tiles]) {
      tile.mark('xJackpot', this.marked.xJackpot.has(tile.gameId))
      tile.mark('event', this.marked.event.has(tile.gameId))
    }
  }

  private tileOf(gameId: string) {
    return this.tiles.find(tile => tile.game.id === gameId)
  }

  private isShown(group: GameGroup) {
    return this.group === 'all' || this.group === group
  }

  private place() {
    const { content, featured, tiles } = this
    featured.node.active = this.isShown('mini')
    featured.node.x = bannerRoom + featured.node.width / 2
    featured.node.y = -featured.node.height / 2
    for (const tile of tiles) tile.node.active = this.isShown(tile.game.group)
    const shown = tiles.filter(tile => tile.node.active)
    const places = placeTiles(shown.length, {
      width: this.node.width - margin,
      height: this.node.height,
      upperLeft: bannerRoom + (featured.node.active ? featured.node.width + gap : 0),
    })
    shown.forEach((tile, i) => {
      const { x, y, scale } = places[i]!
      tile.scale = scale
      tile.node.x = x + (tileSize.width * scale) / 2
      tile.node.y = -y - (tileSize.height * scale) / 2
    })
    const right = Math.max(...places.map(({ x, scale }) => x + tileSize.width * scale))
    content.resize(right + margin, this.node.height)
    this.hidePassed()
  }

  /** What has gone below the banner does not come out at its other side. */
  private hidePassed() {
    for (const { node } of [this.featured, ...this.tiles]) {
      const isBeside = -node.y < bannerFoot
      const right = node.x + node.width / 2 - this.list.offset
      node.opacity = isBeside ? 255 * Math.max(0, Math.min((right - bannerRoom) / fade, 1)) : 255
    }
  }
}
