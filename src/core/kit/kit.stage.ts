/*
 * Builds six scenes that show kit widgets at work, exported together under `scenes`. A scene
 * function takes no arguments, makes fresh nodes and returns the one node that holds them.
 * Changing state, such as the next chat number or the running ring, lives in closures that the
 * buttons' `press` handlers share, so calling the function again begins anew. Behaviour comes from
 * components attached to plain nodes, and `attach` gives the component back where a button has to
 * steer it later.
 */
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { PopupController } from '#core/popups/PopupController'
import { column, grid, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import type { TextPiece } from '#engine/textLines'
import { button } from '#engine/widgets/button'
import { choices } from '#engine/widgets/choices'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { pageView } from '#engine/widgets/pageView'
import { picture } from '#engine/widgets/picture'
import { AvatarView } from './AvatarView'
import { ChatLines } from './chat/ChatLines'
import { FloatingWindow } from './FloatingWindow'
import { PullAway } from './PullAway'
import { sliderInput } from './SliderInput'
import { turnRing } from './TurnRing'
import { numberTo } from './TweenCommon'
import { FollowNode } from './uncalled/FollowNode'
import { RandomRotate } from './uncalled/RandomRotate'
import { TweenPosition } from './uncalled/TweenPosition'

const panel = (...children: Node[]) =>
  stack({ width: 1358, height: 746 }, [picture('panel', { pin: everywhere }), ...children])

/** Numbers that count, from the last target or from the shown number. */
function counting() {
  // Both labels start at 0 but count by different means: `balance` through the component attached
  // to it, `bets` through a plain call of `numberTo`.
  const [balance, bets] = [numberLabel({ size: 54, text: '0' }), numberLabel({ size: 54, text: '0' })]
  const increment = new LabelIncrement(balance)
  balance.node.attach(increment)
  // A whole number from 0 to 999,999,999. It may be smaller than the one before, so the labels
  // have to count downwards too.
  const random = () => Math.floor(Math.random() * 1_000_000_000)
  return panel(
    column({ gap: 40 }, [
      balance,
      button({ text: 'Số dư mới', width: 300, press: () => increment.tweenValueto(random()) }),
      bets,
      button({ kind: 'azure', text: 'Cược mới', width: 300, press: () => numberTo(bets, random(), 0.3) }),
    ]),
  )
}

/** Windows that come to the front when they are touched, and a bowl that can be pulled away from the dice. */
function windows() {
  // Makes new nodes at each call, because both windows need a background and a title of their own.
  const face = (title: string) => [picture('panel', { pin: everywhere }), text(title, 'heading', { pin: { top: 24 } })]
  const plain = new Node({ width: 460, height: 380, x: -380, children: face('KÉO TÔI') })
  plain.attach(new FloatingWindow({ idle: { scale: 0.8 } }))
  const bowl = picture('round-azure', { width: 250, height: 250 }).node
  // `cover` is the attached component, not the bowl's node. The button below uses it to put the
  // bowl back.
  const cover = bowl.attach(new PullAway(() => PopupController.showMessage('Mở bát!')))
  const dice = numberLabel({ text: '666', size: 54 })
  const again = button({ text: 'Úp bát', width: 220, pin: { bottom: 32 }, press: () => cover.cover() })
  // The bowl is last among the children, so that it lies over the dice.
  const table = new Node({ width: 560, height: 500, x: 260, children: [...face('TÀI XỈU'), dice, again, bowl] })
  table.attach(new FloatingWindow())
  return stack({ pin: everywhere }, [plain, table])
}

/** Pages, sliders for amounts, and choices. */
function inputs() {
  const page = (title: string, tint: string) =>
    stack({ width: 560, height: 300 }, [picture('glow', { pin: everywhere, tint }), text(title, 'title')])
  const pages = pageView({
    width: 560,
    height: 300,
    every: 3,
    pages: [page('MỘT', '#ff9a3a'), page('HAI', '#22c98f'), page('BA', '#9a5cf5')],
  })
  // Empty until the slider's `change` writes the amount into it.
  const told = text('', 'body')
  const amount = sliderInput({
    width: 520,
    change: value => {
      told.text = `Tố ${value}`
    },
  })
  amount.init(10_000, 2_500_000)
  // The strings serve as value and as text, so the preselected '50.000' must be spelled exactly as
  // it is here.
  const values = ['10.000', '20.000', '50.000', '100.000', '200.000', '500.000']
  const cards = choices({ columns: 3, value: '50.000', options: values.map(value => ({ value, text: value })) })
  const turn = (sign: string, by: number) =>
    button({ kind: 'night', width: 72, text: sign, press: () => pages.turn(by) })
  return panel(
    row({ gap: 60 }, [
      column({ gap: 20 }, [pages, row({ gap: 20 }, [turn('‹', -1), turn('›', 1)])]),
      column({ gap: 30 }, [amount, told, cards]),
    ]),
  )
}

/**
 * The second name contains tags, to show what the chat makes of markup in a player's name. `line`
 * counts on three names and three texts.
 */
const names = ['hoangyen_88', '<b>Tí</b>', 'trungkien99']
const words = [
  'Phiên này chắc chắn Tài!',
  'Chúc cả nhà may mắn',
  'Cầu đang đẹp, anh em vào tiền đi, đừng để lỡ phiên này nhé',
]

/** A chat with a thousand lines of different heights. The newest is at the end. */
function chat() {
  const width = 620
  // Mixes the texts without chance, so the list looks the same every time. For i from 0 to 6 the
  // indexes are 0, 2, 0, 1, 0, 1, 2, then they repeat. The names repeat after 3 lines, so the same
  // pairs return after 21.
  const line = (i: number): TextPiece[] => [
    { text: `${names[i % 3]}: `, colour: colour.gold300, bold: true },
    { text: `${words[((i * 5) % 7) % 3]} #${i}` },
  ]
  const most = 1000
  const list = new ChatLines({ width, height: 560, most })
  // The number of the next line. The first lines are #0 to #999, so the first press adds #1000,
  // which is already one more than `most`.
  let count = most
  list.lines = Array.from({ length: count }, (_, i) => line(i))
  return panel(
    row({ gap: 60 }, [list.node, button({ text: 'Nhắn', width: 220, press: () => list.add(line(count++)) }).node]),
  )
}

/** Pictures of players. For one it is his turn, another one only watches. */
function avatars() {
  // 20 wider than a picture of 112, so the ring stands out by 10 on either side.
  const ring = turnRing({ width: 132 })
  const seats = Array.from({ length: 15 }, (_, i) => new AvatarView({ id: i + 1, width: 112 }))
  // The `!` holds because 15 seats were just made. The faded seat is the one that only watches.
  seats[1]!.node.opacity = 150
  seats[0]!.node.add(ring)
  ring.begin(12)
  return panel(
    column({ gap: 40 }, [
      grid({ columns: 5, gap: 50 }, seats),
      button({ text: 'Đến lượt', width: 240, press: () => ring.begin(8, 12) }),
    ]),
  )
}

/** A node that moves by steps, one that follows it, and pictures with a random angle. */
function sliding() {
  const coin = picture('coin', { width: 90, height: 90, x: -500, y: 120 }).node
  const steps = coin.attach(new TweenPosition())
  // Starts at the same x as the coin and 100 away from it in y.
  const along = picture('coin', { width: 60, height: 60, x: -500, y: 20 }).node
  along.attach(new FollowNode(coin))
  // `as const` keeps the three words as literal types, so that `round-${kind}` is checked as the
  // name of a picture. The pictures stand at x -200, 0 and 200.
  const askew = (['close', 'azure', 'plus'] as const).map((kind, i) => {
    const frame = picture(`round-${kind}`, { width: 110, height: 110, x: -200 + i * 200, y: -110 }).node
    frame.attach(new RandomRotate())
    return frame
  })
  // Puts back only x, the one coordinate reset here. The steps are stopped too, or a movement
  // still under way could carry the coin off again.
  const back = () => {
    coin.x = -500
    steps.stop()
  }
  const buttons = row({ gap: 20, pin: { bottom: 50 } }, [
    button({ text: '3 bước', width: 220, press: () => steps.moveTo(3) }),
    button({ kind: 'azure', text: 'Về đầu', width: 220, press: back }),
  ])
  return panel(coin, along, ...askew, buttons)
}

/**
 * Holds the functions, not their results: a scene's nodes exist only once it is called.
 */
export const scenes = { counting, windows, inputs, chat, avatars, sliding }
