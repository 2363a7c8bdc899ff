import { Config } from '#core/config'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { progressBar } from '#engine/widgets/progressBar'
import { addLoadingSign, type LoadingSign } from '../launcher/LoadingSigns'

const size = { width: 232, height: 476 }

/** The large tile of the dice game. */
export class FeaturedGame extends Pressable implements LoadingSign {
  private readonly progress = progressBar({ width: size.width - 36, y: -206, active: false })

  constructor() {
    super()
    new Node({ ...size, children: [picture('tile-featured', size), this.progress] }).attach(this)
    this.onPress = () => LobbyController.joinGame(GameId.TAI_XIU)
    this.listen(Config.getGameName(GameId.TAI_XIU))
  }

  effectLoading(percent: number | null) {
    this.progress.node.active = percent !== null
    if (percent !== null) this.progress.progress = percent / 100
  }

  protected override onLoad() {
    this.until(addLoadingSign(GameId.TAI_XIU, this))
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.97 : 1
  }
}
