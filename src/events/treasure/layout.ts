/*
 * Builds the whole screen once and returns its root node together with the parts that the caller
 * has to drive. The parts know little of each other: the road gets the scenery to scroll it and
 * the item pool to show what was found, and the bar gets `leave`.
 */
import { stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { TreasureBoss } from './fight/TreasureBoss'
import { TreasureFightBossView } from './fight/TreasureFightBossView'
import { Scenery } from './road/Scenery'
import { TreasureBGLoop } from './road/TreasureBGLoop'
import { TreasureItemPool } from './road/TreasureItem'
import { TreasureProgress } from './road/TreasureProgress'
import { TreasureBar } from './TreasureBar'
import { BoostView } from './wheel/BoostView'
import { TreasureVQMMView } from './wheel/TreasureVQMMView'
import { TreasureChestView } from './windows/TreasureChestView'
import { TreasurePrizeView } from './windows/TreasurePrizeView'

/** The wheel stands near the right edge, where the thumb reaches it. */
const wheelRight = 34

/** The screen of the hunt: the road or the fight, the wheel in front of it, and the progress at the top. */
export function treasureLayout(leave: () => void) {
  const scenery = new Scenery()
  const items = new TreasureItemPool()
  const road = new TreasureBGLoop(scenery, items)
  const fight = new TreasureFightBossView()
  const bossDemo = new TreasureBoss({ active: false })
  const wheel = new TreasureVQMMView({ y: 17 })
  const boost = new BoostView({ y: -317 })
  // Wheel and boost share one parent pinned to the right, so they keep their distance from the
  // edge and from each other in any window width.
  const thumb = new Node({ width: 504, pin: { right: wheelRight }, children: [wheel, boost] })
  const progress = new TreasureProgress({ pin: { left: 322, top: 44 } })
  const prize = new TreasurePrizeView({ pin: { left: 340, top: 106 } })
  const chest = new TreasureChestView()
  const bar = new TreasureBar(leave)

  // Later entries lie in front. `scenery.front` is therefore listed apart from `scenery`, after
  // the road and the items, so that the grass covers them, and the chest window comes last.
  const node = stack({ pin: everywhere }, [
    shade({ colour: '#0b0e30', opacity: 255 }),
    scenery,
    road,
    bossDemo,
    fight,
    items,
    scenery.front,
    picture('fade', { height: 130, pin: { left: 0, right: 0, top: 0 }, angle: 180, tint: '#06082c', opacity: 190 }),
    progress,
    prize,
    thumb,
    bar,
    chest,
  ])
  return {
    node,
    scenery,
    items,
    road,
    fight,
    bossDemo,
    wheel,
    boost,
    progress,
    prize,
    chest,
    bar,
  }
}
