/*
 * Builds the bottom bar as a dock picture, a figure of lights and a row of nine buttons, with the
 * large top-up button in the middle. The buttons are returned under their keys, so that
 * BottomBarView can set their handlers, and the lights separately for the sign-in animations.
 */
import type { FrameName } from '#engine/frames'
import { row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { IconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { skeletonBottom } from './decorations'

const shortcut = (icon: FrameName, name: string) => {
  const item = new IconButton({ caption: name, width: 120, height: 80 })
  item.node.add(picture(icon, { width: 54, height: 54, y: 12 }))
  item.node.add(text(name, 'caption', { y: -28, colour: '#dfe3ff' }))
  return item
}

export function bottomBarLayout() {
  const buttons = {
    cashOut: shortcut('icon-money-with-wings', 'Rút ZOL'),
    agency: shortcut('icon-handshake', 'Đại lý'),
    vip: shortcut('icon-crown', 'VIP'),
    history: shortcut('icon-scroll', 'Lịch sử'),
    topUp: button({ text: 'NẠP ZOL', height: 84, width: 236, textSize: 38 }),
    giftCode: shortcut('icon-ticket', 'Giftcode'),
    x2: shortcut('icon-wrapped-gift', 'Nạp X2'),
    wheel: shortcut('icon-ferris-wheel', 'Vòng quay'),
    support: shortcut('icon-headphone', 'Hỗ trợ'),
  }
  const { topUp, ...others } = buttons
  // The order of the keys is the order on the screen: cashOut to history stand left of the top-up
  // button, giftCode to support right of it.
  const [first, second] = [Object.values(others).slice(0, 4), Object.values(others).slice(4)]
  const lights = skeletonBottom()
  // The row is 1280 wide: eight shortcuts of 120, the holder of 208 and eight gaps of 14.
  // dockButtons in dockSpace.ts repeats this sum and must change with it. The top-up button is 236
  // wide, so it extends 28 beyond its holder's width into the gaps.
  const node = stack({ name: 'bottomBar', height: 90, pin: { left: 0, right: 0, bottom: 0 } }, [
    picture('dock', { pin: everywhere }),
    lights,
    row({ gap: 14 }, [...first, new Node({ width: 208, height: 84, children: [topUp] }), ...second]),
  ])
  topUp.node.y = 10
  return { node, skeletonBottom: lights, ...buttons }
}
