/*
 * Builds the node tree of the Lô Đề screen and returns the parts that the view writes to or
 * listens to. The clock and the gates fill the left side. On the right the result and the current
 * bets share one place, and the tabs switch between them. Those two panels get the controller
 * directly, so they are not returned; the other parts stay as built until the view fills them.
 */
import { BalanceView } from '#core/balance/BalanceView'
import { GameId, gameTitle } from '#core/config/games'
import { row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { tabs } from '#engine/widgets/tabs'
import type { LodeController } from './LodeController'
import { LodeResultView } from './LodeResultView'
import { LodeTabView } from './LodeTabView'
import { LodeType, waysToBet } from './rules'

/** The two most popular ways to bet have large buttons. */
const places = [
  { type: LodeType.DE, x: -514, y: 49, width: 318, height: 268 },
  { type: LodeType.LO, x: -180, y: 49, width: 318, height: 268 },
  ...[LodeType.DE_DAU, LodeType.DE_CUOI, LodeType.XIEN2, LodeType.XIEN3, LodeType.XIEN4].map((type, i) => ({
    type,
    x: -612 + i * 132.5,
    y: -235,
    width: 122,
    height: 264,
  })),
]

/**
 * Keeps the type beside each button and its label, so that the view can match a gate with its
 * multiplier and with the way to bet.
 */
function gates() {
  return places.map(({ type, ...place }) => {
    const gate = iconButton({ face: `lottery-gate-${type}`, caption: waysToBet[type].title, ...place })
    // Puts the label 24 above the lower edge, counted from the middle of the gate: 24 - 268 / 2 =
    // -110 for a large one.
    const pays = numberLabel({ size: 24, y: 24 - place.height / 2, maxWidth: 104 })
    gate.node.add(pays)
    return { type, gate, pays }
  })
}

function balance() {
  const amount = numberLabel({ size: 33, align: 'left', pin: { left: 70 }, width: 226, maxWidth: 226 })
  // The balance view works on the label directly, so `lodeLayout` has nothing to return for the
  // balance.
  amount.node.attach(new BalanceView(amount))
  return new Node({
    width: 312,
    height: 60,
    children: [
      picture('pill-60', { pin: everywhere }),
      picture('coin', { width: 62, height: 62, pin: { left: -1 } }),
      amount,
    ],
  })
}

const tool = (icon: 'icon-trophy' | 'icon-scroll' | 'icon-open-book', caption: string) =>
  iconButton({ face: 'icon-button', icon, caption })

export function lodeLayout(lode: LodeController) {
  const back = iconButton({ face: 'icon-button', icon: 'sign-left', iconSize: 46, caption: 'Quay lại' })
  // The names take the buttons by position, so both lists must keep the same order.
  const [top, history, help] = [
    tool('icon-trophy', 'Vinh danh'),
    tool('icon-scroll', 'Lịch sử'),
    tool('icon-open-book', 'Hướng dẫn'),
  ]
  const phase = label({ style: 'body', size: 26, align: 'left', pin: { left: 32 } })
  // Starts in the colour of the betting phase. `showSession` in the view sets it again for each
  // session.
  const time = numberLabel({ size: 48, align: 'right', pin: { right: 32 }, colour: '#8af5c8' })
  const clock = new Node({
    x: -347,
    y: 239,
    width: 652,
    height: 76,
    children: [picture('lottery-clock'), phase, time],
  })
  const ways = gates()
  const right = { x: 340, y: -80 }
  // Both panels lie at the same place, so only one may be active. The bets begin switched off.
  const [result, bets] = [new LodeResultView(lode, right), new LodeTabView(lode, { ...right, active: false })]
  // Choose views and windows are added here later. It is the last child and has a z of 20, which
  // keeps them above the rest of the screen.
  const popups = stack({ pin: everywhere, z: 20 }, [])
  const node = stack({ pin: everywhere }, [
    backdrop('bay'),
    shade({ colour: '#070a2c', opacity: 115, open: true }),
    row({ pin: { left: 22, top: 16 }, height: 72, gap: 18 }, [
      back,
      text(gameTitle(GameId.LODE), 'title', { size: 44 }),
      new Node({ width: 90 }),
      balance(),
    ]),
    row({ pin: { right: 22, top: 16 }, height: 72, gap: 10 }, [top, history, help]),
    clock,
    ...ways.map(({ gate }) => gate),
    tabs({
      items: [
        { id: 'result', text: 'Kết quả' },
        { id: 'bets', text: 'Đang đặt' },
      ],
      x: right.x,
      y: 251,
      width: 670,
      // The ids are those of the items above. A new tab needs its own line here, or its panel
      // would not follow the choice.
      change: id => {
        result.node.active = id === 'result'
        bets.node.active = id === 'bets'
      },
    }),
    result,
    bets,
    popups,
  ])
  return { node, back, top, history, help, phase, time, gates: ways, popups }
}
