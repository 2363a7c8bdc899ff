import { type GameId, gameTitle } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import type { FrameName } from '#engine/frames'
import { Late } from '#engine/late'
import { type Child, Node } from '#engine/node'
import { type Picture, picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { progressBar } from '#engine/widgets/progressBar'
import { addLoadingSign, type LoadingSign } from '../launcher/LoadingSigns'

const loadingTint = '#6d7299'

/** The marks of a tile: a jackpot that is multiplied today, or an event. */
export type TileSign = 'xJackpot' | 'event'

/** A trophy at the lower right corner of a tile. */
export const eventSign = (place: { x: number; y: number }) => {
  const ground = { width: 40, height: 40 }
  const trophy = { width: 27, height: 27 }
  return new Node({ ...place, ...ground, children: [picture('pill-50', ground), picture('icon-trophy', trophy)] })
}
export const cornerOf = ({ width, height }: { width: number; height: number }) => ({
  x: width / 2 - 7,
  y: 7 - height / 2,
})

/** A game's picture in the lobby. A press opens the game. While the game is loading, the tile shows the progress. */
export class Tile extends Pressable implements LoadingSign {
  private readonly face: Picture
  // The lobby has many tiles, so what most of them never show is made when it is first shown.
  private readonly progress = new Late(() => {
    const bar = progressBar({ width: this.barWidth })
    this.node.add(bar)
    return bar
  })
  private restScale = 1
  protected signs: Partial<Record<TileSign, Late<Node>>> = {}

  constructor(
    readonly gameId: GameId,
    frame: FrameName,
    size: { width: number; height: number },
    children: readonly Child[],
  ) {
    super()
    this.face = picture(frame, size)
    new Node({ ...size, children: [this.face, ...children] }).attach(this)
    this.onPress = () => LobbyController.joinGame(gameId)
    this.listen(gameTitle(gameId))
    this.addCleanup(addLoadingSign(gameId, this))
  }

  protected showFace(frame: FrameName, size: { width: number; height: number }) {
    this.face.frame = frame
    this.face.node.resize(size.width, size.height)
    this.node.resize(size.width, size.height)
    if (this.progress.created) this.progress.created.node.width = this.barWidth
  }

  private get barWidth() {
    return this.node.width - 36
  }

  /** The tile's own size. A press makes it a little smaller for a moment. */
  set scale(scale: number) {
    this.restScale = scale
    this.node.scale = scale
  }

  mark(sign: TileSign, on: boolean) {
    const late = this.signs[sign]
    if (!late || !(on || late.created)) return
    if (!late.created) this.node.add(late.value)
    late.value.active = on
  }

  effectLoading(percent: number | null) {
    this.face.tint = percent === null ? '#ffffff' : loadingTint
    if (percent !== null) this.progress.value.progress = percent / 100
    if (this.progress.created) this.progress.created.node.active = percent !== null
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = this.restScale * (pressed ? 0.97 : 1)
  }
}
