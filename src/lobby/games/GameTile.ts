/*
 * Builds a lobby tile that adds a jackpot plate, an optional tag and late-made signs to Tile, and
 * switches it between the usual and a large look. A size given to large changes the frame, then
 * place() moves plate, tag and signs according to one record, places. showJackpot() also runs
 * place() when the plate first appears, because the name on a large face moves up to make room for
 * it.
 */
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { GameId, gameTitle } from '#core/config/games'
import { Tool } from '#core/tool'
import { hasFrame } from '#engine/frames'
import { Late } from '#engine/late'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { LobbyGame, TileTag } from './catalogue'
import { largeTile } from './largeTile'
import { Md5Pools } from './Md5Pools'
import { type Size, tileSize } from './places'
import { cornerOf, eventSign, Tile } from './Tile'

const boardSize = { width: 152, height: 36 }
const top = tileSize.height / 2

/** Places of the jackpot and the marks. */
const usualPlaces = {
  board: { x: 0, y: top - 10, scale: 1 },
  xJackpot: { x: -50, y: top - 48 },
  event: cornerOf(tileSize),
  tag: { x: tileSize.width / 2 - 34, y: top - 6 },
}

const placesOn = (size: Size, board: typeof usualPlaces.board): typeof usualPlaces => ({
  board,
  xJackpot: { x: 58 - size.width / 2, y: size.height / 2 - 32 },
  event: cornerOf(size),
  tag: { x: size.width / 2 - 44, y: size.height / 2 - 6 },
})

/**
 * The label is made first because its measured width sets the plate: a text 40 wide gets a plate
 * of 60 by 30.
 */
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
  private places = usualPlaces
  private largeSize: Size | null = null
  private readonly largeFace = new Late(() => {
    const face = largeTile(this.name, `thing-${this.game.large!}`)
    this.node.add(face.node)
    return face
  })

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
    // Must follow super(), where Tile starts this field as an empty record. Each sign reads places
    // when it is made, so a late one still lands correctly after a change of size.
    this.signs = {
      xJackpot: new Late(() => Object.assign(tag({ text: 'HŨ X', kind: 'violet' }), this.places.xJackpot)),
      event: new Late(() => eventSign(this.places.event)),
    }
    this.place()
    this.fund = board.attach(new LabelIncrement(figures))
  }

  /** The size of the tile in a group with few games. Null for the usual tile. */
  set large(size: Size | null) {
    if (size === this.largeSize) return
    this.largeSize = size
    const { large, tile } = this.game
    if (size && large) {
      const tall = `tall-${large}`
      // A tile of 343 by 476 takes the tall frame if there is one. Without it, or at 343 by 231,
      // the wide frame is used.
      this.showFace(size.height > size.width && hasFrame(tall) ? tall : `wide-${large}`, size)
    } else this.showFace(tile, tileSize)
    this.place()
  }

  private place() {
    const { board, largeSize, largeFace, signs, tag } = this
    if (largeFace.created) largeFace.created.node.active = largeSize !== null
    // Reading value makes the large face on first use, so the usual size avoids it. The face
    // decides where the jackpot goes: at 343 by 476 that is y = -238 + 66 = -172, with scale 1.2.
    this.places = largeSize ? placesOn(largeSize, largeFace.value.arrange(largeSize, board.active)) : usualPlaces
    Object.assign(board, this.places.board)
    if (tag) Object.assign(tag, this.places.tag)
    // Signs not made yet are skipped, since touching their value here would create them.
    for (const sign of ['xJackpot', 'event'] as const) {
      const node = signs[sign]?.created
      if (node) Object.assign(node, this.places[sign])
    }
  }

  showJackpot(fund: number) {
    // The first sum is set directly, as no earlier one is on view to count from. This test must
    // come before the plate is switched on.
    if (this.board.active) this.fund.tweenValueto(fund, 0.3)
    else this.fund.setValue(fund)
    if (!this.board.active) {
      this.board.active = true
      this.place()
    }
    this.caption = `${this.name}: Hũ ${Tool.formatNumber(fund)}`
  }
}
