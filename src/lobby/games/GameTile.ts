import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { progressBar } from '#engine/widgets/progressBar'
import { shade } from '#engine/widgets/shade'
import { addLoadingSign, type LoadingSign } from '../launcher/LoadingSigns'
import type { LobbyGame } from './catalogue'

export const tileSize = { width: 178, height: 231 }

const tagLook = { red: 'tag-red', jade: 'tag-jade', violet: 'tag-violet' } as const

/** A game in the lobby: a press opens it. */
export class GameTile extends Pressable implements LoadingSign {
  private readonly jackpot = numberLabel({ size: 23, maxWidth: 128 })
  private readonly jackpotBoard: Node
  private readonly progress = progressBar({ width: tileSize.width - 36, y: -70 })
  private readonly loading: Node

  constructor(readonly game: LobbyGame) {
    super()
    const { width, height } = tileSize
    this.jackpotBoard = new Node({
      width: width - 26,
      height: 36,
      y: height / 2 - 10,
      active: false,
      children: [picture('plate-jackpot', { width: width - 26, height: 36 }), this.jackpot],
    })
    this.loading = new Node({
      width,
      height,
      active: false,
      children: [shade({ open: true, opacity: 115 }), this.progress],
    })
    new Node({
      width,
      height,
      children: [picture(game.tile), this.jackpotBoard, this.loading, this.tag],
    }).attach(this)
    this.onPress = () => LobbyController.joinGame(game.id)
    this.listen(Config.getGameName(game.id))
  }

  set jackpotValue(value: number | null) {
    this.jackpotBoard.active = value !== null
    if (value !== null) this.jackpot.text = Tool.formatNumber(value)
  }

  effectLoading(percent: number | null) {
    this.loading.active = percent !== null
    if (percent !== null) this.progress.progress = percent / 100
  }

  protected override onLoad() {
    this.until(addLoadingSign(this.game.id, this))
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.96 : 1
  }

  private get tag() {
    const { tag } = this.game
    if (!tag) return null
    const name = label({ text: tag.text, style: 'tag' })
    const size = { width: name.node.width + 20, height: 30 }
    const at = { x: tileSize.width / 2 - 34, y: tileSize.height / 2 - 6 }
    return new Node({ ...size, ...at, children: [picture(tagLook[tag.kind], size), name] })
  }
}
