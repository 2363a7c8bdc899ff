import { Arrange, type Spots } from '#core/kit/play/Arrange'
import { Tool } from '#core/tool'
import { column } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { JackpotView } from '../jackpots/JackpotView'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import { lineBetOf } from '../theme'
import { uprightCorners } from './mainSpots'
import { moneyPill } from './moneyPill'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const card = { width: 292, height: 356 }

/** Side by side, or two and two in a window that stands upright. */
const spots: Spots<string> = {
  lying: {
    close: [-641, 341],
    balance: [510, 343],
    title: [0, 210],
    '0': [-468, -60],
    '1': [-156, -60],
    '2': [156, -60],
    '3': [468, -60],
  },
  upright: height => ({
    close: uprightCorners(height).back,
    balance: uprightCorners(height).balance,
    title: [0, 700, 1.7],
    '0': [-290, 220, 1.8],
    '1': [290, 220, 1.8],
    '2': [-290, -470, 1.8],
    '3': [290, -470, 1.8],
  }),
}

/** The list of rooms: one for each line bet, and trial play. */
export function roomPanel(game: SlotGame, skin: SlotSkin) {
  const { gameId, rooms } = game.theme
  const funds = new Map<number, NumberLabel>()

  function roomCard(room: number) {
    const bet = Tool.formatNumber(lineBetOf(gameId, room) ?? 0)
    const fund = numberLabel({ size: 34, maxWidth: 230 })
    funds.set(room, fund)
    const enter = button({
      kind: 'jade',
      text: 'VÀO CHƠI',
      width: 228,
      caption: `Phòng ${bet}`,
      press: () => game.enterRoom(room),
    })
    return {
      enter,
      children: [text('Mức cược', 'caption'), numberLabel({ size: 56, text: bet }), jackpotOf(fund), enter],
    }
  }

  const trial = {
    enter: button({
      kind: 'azure',
      text: 'CHƠI THỬ',
      width: 228,
      caption: 'Phòng chơi thử',
      press: () => game.enterRoom(0),
    }),
    children: [
      text('Không mất tiền', 'caption'),
      label({ text: 'THỬ', style: 'display', size: 56, colour: colour.violet300 }),
      new Node({ height: 62, children: [text('Tiền chơi thử, thắng thua\nkhông tính vào số dư', 'caption')] }),
    ],
  }
  const cards = [...rooms.map(roomCard), { ...trial, children: [...trial.children, trial.enter] }]
  const faces = cards.map(({ children }) =>
    column({ ...card, gap: 16, justify: 'center', padding: [8, 20] }, [
      picture('panel', { pin: everywhere }),
      ...children,
    ]),
  )

  const balance = moneyPill().node
  const close = iconButton({
    face: 'icon-button',
    icon: 'sign-left',
    caption: 'Thoát game',
    press: game.closeClicked,
  })
  const title = label({ text: skin.title, style: 'display', size: 92 })
  const node = new Node({
    name: 'rooms',
    pin: everywhere,
    children: [title, ...faces, close, balance],
  })
  node.attach(
    new Arrange({ close: close.node, balance, title: title.node, ...Object.fromEntries(faces.entries()) }, spots),
  )
  node.attach(new JackpotView(game, funds))
  return { node, btnRooms: cards.map(({ enter }) => enter) }
}

const jackpotOf = (fund: NumberLabel) =>
  new Node({ width: 240, height: 62, children: [picture('plate-jackpot', { pin: everywhere }), fund] })
