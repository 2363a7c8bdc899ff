import { loadSheet } from '#assets/sheets'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { scrollView } from '#engine/widgets/scrollView'
import { floatingSpace, hasDockSpace } from '../bars/dockSpace'
import { type GameGroup, laterGames, lobbyGames } from './catalogue'
import { FeaturedGame } from './FeaturedGame'
import { GameTile } from './GameTile'
import { fewGames, gap, placeLargeTiles, placeTiles } from './places'
import type { TileSign } from './Tile'

const margin = 24
/** When another tab is chosen, the tiles appear one after another and move up a little. */
const arrival = { way: 24, seconds: 0.22, apart: 0.03 }
/** Seconds to wait, so that the pictures of the first games are loaded first. */
const quiet = 3
/** Space for the banner at the left. */
const bannerSpace = 292
/** Distance from the upper edge of the games to the lower edge of the banner. */
const bannerFoot = 476
/** In a list of this height, the lines of large tiles are so high that the floating button would cover a name. */
const highList = 900
/** A tile that is scrolled behind the banner becomes transparent over this distance. */
const fade = 60

/** The tiles of the games. They reach beyond the right edge and scroll sideways. */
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
  /** Called when the tiles have been placed. */
  onPlaced: (areLarge: boolean) => void = () => {}
  private group: GameGroup | 'all' = 'all'
  private hasLargePictures = false
  private readonly marked: Record<TileSign, ReadonlySet<string>> = { xJackpot: new Set(), event: new Set() }

  constructor() {
    super()
    this.list.node.attach(this)
    this.list.onScroll = () => this.hidePassed()
  }

  /** Shows the games of one group, or all. */
  show(group: GameGroup | 'all') {
    this.group = group
    this.place()
    this.list.scrollToStart()
    this.arrive()
    if (this.isFew) void this.fetchLargeTiles()
  }

  /**
   * Loads the pictures of the large tiles. Only players with tabs need them. Until they are loaded, the usual tiles are
   * shown.
   */
  async fetchLargeTiles() {
    if (this.hasLargePictures) return
    const isThere = loadSheet('largetiles').then(() => true)
    this.hasLargePictures = await this.whileAlive(isThere.catch(() => false))
    if (this.hasLargePictures && this.isFew) this.show(this.group)
  }

  showJackpot(gameId: string, fund: number) {
    this.tileOf(gameId)?.showJackpot(fund)
  }

  /** Marks these games and removes the mark from all others. */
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

  private get shown() {
    return this.tiles.filter(({ game }) => this.isShown(game.group))
  }

  /**
   * A group with few games has large tiles. The mini games do not, because their group contains the large tile of the
   * dice game.
   */
  private get isFew() {
    return this.group !== 'all' && this.group !== 'mini' && this.shown.length <= fewGames
  }

  private isShown(group: GameGroup) {
    return this.group === 'all' || this.group === group
  }

  private place() {
    const { content, featured, tiles } = this
    featured.node.active = this.isShown('mini')
    featured.node.x = bannerSpace + featured.node.width / 2
    featured.node.y = -featured.node.height / 2
    const { shown } = this
    for (const tile of tiles) tile.node.active = shown.includes(tile)
    // So that the floating button never covers a tile for good.
    const spare = hasDockSpace(this.node.width + margin) ? 0 : floatingSpace
    const area = {
      width: this.node.width - margin,
      height: this.node.height,
      upperLeft: bannerSpace + (featured.node.active ? featured.node.width + gap : 0),
    }
    const largeArea = { ...area, width: area.width - (area.height > highList ? spare : 0) }
    const large = this.isFew && this.hasLargePictures ? placeLargeTiles(shown.length, largeArea) : null
    const places = large ?? placeTiles(shown.length, area)
    shown.forEach((tile, i) => {
      const { x, y, scale } = places[i]!
      const { node } = tile
      stopTweens(node)
      tile.large = large && large[i]!
      tile.scale = scale
      node.x = x + (node.width * node.scale) / 2
      node.y = -y - (node.height * node.scale) / 2
    })
    const right = Math.max(...shown.map(({ node }) => node.x + (node.width * node.scale) / 2))
    content.resize(right + margin + (right > area.width ? spare : 0), this.node.height)
    this.hidePassed()
    this.onPlaced(large !== null)
  }

  private arrive() {
    for (const [i, { node }] of this.shown.entries()) {
      const { y } = node
      node.y = y - arrival.way
      node.opacity = 0
      tween(node)
        .wait(i * arrival.apart)
        .to({ y, opacity: 255 }, arrival.seconds, cubicOut)
    }
  }

  /** Tiles that are scrolled behind the banner must not be seen at its left side. */
  private hidePassed() {
    for (const { node } of [this.featured, ...this.tiles]) {
      const isBeside = -node.y < bannerFoot
      const right = node.x + node.width / 2 - this.list.offset
      node.opacity = isBeside ? 255 * Math.max(0, Math.min((right - bannerSpace) / fade, 1)) : 255
    }
  }
}
