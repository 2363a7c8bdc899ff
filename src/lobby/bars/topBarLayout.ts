/*
 * Builds the nodes of the top bar and returns those that TopBarView fills, connects or switches.
 * The guest's part and the player's parts both exist from the start at the left end, and
 * TopBarView activates one side through nodeLogin and nodeLoginSuccess. The labels for the name,
 * ID, rank and points start without text and are filled from the account later. showBack makes
 * room for the back button by moving the player's parts.
 */
import { AvatarView } from '#core/kit/AvatarView'
import type { FrameName } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { type IconButtonProps, iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { skeletonTop } from './decorations'

/**
 * The given props come last and replace the defaults, which lets the back button start inactive
 * and with its own pin.
 */
const icon = (frame: FrameName, caption: string, props: Partial<IconButtonProps> = {}) =>
  iconButton({ face: 'icon-button', icon: frame, caption, width: 68, iconSize: 44, ...props })

/** How far the account moves to the right when there is a back button. */
const shift = 82

const vipPlate = (level: Node) =>
  new Node({ width: 68, height: 26, y: -42, children: [picture('plate-vip', { width: 68, height: 26 }), level] })

export function topBarLayout() {
  const nickName = label({ style: 'name', align: 'left', maxWidth: 206 })
  const id = label({ style: 'caption', align: 'left', maxWidth: 118 })
  const rank = label({ style: 'tag', size: 20, colour: colour.onGold })
  const points = label({ style: 'caption', align: 'left', colour: '#ffe08a', maxWidth: 98 })
  const avatar = new AvatarView({ width: 86 })
  // Has no face or icon, because it lies over the avatar with the same width and makes the picture
  // itself pressable.
  const profile = iconButton({ caption: 'Hồ sơ', width: 86 })
  const phoneNotice = iconButton({
    icon: 'icon-mobile-phone',
    caption: 'Xác thực số điện thoại',
    width: 36,
    iconSize: 36,
  })
  const balance = numberLabel({ size: 38, maxWidth: 216 })
  const topUp = iconButton({ face: 'round-plus', caption: 'Nạp ZOL', width: 60 })
  const login = button({ text: 'Đăng nhập', width: 196, textSize: 28 })
  const register = button({ kind: 'azure', text: 'Đăng ký', width: 160, textSize: 28 })

  const guest = row({ gap: 14, pin: { left: 24, top: 14 } }, [
    picture('coin', { width: 76, height: 76 }),
    column({ width: 240, gap: 0, align: 'start' }, [text('Chào bạn!', 'name'), text('Đăng nhập để chơi', 'caption')]),
    login,
    register,
  ])

  const player = row({ gap: 14, pin: { left: 19, top: 8 } }, [
    stack({ width: 86, height: 92 }, [avatar, profile, vipPlate(rank.node)]),
    column({ width: 234, gap: 0, align: 'start' }, [
      row({ gap: 4 }, [nickName, phoneNotice]),
      row({ gap: 5 }, [id, picture('icon-crown', { width: 22, height: 22 }), points]),
    ]),
  ])
  // The coin begins 6 outside the pill and is 76 wide, so it ends at 70. The padding of 76 keeps
  // the balance clear of it.
  const wallet = row({ width: 404, height: 64, padding: [0, 0, 0, 76], gap: 6, pin: { left: 390, top: 20 } }, [
    picture('pill-64', { pin: everywhere }),
    picture('coin', { width: 76, height: 76, pin: { left: -6, top: -6 } }),
    balance,
    text('ZOL', 'unit'),
    stack({ width: 0, pin: { right: 30, top: 32 } }, [topUp]),
  ])

  const back = icon('sign-left', 'Quay lại', { active: false, pin: { left: 24, top: 18 } })
  const buttons = {
    event: icon('icon-trophy', 'Sự kiện'),
    treasure: icon('icon-carrot', 'Săn kho báu'),
    news: icon('icon-newspaper', 'Tin tức'),
    inbox: icon('icon-envelope', 'Hộp thư'),
    setting: icon('icon-gear', 'Cài đặt'),
  }
  // The back button is left out of this row and joins the returned buttons only at the end,
  // because it stands alone at the left edge.
  const icons = row({ gap: 14, pin: { right: 24, top: 18 } }, Object.values(buttons))

  const lights = skeletonTop()
  const node = stack({ name: 'topBar', height: 120, pin: { left: 0, right: 0, top: 0 } }, [
    lights,
    guest,
    player,
    wallet,
    icons,
    back,
  ])
  const showBack = (shown: boolean) => {
    // The pins are moved by a difference, not set to a position. Without this check, a second call
    // with the same value would move the parts again.
    if (back.node.active === shown) return
    // Showing moves the player from 19 to 101 and the wallet from 390 to 472, and hiding subtracts
    // the same 82. The back button covers 24 to 92, so it fits before the player. Both rows need a
    // pin with a left value.
    for (const { pin } of [player, wallet]) pin!.left! += shown ? shift : -shift
    back.node.active = shown
  }
  return {
    node,
    skeletonTop: lights,
    nodeLogin: [guest],
    nodeLoginSuccess: [player, wallet],
    nickName,
    id,
    rank,
    points,
    avatar,
    profile,
    phoneNotice,
    balance,
    topUp,
    login,
    register,
    buttons: { ...buttons, back },
    showBack,
  }
}
