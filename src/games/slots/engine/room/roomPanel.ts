/*
 * Builds the screen on which the player picks a room. Each room of the theme becomes a card with
 * its stake, jackpot and enter button, and a card for trial play follows them. The cards are laid
 * out by their index, which has to match a key in `spots`. The jackpot components get the labels
 * and signs that were made along with the cards, and a press on a card's button goes to
 * `game.enterRoom`.
 */
import { Arrange, type Spots } from '#core/kit/play/Arrange'
import { jackpotsSign, XJackpotView } from '#core/kit/XJackpotView'
import { Tool } from '#core/tool'
import { column, row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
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
import { lyingCorners, uprightCorners } from './mainSpots'
import { moneyPill } from './moneyPill'
import { roomScene } from './roomScene'

const card = { width: 292, height: 420 }

/** The rooms are in one row, or in a high window in two rows. */
const spots: Spots<string> = {
  // The keys '0' to '3' are card indexes, so there are places for four cards: three rooms and
  // trial play. In this layout the centres are 312 apart and a card is 292 wide, which leaves a
  // gap of 20.
  lying: width => ({
    close: lyingCorners(width).back,
    balance: lyingCorners(width).balance,
    title: [0, 226],
    '0': [-468, -84],
    '1': [-156, -84],
    '2': [156, -84],
    '3': [468, -84],
  }),
  upright: height => ({
    close: uprightCorners(height).back,
    balance: uprightCorners(height).balance,
    title: [0, 700, 1.7],
    '0': [-266, 230, 1.7],
    '1': [266, 230, 1.7],
    '2': [-266, -520, 1.7],
    '3': [266, -520, 1.7],
  }),
}

/** The list of rooms: one for each stake, and one for trial play. */
export function roomPanel(game: SlotGame, skin: SlotSkin) {
  const { gameId, rooms } = game.theme
  const jackpots = new Map<number, NumberLabel>()

  // These have the same order as `rooms`, because `roomCard` picks its sign by index.
  const more = rooms.map(() => jackpotsSign({ pin: { top: -14, right: 12 } }))

  // `room` is the id that the game and the jackpots use, while `place` is only the index in the
  // list. The index also sets the heap of coins: place 0 has rows of 3 and 2 coins, place 2 has
  // rows of 7, 6, 5 and 4.
  function roomCard(room: number, place: number) {
    // A room without a known line bet counts as 0.
    const bet = Tool.formatNumber(lineBetOf(gameId, room) ?? 0)
    const jackpot = numberLabel({ size: 32, maxWidth: 158 })
    jackpots.set(room, jackpot)
    const enter = button({
      kind: 'jade',
      text: 'VÀO CHƠI',
      width: 228,
      caption: `Phòng ${bet}`,
      press: () => game.enterRoom(room),
    })
    return {
      enter,
      children: [
        roomScene(skin.pictures, place),
        row({ gap: 12 }, [text('Mức cược', 'caption'), numberLabel({ size: 46, text: bet })]),
        jackpotPlate(jackpot),
        enter,
        more[place]!.node,
      ],
    }
  }

  const trial = {
    enter: button({
      kind: 'azure',
      text: 'CHƠI THỬ',
      width: 228,
      caption: 'Phòng chơi thử',
      // Room 0 stands for trial play.
      press: () => game.enterRoom(0),
    }),
    children: [
      roomScene(skin.pictures, null),
      new Node({ height: 60, children: [text('Không mất tiền', 'heading', { size: 30, colour: colour.violet300 })] }),
      new Node({ height: 54, children: [text('Tiền chơi thử, thắng thua\nkhông tính vào số dư', 'caption')] }),
    ],
  }
  // Trial play comes last, so with three rooms it gets the spot '3'. Its button is added to the
  // children here and also stays in `enter`, as in the other cards.
  const cards = [...rooms.map(roomCard), { ...trial, children: [...trial.children, trial.enter] }]
  const faces = cards.map(({ children }) =>
    column({ ...card, gap: 10, justify: 'center', padding: [8, 20] }, [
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
  // `roomCard` has filled the map by now. Trial play has no entry in it.
  node.attach(new JackpotView(game, jackpots))
  node.attach(
    new XJackpotView(
      gameId,
      more.map(sign => sign.node),
      more.map(sign => sign.count),
    ),
  )
  // The buttons keep the order of the cards, with trial play at the end.
  return { node, btnRooms: cards.map(({ enter }) => enter) }
}

const jackpotPlate = (jackpot: NumberLabel) =>
  row({ width: 252, height: 54, gap: 10, justify: 'center' }, [
    picture('slot-room-jackpot', { pin: everywhere }),
    text('HŨ', 'tag', { size: 24, colour: colour.gold500 }),
    jackpot,
  ])
