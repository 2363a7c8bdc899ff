/*
 * Builds the node tree of the lobby and returns the parts that the window has to fill or wire. It
 * sets no press handlers, and the price ranges, the balance and the name stay without content
 * until the window writes them. The tree has three layers: the reef, the halls with cards and top
 * bar, and the popups.
 */
import { row, space, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Reef } from '../draw/Reef'
import { soundSwitches } from '../soundSwitches'
import { fishFrame } from '../table/WaterView'
import { Aquarium } from './Aquarium'

const card = { width: 372, height: 452 }

/** The fish in front of each room, and the colour of its light. */
const signs = [
  { type: 6, size: 190, light: '#4a9cff' },
  { type: 10, size: 214, light: '#ffb83a' },
  { type: 24, size: 250, light: '#ff6a3a' },
]

/**
 * The place in `signs` makes the room number, so changing the order there also changes which fish
 * stands for which room.
 */
function roomCard({ type, size, light }: (typeof signs)[number], i: number) {
  const range = label({ style: 'strong', size: 26, y: -170, colour: '#ffe08a' })
  const fish = picture(fishFrame(type), { width: size, height: size, y: 4 })
  // The button is as large as the card and all parts are added inside it, so the whole card
  // belongs to one button.
  const button = iconButton({ ...card, caption: `Phòng ${i + 1}` })
  for (const part of [
    picture('panel', card),
    picture('glow', { width: 400, height: 360, y: 4, tint: light, opacity: 190 }),
    fish,
    new Node({
      y: 172,
      children: [picture('board', { width: 260, height: 70 }), text(`PHÒNG ${i + 1}`, 'title', { size: 36 })],
    }),
    picture('pill-50', { width: 300, height: 50, y: -170 }),
    range,
  ])
    button.node.add(part)
  return { button, range }
}

function purse() {
  // Positions count from the middle of the 330 wide pill. The coin covers -165 to -103, the label
  // -101 to 89 and the plus button 104 to 164, so a wider label would run into its neighbours.
  const lblBalance = numberLabel({ size: 32, align: 'left', x: -6, width: 190, maxWidth: 184 })
  const transfer = iconButton({ face: 'round-plus', width: 60, x: 134, caption: 'Chuyển tiền' })
  const node = new Node({
    width: 330,
    height: 60,
    children: [
      picture('pill-60', { pin: everywhere }),
      picture('coin', { width: 62, height: 62, x: -134 }),
      lblBalance,
      transfer,
    ],
  })
  return { node, lblBalance, transfer }
}

export function lobbyLayout() {
  const rooms = signs.map(roomCard)
  const { node: money, lblBalance, transfer } = purse()
  const lblUserName = text('', 'name')
  const back = iconButton({ face: 'icon-button', icon: 'sign-left', iconSize: 40, caption: 'Thoát game' })
  back.sound = 'back'
  const top = row({ height: 72, gap: 16, pin: { left: 22, right: 22, top: 16 } }, [
    back,
    money,
    lblUserName,
    space(),
    ...soundSwitches(),
  ])
  // The window switches this stack on and off as a whole, so the top bar disappears together with
  // the cards.
  const halls = stack({ pin: everywhere }, [
    new Aquarium(),
    text('BẮN CÁ', 'display', { size: 76, y: 262 }),
    row(
      { gap: 34, y: -46 },
      rooms.map(({ button }) => button),
    ),
    top,
  ])
  // A layer outside the halls, so hiding them does not hide an open popup. The window counts its
  // children to see whether one is open, so nothing permanent may be added here.
  const popups = new Node({ pin: everywhere })
  const node = stack({ name: 'fishing', pin: everywhere }, [new Reef(), halls, popups])
  return { node, halls, rooms, lblBalance, lblUserName, transfer, back, popups }
}
