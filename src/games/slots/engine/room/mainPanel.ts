/*
 * Builds the screen for playing: the reels and the controls around them. Small functions each
 * build one group and return its node together with the controls that change later. `mainPanel`
 * gathers the nodes in `parts`, has `Arrange` place them by a table of spots, and returns the
 * controls in one flat object. No figures are written here; that happens through the returned
 * object.
 */
import { HoldButton } from '#core/kit/HoldButton'
import { Arrange } from '#core/kit/play/Arrange'
import { FreeSpinViewBase } from '#core/kit/wins/FreeSpinViewBase'
import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { type IconButtonProps, iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { type FigureWellProps, figureWell, figureY } from '#games/kit/figureWell'
import { ModeButton } from '#games/kit/ModeButton'
import { AccumulateView } from '../collecting/AccumulateView'
import { reelsLayout } from '../reels/reelsLayout'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import { Mascot } from './Mascot'
import { collectingSpots, mainSpots } from './mainSpots'
import { moneyPill } from './moneyPill'

/** The colour of small texts on the scene. */
const pale = '#bfe6ee'

/** A button that leads out of the room. There are two of them, so a word tells where each one leads. */
function wayOut(sign: FrameName, word: string, props: Omit<IconButtonProps, 'face' | 'icon'>) {
  // The sign is added by hand and not as `icon`, because it has to sit higher than the middle to
  // leave space for the word.
  const way = iconButton({ face: 'icon-button', ...props })
  way.node.add(picture(sign, { width: 34, height: 34, y: 13 }))
  way.node.add(text(word, 'tag', { size: 20, y: -16, colour: colour.ivory }))
  return way
}

/** The way back to the rooms, the name of the game, the room, and the number of the last spin. */
function titleGroup(name: string) {
  // `lyingCorners` and `uprightCorners` repeat this offset for their `back`: with the title at y
  // 393, the button is at 393 - 52 = 341. Change them together.
  const back = wayOut('sign-left', 'Phòng', { caption: 'Phòng', x: 58, y: -52 })
  // This first text has all digits. They are drawn now, and not while the reels turn.
  const room = richText({ text: '# · 0123456789', size: 20, colour: pale, anchor: [0, 0.5], x: 111, y: -78 })
  // Anchored at the left edge, so a long name grows away from the back button.
  const title = label({ text: name, style: 'title', size: 44, anchor: [0, 0.5], x: 110, y: -42 })
  return { node: new Node({ children: [back, title, room] }), back, room }
}

function jackpotGroup() {
  const jackpot = numberLabel({ size: 52, x: 56, maxWidth: 290 })
  const name = label({ text: 'HŨ', style: 'title', size: 36, x: -160 })
  const children = [picture('board', { pin: everywhere }), name, jackpot]
  return { node: new Node({ width: 440, height: 84, children }), jackpot }
}

function toolGroup({ popups, closeClicked }: SlotGame, openHelp: () => void) {
  // Most handlers are passed as bare functions, read now and called later, so they must work
  // without their object. `popups.show` needs an argument and is therefore wrapped.
  const tool = (icon: FrameName, caption: string, press: () => void) =>
    iconButton({ face: 'icon-button', icon, caption, press })
  const trial = button({ kind: 'night', height: 62, width: 72, caption: 'Chơi thử' })
  // `richText` can change its colour fast, and this text does so with every spin.
  const trialName = richText({ size: 22, y: 3 })
  trial.node.add(trialName)
  const node = column({ gap: 14 }, [
    tool('icon-trophy', 'Vinh danh', popups.createTopView),
    tool('icon-scroll', 'Lịch sử', popups.createHistoryView),
    tool('icon-open-book', 'Hướng dẫn', openHelp),
    tool('icon-gear', 'Cài đặt game', () => popups.show('setting')),
    trial,
    wayOut('sign-cross', 'Thoát', { caption: 'Thoát game', press: closeClicked }),
  ])
  return { node, trial, trialName }
}

/** The bar below the reels: lines, stakes and the win. */
function barGroup(game: SlotGame) {
  const figure = (maxWidth: number) => numberLabel({ size: 34, colour: colour.ivory, y: figureY, maxWidth })
  // Each limit is smaller than the width of its well, so a large amount cannot run over the edge.
  const [lines, bet, totalBet] = [figure(120), figure(110), figure(120)]
  const totalWin = numberLabel({ size: 48, y: figureY, maxWidth: 290 })
  // As wide as its well and without a face or icon, so the figure stays visible and the whole well
  // can be pressed.
  const betLines = iconButton({ width: 150, height: 108, caption: 'Chọn dòng', press: game.popups.createBetLinesView })
  const step = (icon: FrameName, caption: string, x: number) =>
    button({ kind: 'azure', height: 62, width: 66, icon, caption, x, y: -8 })
  // The buttons are 66 wide, so their inner edges are at 98 - 33 = 65 on both sides. That leaves
  // 130 for the stake, whose limit is 110.
  const [minus, plus] = [step('sign-minus', 'Giảm cược', -98), step('sign-plus', 'Tăng cược', 98)]
  const well = (props: FigureWellProps) => figureWell({ colour: pale, ...props })
  const node = row({ gap: 14 }, [
    well({ caption: 'Dòng', width: 150, figure: lines, beside: [betLines] }),
    well({ caption: 'Mức cược', width: 276, figure: bet, beside: [minus, plus] }),
    well({ caption: 'Tổng cược', width: 140, figure: totalBet }),
    well({ caption: 'Thắng', width: 310, figure: totalWin }),
  ])
  return { node, lines, bet, totalBet, totalWin, betLines, minus, plus }
}

/** The lowest opacity of the light around the spin button. */
export const dimLight = 110

/**
 * For 'slot-stop' this gives 'slot-stop', 'slot-stop-down' and 'slot-spin-off': both buttons share
 * the picture for the disabled state.
 */
const looks = (name: 'slot-spin' | 'slot-stop') => ({ up: name, down: `${name}-down`, off: 'slot-spin-off' }) as const

/** The spin button. During automatic spins, a button that stops them takes its place. */
function spinGroup({ spinClicked, autoSpinClicked }: SlotGame) {
  const spin = new HoldButton({ frames: looks('slot-spin'), caption: 'Quay', tap: spinClicked, hold: autoSpinClicked })
  // Its tap calls the same handler as holding the spin button, so that handler has to tell
  // starting from stopping by itself.
  const stopAuto = new HoldButton({
    frames: looks('slot-stop'),
    caption: 'Dừng quay',
    active: false,
    tap: autoSpinClicked,
  })
  const light = picture('glow', { width: 460, height: 460, tint: '#ffb03a', opacity: dimLight }).node
  return { node: new Node({ children: [light, spin, stopAuto] }), spin, stopAuto, light }
}

/** The reels, and the parts that change during free spins. */
function slotsGroup(game: SlotGame, skin: SlotSkin) {
  const slots = reelsLayout(game, skin)
  const counter = new FreeSpinViewBase({ y: 242, scale: 0.85 })
  const light = picture('glow', { width: 1300, height: 800, tint: colour.violet500, active: false }).node
  // The reels have a node of their own, so they can be scaled without the light and the counter,
  // and without touching the scale that `Arrange` gives the whole group.
  const nodeSlotsScale = new Node({ children: [slots.node] })
  const node = new Node({ children: [light, nodeSlotsScale, counter] })
  return {
    node,
    slots,
    freeSpins: { counter, nodeForFreeSpins: [light], nodeSlotsScale, frame: slots.frame, skin },
  }
}

/** The reels and all controls around them. */
export function mainPanel(game: SlotGame, skin: SlotSkin) {
  // Chosen at each press, not when the panel is built: the help for free spins opens only while
  // they run and if the theme has one.
  const openHelp = () =>
    game.theme.freeSpins.help && game.state.freeSpins !== null
      ? game.popups.show('helpMiniGame')
      : game.popups.createHelpView()
  const groups = {
    slots: slotsGroup(game, skin),
    title: titleGroup(skin.title),
    jackpot: jackpotGroup(),
    tools: toolGroup(game, openHelp),
    bar: barGroup(game),
    spin: spinGroup(game),
  }
  const balance = moneyPill()
  const auto = new ModeButton({ text: 'Tự động' })
  const fast = new ModeButton({ text: 'Nhanh' })
  const x2 = button({ kind: 'jade', height: 62, width: 292, text: 'NHÂN ĐÔI', active: false })
  x2.onPress = game.x2Clicked
  const mascot = new Mascot(skin.pictures.mascot, skin.light, skin.guest)
  // Null in games without pieces. The part `collection` exists even then, as an empty node,
  // because the tables of spots name it.
  const collection = game.theme.collects === 'pieces' ? new AccumulateView(game, skin.pictures) : null

  // The keys must match the names in the tables of spots, and their order is the order of drawing:
  // later parts cover earlier ones.
  const parts = {
    slots: groups.slots.node,
    title: groups.title.node,
    jackpot: groups.jackpot.node,
    balance: balance.node,
    tools: groups.tools.node,
    bar: groups.bar.node,
    aside: new Node({ children: [mascot, skin.beside?.(game)] }),
    x2: new Node({ children: [x2] }),
    modes: row({ gap: 12 }, [auto, fast]),
    spin: groups.spin.node,
    // This part lies above the reels, because new pieces fly over them.
    collection: new Node({ children: [collection] }),
  }
  const { slots } = groups.slots
  // Only games that hide the jackpot during free spins list it here; for the others the list is
  // empty.
  const nodeForMains = game.theme.freeSpins.hideJackpot ? [parts.jackpot] : []
  // The effect comes last, so it is drawn above all parts.
  const node = new Node({ name: 'main', pin: everywhere, children: [...Object.values(parts), slots.effect] })
  const spots = collection ? collectingSpots : mainSpots
  // `normalWin` comes from the layout of the reels. It is placed here like a part, but not added
  // as a child.
  node.attach(new Arrange({ ...parts, normalWin: slots.nodeNormalWin }, spots))
  // Each group brings its own `node`, so the `node` of the whole panel must come after these
  // spreads to replace them. Any other name used by two groups would be lost in the same way.
  return {
    ...groups.title,
    ...groups.jackpot,
    ...groups.tools,
    ...groups.bar,
    ...groups.spin,
    node,
    slots,
    freeSpins: { ...groups.slots.freeSpins, nodeForMains },
    balance,
    auto,
    fast,
    x2,
    mascot,
    collection,
  }
}
export type MainPanel = ReturnType<typeof mainPanel>
