import { column, row, stack } from '#engine/layout'
import { Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { shade } from '#engine/widgets/shade'
import { TreasureBoss } from './fight/TreasureBoss'
import { TreasureFightBossView } from './fight/TreasureFightBossView'
import { Scenery } from './road/Scenery'
import { TreasureBGLoop } from './road/TreasureBGLoop'
import { TreasureItemPool } from './road/TreasureItem'
import { TreasureProgress } from './road/TreasureProgress'
import { BoostView } from './wheel/BoostView'
import { TreasureVQMMView } from './wheel/TreasureVQMMView'
import { TreasureChestView } from './windows/TreasureChestView'
import { TreasurePrizeView } from './windows/TreasurePrizeView'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
/** The wheel keeps to the right edge, for the thumb. */
const wheelRight = 34

/** The hunt's screen: the road or the fight, the wheel before it, and the player's way at the top. */
export function treasureLayout() {
  const scenery = new Scenery()
  const items = new TreasureItemPool()
  const road = new TreasureBGLoop(scenery, items)
  const fight = new TreasureFightBossView()
  const bossDemo = new TreasureBoss({ active: false })
  const wheel = new TreasureVQMMView({ y: 17 })
  const boost = new BoostView({ y: -317 })
  const thumb = new Node({ width: 504, pin: { right: wheelRight }, children: [wheel, boost] })
  const progress = new TreasureProgress({ pin: { left: 322, top: 44 } })
  const prize = new TreasurePrizeView({ pin: { left: 340, top: 106 } })
  const chest = new TreasureChestView()

  const tool = (icon: 'sign-left' | 'icon-trophy' | 'icon-open-book' | 'icon-wrapped-gift', caption: string) =>
    iconButton({ face: 'icon-button', icon, caption })
  const back = tool('sign-left', 'Quay lại')
  const top = tool('icon-trophy', 'TOP kho báu')
  const help = tool('icon-open-book', 'Thể lệ')
  const daily = tool('icon-wrapped-gift', 'Cà rốt mỗi ngày')
  const waits = picture('badge', { width: 26, height: 26, x: 30, y: 30, active: false })
  daily.node.add(waits)
  // Its first text has every figure of a countdown, so that none is drawn while the wheel turns.
  const time = richText({ text: 'Còn 0123456789N:', size: 20, colour: '#c9ceff' })
  const title = column({ align: 'start', gap: 0, pin: { left: 112, top: 14 } }, [
    text('Kho Báu', 'title', { size: 38 }),
    time,
  ])
  const carrot = numberLabel({ size: 36, align: 'left', width: 110, maxWidth: 110 })
  const buy = iconButton({ face: 'round-plus', caption: 'Mua cà rốt', width: 60 })
  const purse = row({ width: 236, height: 60, padding: [0, 0, 0, 66], gap: 0, pin: { right: 122, top: 24 } }, [
    picture('pill-60', { pin: everywhere }),
    picture('icon-carrot', { width: 64, height: 64, pin: { left: -4, top: -4 } }),
    carrot,
    stack({ width: 0, pin: { right: 24, top: 30 } }, [buy]),
  ])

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
    column({ gap: 16, pin: { left: 22, top: 16 } }, [back, top, help]),
    title,
    purse,
    new Node({ width: 72, height: 72, pin: { right: 22, top: 18 }, children: [daily] }),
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
    back,
    top,
    help,
    daily,
    waits,
    time,
    carrot,
    buy,
  }
}
