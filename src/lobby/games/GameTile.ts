import { LabelIncrement } from '#core/balance/LabelIncrement'
import { Config } from '#core/config'
import { GameId } from '#core/config/games'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { LobbyGame, TileTag } from './catalogue'
import { Md5Pools } from './Md5Pools'
import { tileSize } from './places'
import { eventSign, Tile } from './Tile'

const boardSize = { width: 152, height: 36 }

const tag = ({ text, kind }: TileTag, props: { x: number; y: number; active?: boolean }) => {
  const name = label({ text, style: 'tag' })
  const size = { width: name.node.width + 20, height: 30 }
  return new Node({ ...props, ...size, children: [picture(`tag-${kind}`, size), name] })
}

/** A game among the others, with its jackpot and a tag where it has one. */
export class GameTile extends Tile {
  private readonly name: string
  private readonly board: Node
  private readonly fund: LabelIncrement

  constructor(readonly game: LobbyGame) {
    const top = tileSize.height / 2
    const figures = numberLabel({ size: 23, maxWidth: 128 })
    const board = new Node({
      ...boardSize,
      y: top - 10,
      active: false,
      children: [picture('plate-jackpot', boardSize), figures],
    })
    const pin = tag({ text: 'HŨ X', kind: 'violet' }, { x: -50, y: top - 48, active: false })
    const event = eventSign({ x: tileSize.width / 2 - 32, y: top - 52 })
    const own = game.tag && tag(game.tag, { x: tileSize.width / 2 - 34, y: top - 6 })
    const pools = game.id === GameId.TAI_XIU_MD5 && new Md5Pools({ y: top - 10 })
    super(game.id, game.tile, tileSize, [board, pools, pin, event, own])
    this.name = game.name ?? Config.getGameName(game.id)
    this.caption = this.name
    this.board = board
    this.signs = { xJackpot: pin, event }
    this.fund = board.attach(new LabelIncrement(figures))
  }

  showJackpot(fund: number) {
    if (this.board.active) this.fund.tweenValueto(fund, 0.3)
    else this.fund.setValue(fund)
    this.board.active = true
    this.caption = `${this.name}: Hũ ${Tool.formatNumber(fund)}`
  }
}
