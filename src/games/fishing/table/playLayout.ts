import { Rectangle } from 'pixi.js'
import { BusySign } from '#core/kit/BusySign'
import { row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import type { FishingTable } from '../game/FishingTable'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { field } from '../water/field'
import { PanelMenu } from './PanelMenu'
import { Player } from './Player'
import { PrizeLabels } from './PrizeLabels'
import { TimedTool } from './TimedTool'
import { WaterView } from './WaterView'
import { WinBanner } from './WinBanner'

/** In a high window, the shore fills the space above and below the water. */
const shore = (side: 1 | -1) => {
  const height = 1200
  const atWater = { left: 0, right: 0, ...(side > 0 ? { bottom: 0 } : { top: 0 }) }
  const light = picture('fade', { height: 220, tint: colour.indigo600, pin: atWater })
  light.node.scaleY = side
  const edge = picture('white', { height: 5, tint: '#d98f2a', pin: atWater })
  const ground = shade({ colour: colour.indigo900, opacity: 255, open: true })
  return new Node({ y: (side * (field.height + height)) / 2, width: 4000, height, children: [ground, light, edge] })
}

/** Darker water behind the upper seats. Without it, their names and numbers could hardly be read. */
function surface() {
  const fade = picture('fade', { height: 110, tint: '#040e3a', opacity: 158, pin: { left: 0, right: 0, top: 0 } })
  fade.node.scaleY = -1
  return new Node({ height: field.height, pin: { left: 0, right: 0 }, children: [fade] })
}

/**
 * The player's own seat takes touches. Otherwise a finger that misses a button beside the gun would fire shots at the
 * ground.
 */
function ownSeat() {
  const node = new Node()
  node.view.eventMode = 'static'
  node.view.hitArea = new Rectangle(-675, 316, 540, field.height / 2 - 316)
  return node
}

const betButton = (sign: 'sign-plus' | 'sign-minus', caption: string, x: number) =>
  iconButton({ face: 'round-azure', icon: sign, iconSize: 44, width: 68, caption, x, y: -351 })

function autoButton() {
  const button = iconButton({ width: 108, caption: 'Tự động' })
  const face = picture('fishing-auto', { width: 108, height: 108 })
  const name = text('Tự động', 'button', { size: 21, y: -25 })
  button.node.add(face)
  button.node.add(name)
  let isOn = false
  const show = (on: boolean) => {
    if (on === isOn) return
    isOn = on
    face.frame = on ? 'fishing-auto-on' : 'fishing-auto'
    // White cannot be read on the gold face.
    name.colour = on ? colour.onGold : '#ffffff'
    name.hasShadow = !on
    button.caption = on ? 'Dừng tự động' : 'Tự động'
  }
  return { button, show }
}

function jackpotBoard() {
  const lblJackpot = numberLabel({ size: 42, maxWidth: 262, text: '0' })
  const name = row({ gap: 14 }, [text('HŨ', 'title', { size: 38 }), lblJackpot])
  return { node: new Node({ y: 343, children: [picture('board', { width: 384, height: 76 }), name] }), lblJackpot }
}

/** Announces the next group of fish. It moves across the screen. */
function waveBanner() {
  const face = picture('fade', { width: 900, height: 110, tint: '#2a6cff', opacity: 150 })
  const node = new Node({ active: false, children: [face, text('ĐÀN CÁ ĐANG ĐẾN!', 'display', { size: 72 })] })
  return node
}

export function playLayout({ water, gunner }: FishingTable) {
  const view = new WaterView(water)
  const touchPad = new Node()
  touchPad.view.hitArea = new Rectangle(-1500, -field.height / 2, 3000, field.height)
  const players = ([0, 1, 2, 3] as const).map(seat => new Player(seat))
  const prizes = new PrizeLabels()
  const jackpot = jackpotBoard()
  const betDown = betButton('sign-minus', 'Giảm cược', -437)
  const betUp = betButton('sign-plus', 'Tăng cược', -169)
  const auto = autoButton()
  const snipe = new TimedTool({
    mode: gunner.snipe,
    icon: 'fishing-snipe',
    caption: 'Ngắm bắn',
    press: () => gunner.startSnipe(),
    pin: { right: 19, top: 553 },
  })
  const fast = new TimedTool({
    mode: gunner.fastShoot,
    icon: 'fishing-fast',
    caption: 'Bắn nhanh',
    press: () => gunner.fastShoot.start(),
    pin: { right: 19, top: 451 },
  })
  auto.button.node.pin = { right: 10, top: 656 }
  const menu = new PanelMenu()
  const menuButton = iconButton({
    face: 'icon-button',
    icon: 'icon-gear',
    caption: 'Tuỳ chọn',
    pin: { right: 22, top: 16 },
  })
  const back = iconButton({
    face: 'icon-button',
    icon: 'sign-left',
    iconSize: 40,
    caption: 'Rời bàn',
    pin: { left: 22, top: 16 },
  })
  back.sound = 'back'
  const lblPing = numberLabel({ size: 20, colour: colour.mist, align: 'left', width: 90, pin: { left: 28, top: 92 } })
  const lblServerTime = text('', 'caption', { y: 290, active: client.Debug })
  const waveNode = waveBanner()
  const jackpotBanner = new WinBanner({ title: 'NỔ HŨ', light: '#ff9a3a', size: 130, stay: 5 })
  const bigWin = new WinBanner({ title: 'THẮNG LỚN', light: '#ffc94d', size: 92, stay: 3 })
  const megaWin = new WinBanner({ title: 'THẮNG ĐẬM', light: '#ff6ad5', size: 92, stay: 3 })
  const popups = new Node({ pin: everywhere })
  const loading = stack({ pin: everywhere, active: false }, [shade({ opacity: 115 }), new BusySign()])
  const controls = new Node({
    height: field.height,
    pin: { left: 0, right: 0 },
    children: [lblPing, menu, fast, snipe, auto.button, menuButton],
  })
  const node = stack({ pin: everywhere, active: false }, [
    view,
    touchPad,
    surface(),
    ...players,
    ownSeat(),
    betDown,
    betUp,
    shore(1),
    shore(-1),
    prizes,
    jackpot.node,
    waveNode,
    bigWin,
    megaWin,
    jackpotBanner,
    controls,
    lblServerTime,
    loading,
    // The back button stands above everything else, so that the player can always leave.
    new Node({ height: field.height, pin: { left: 0, right: 0 }, children: [back] }),
    popups,
  ])
  return {
    node,
    view,
    touchPad,
    players,
    prizes,
    lblJackpot: jackpot.lblJackpot,
    betDown,
    betUp,
    auto,
    snipe,
    menu,
    menuButton,
    back,
    lblPing,
    lblServerTime,
    waveNode,
    jackpotBanner,
    bigWin,
    megaWin,
    popups,
    loading,
  }
}
