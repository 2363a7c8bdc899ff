/*
 * Scatters coins in a ring around one node and then sends them one after another to another node,
 * which swells as they land. Both places are converted to the first layer once at the start, so
 * the coins do not follow a node that moves later.
 */
import { NoteDepth } from '#core/config/layers'
import { cubicOut, quadIn } from '#engine/ease'
import { stack } from '#engine/layout'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'

const coins = 14
const apart = 0.03
const [leap, flight] = [0.32, 0.42]
/**
 * This is 1.16 seconds. The last coin lands after 0.32 + 13 * 0.03 + 0.42 = 1.13, so the cloud
 * outlives it.
 */
const whole = leap + flight + coins * apart

/** Coins jump out of a reward and fly to the balance, which grows for a moment when they arrive. */
export function coinFlight(from: Node, purse: Node) {
  const layer = stage.root.children[0]!
  const start = layer.fromWorld(from.toWorld())
  const end = layer.fromWorld(purse.toWorld())
  const cloud = stack({ z: NoteDepth.POPUP_SYSTEM }, [])
  layer.add(cloud)
  for (let i = 0; i < coins; i++) {
    const size = 34 + (i % 3) * 8
    const coin = picture('coin', { width: size, height: size, ...start }).node
    const angle = (i / coins) * Math.PI * 2
    const reach = 70 + (i % 4) * 34
    cloud.add(coin)
    tween(coin)
      .by({ x: Math.cos(angle) * reach, y: Math.sin(angle) * reach }, leap, cubicOut)
      .wait(i * apart)
      .to({ ...end, scale: 0.7 }, flight, quadIn)
      .call(() => coin.destroy())
  }
  tween(cloud)
    .wait(whole)
    .call(() => cloud.destroy())
  // The purse begins to grow after 0.74 seconds, just when the first coin lands.
  tween(purse)
    .wait(leap + flight)
    .to({ scale: 1.25 }, 0.12)
    .to({ scale: 1 }, coins * apart, cubicOut)
}
