import { BalanceTryView, BalanceView } from '#core/balance/BalanceView'
import { FreeSpinViewBase } from '#core/kit/game/FreeSpinViewBase'
import { column, row } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { HoldToSpin } from '../buttons/HoldToSpin'
import { ModeButton } from '../buttons/ModeButton'
import { reelsLayout } from '../reels/reelsLayout'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import { Arrange } from './arrange'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const sea = '#bfe6ee'

/** An amount with its name above it, on a sunken surface. */
function figureWell(caption: string, width: number, amount: Child, beside: readonly Child[] = []) {
  const name = text(caption, 'caption', { y: 28, colour: sea })
  return new Node({ width, height: 108, children: [picture('well', { pin: everywhere }), name, amount, ...beside] })
}

/** The player's money, and the play money of a trial in its place. */
function balances() {
  const real = numberLabel({ size: 34, align: 'left', x: 30, width: 250, maxWidth: 240 })
  const trial = numberLabel({ size: 34, align: 'left', x: 30, width: 250, maxWidth: 240, colour: colour.violet300 })
  real.node.attach(new BalanceView(real))
  trial.node.attach(new BalanceTryView(trial))
  const coin = picture('coin', { width: 66, height: 66, x: -135 })
  const node = new Node({
    width: 330,
    height: 60,
    children: [picture('pill-60', { pin: everywhere }), coin, real, trial],
  })
  return { node, real: real.node, trial: trial.node }
}

/** The playing screen: reels, and every control around them. */
export function mainPanel(game: SlotGame, skin: SlotSkin) {
  const { popups } = game
  const slots = reelsLayout(game, skin.pictures)

  const room = richText({ size: 20, colour: sea, anchor: [0, 0.5], x: 111, y: -78 })
  const back = iconButton({ face: 'icon-button', icon: 'sign-left', caption: 'Phòng', x: 58, y: -52 })
  const name = label({ text: skin.title, style: 'title', size: 44, anchor: [0, 0.5], x: 110, y: -42 })
  const title = new Node({ children: [back, name, room] })

  const jackpot = numberLabel({ size: 52, x: 56, maxWidth: 290 })
  const board = new Node({
    width: 440,
    height: 84,
    children: [
      picture('board', { pin: everywhere }),
      label({ text: 'HŨ', style: 'title', size: 36, x: -160 }),
      jackpot,
    ],
  })

  const tool = (icon: string, caption: string, press: () => void) =>
    iconButton({ face: 'icon-button', icon, caption, press })
  const help = () => (game.state.freeSpins === null ? popups.createHelpView() : popups.show('helpMiniGame'))
  const trial = button({ kind: 'night', height: 62, width: 72, textSize: 22, text: 'Thử', caption: 'Chơi thử' })
  const tools = column({ gap: 20 }, [
    tool('icon-trophy', 'Vinh danh', popups.createTopView),
    tool('icon-scroll', 'Lịch sử', popups.createHistoryView),
    tool('icon-open-book', 'Hướng dẫn', help),
    tool('icon-gear', 'Cài đặt game', () => popups.show('setting')),
    trial,
  ])

  const lines = numberLabel({ size: 34, colour: colour.ivory, y: -18 })
  const betLines = iconButton({ width: 150, height: 108, caption: 'Chọn dòng', press: popups.createBetLinesView })
  const bet = numberLabel({ size: 34, colour: colour.ivory, y: -18, maxWidth: 110 })
  const totalBet = numberLabel({ size: 34, colour: colour.ivory, y: -18, maxWidth: 120 })
  const totalWin = numberLabel({ size: 48, y: -16, maxWidth: 300 })
  const step = (icon: string, caption: string, x: number) =>
    button({ kind: 'azure', height: 62, width: 66, icon, caption, x, y: -8 })
  const minus = step('sign-minus', 'Giảm cược', -98)
  const plus = step('sign-plus', 'Tăng cược', 98)
  const bar = row({ gap: 14 }, [
    figureWell('Dòng', 150, lines, [betLines]),
    figureWell('Mức cược', 276, bet, [minus, plus]),
    figureWell('Tổng cược', 140, totalBet),
    figureWell('Thắng', 310, totalWin),
  ])

  const auto = new ModeButton({ text: 'Tự động' })
  const fast = new ModeButton({ text: 'Nhanh' })
  const modes = row({ gap: 12 }, [auto, fast])

  const spin = new HoldToSpin({
    frame: 'slot-spin',
    caption: 'Quay',
    tap: game.spinClicked,
    hold: game.autoSpinClicked,
  })
  const stopAuto = new HoldToSpin({
    frame: 'slot-stop',
    caption: 'Dừng quay',
    active: false,
    tap: game.autoSpinClicked,
  })
  const light = picture('glow', { width: 460, height: 460, tint: '#ffb03a', opacity: 140 })
  const spinning = new Node({ children: [light, spin, stopAuto] })

  const x2 = button({ kind: 'jade', height: 62, width: 292, text: 'NHÂN ĐÔI', active: false, press: game.x2Clicked })
  const aside = new Node({ children: [skin.aside(game), x2] })
  x2.node.y = -108

  const counter = new FreeSpinViewBase({ y: -244 })
  const freeSpinLight = picture('glow', { width: 1300, height: 800, tint: colour.violet500, active: false }).node
  const nodeSlotsScale = new Node({ children: [slots.node] })
  const balance = balances()
  const parts = {
    slots: new Node({ children: [freeSpinLight, nodeSlotsScale, counter] }),
    title,
    jackpot: board,
    balance: balance.node,
    tools,
    bar,
    aside,
    modes,
    spin: spinning,
  }
  const node = new Node({ name: 'main', pin: everywhere, children: [...Object.values(parts), slots.effect] })
  node.attach(new Arrange({ ...parts, normalWin: slots.nodeNormalWin }))
  return {
    node,
    slots,
    room,
    back,
    jackpot,
    trial,
    lines,
    betLines,
    bet,
    totalBet,
    totalWin,
    minus,
    plus,
    auto,
    fast,
    spin,
    stopAuto,
    x2,
    balance,
    freeSpins: { counter, nodeForFreeSpins: [freeSpinLight], nodeSlotsScale },
  }
}
export type MainPanel = ReturnType<typeof mainPanel>
