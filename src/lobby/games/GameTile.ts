import { LabelIncrement } from '#core/balance/LabelIncrement'
import { GameId, gameTitle } from '#core/config/games'
import { Tool } from '#core/tool'
import { Late } from '#engine/late'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { LobbyGame, TileTag } from './catalogue'
import { Md5Pools } from './Md5Pools'
import { tileSize, wideSize } from './places'
import { eventSign, Tile } from './Tile'

const boardSize = { width: 152, height: 36 }
const top = tileSize.height / 2

/** Places of the jackpot and the marks on the usual tile and on the wide one. */
const places = {
  usual: {
    board: { x: 0, y: top - 10 },
    xJackpot: { x: -50, y: top - 48 },
    event: { x: tileSize.width / 2 - 32, y: top - 52 },
    tag: { x: tileSize.width / 2 - 34, y: top - 6 },
  },
  wide: {
    board: { x: 76, y: -50 },
    xJackpot: { x: -116, y: top - 30 },
    event: { x: wideSize.width / 2 - 34, y: 38 - top },
    tag: { x: wideSize.width / 2 - 44, y: top - 6 },
  },
}

const tag = ({ text, kind }: TileTag) => {
  const name = label({ text, style: 'tag' })
  const size = { width: name.node.width + 20, height: 30 }
  return new Node({ ...size, children: [picture(`tag-${kind}`, size), name] })
}

/** The tile of a game, with its jackpot and sometimes a tag. */
export class GameTile extends Tile {
  private readonly name: string
  private readonly board: Node
  private readonly tag: Node | null
  private readonly fund: LabelIncrement
  private places = places.usual

  constructor(readonly game: LobbyGame) {
    const figures = numberLabel({ size: 23, maxWidth: 128 })
    const board = new Node({
      ...boardSize,
      active: false,
      children: [picture('plate-jackpot', boardSize), figures],
    })
    const own = game.tag ? tag(game.tag) : null
    const pools = game.id === GameId.TAI_XIU_MD5 && new Md5Pools({ y: top - 10 })
    super(game.id, game.tile, tileSize, [board, pools, own])
    this.name = gameTitle(game.id)
    this.caption = this.name
    this.board = board
    this.tag = own
    this.signs = {
      xJackpot: new Late(() => Object.assign(tag({ text: 'HŨ X', kind: 'violet' }), this.places.xJackpot)),
      event: new Late(() => eventSign(this.places.event)),
    }
    this.wide = false
    this.fund = board.attach(new LabelIncrement(figures))
  }

  /** True shows the wide tile, which groups with few games use. */
  set wide(wide: boolean) {
    const { board, game, signs, tag } = this
    this.places = places[wide ? 'wide' : 'usual']
    if (wide && game.wide) this.showFace(game.wide, wideSize)
    else this.showFace(game.tile, tileSize)
    Object.assign(board, this.places.board)
    if (tag) Object.assign(tag, this.places.tag)
    for (const sign of ['xJackpot', 'event'] as const) {
      const node = signs[sign]?.created
      if (node) Object.assign(node, this.places[sign])
    }
  }

  showJackpot(fund: number) {
    if (this.board.active) this.fund.tweenValueto(fund, 0.3)
    else this.fund.setValue(fund)
    this.board.active = true
    this.caption = `${this.name}: Hũ ${Tool.formatNumber(fund)}`
  }
}
