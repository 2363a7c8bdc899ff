/*
 * Throws coins up from a node and lets them fall and fade, with a glow behind them. The place is
 * converted from the node to the first layer of the stage, so the burst does not hang on the node
 * itself.
 */
import { NoteDepth } from '#core/config/layers'
import { quadOut } from '#engine/ease'
import { stack } from '#engine/layout'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'

const coins = 14
const seconds = 1.1
const gravity = 1500

/** Coins leap out of a reward that was just taken. */
export function coinBurst(from: Node) {
  const layer = stage.root.children[0]!
  const { x, y } = layer.fromWorld(from.toWorld())
  const light = picture('glow', { width: 340, height: 340, tint: '#ffc24a', additive: true }).node
  const flying = Array.from({ length: coins }, (_, i) => {
    const size = 30 + (i % 3) * 9
    return picture('coin', { width: size, height: size }).node
  })
  const burst = stack({ x, y, z: NoteDepth.POPUP_SYSTEM }, [light, ...flying])
  layer.add(burst)
  tween(light).to({ scale: 1.5, opacity: 0 }, 0.5, quadOut)
  flying.forEach((coin, i) => {
    // Sideways speed, spread evenly from about -288 for the first coin to 288 for the last.
    const aside = ((i + 0.5) / coins - 0.5) * 620
    // Even coins start upwards at 420 and odd ones at 588, so neighbours separate.
    const up = 420 + ((i * 7) % coins) * 24
    tween(coin).run(seconds, share => {
      const time = share * seconds
      coin.x = aside * time
      coin.y = up * time - (gravity / 2) * time ** 2
      coin.angle = aside * time * 0.8
      // Full until three quarters of the time have passed, then down to 0 at the end.
      coin.opacity = 255 * Math.min((1 - share) * 4, 1)
    })
  })
  tween(burst)
    .wait(seconds)
    .call(() => burst.destroy())
}
