/*
 * Lays out the profile page: a card with the avatar, name and nation on the left, and two purses
 * above four lines on the right. It returns the parts by name and sets no handlers; `ProfileView`
 * fills in the texts and connects the buttons.
 */
import { Config } from '#core/config'
import { NationCode } from '#core/config/nations'
import { AvatarView } from '#core/kit/AvatarView'
import { purse } from '#core/kit/purse'
import { accountPageSize } from '#core/windows/AccountTabs'
import { type FrameName, numberedFrame } from '#engine/frames'
import { column, row, space, stack } from '#engine/layout'
import { type Child, everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { dropdown } from '#engine/widgets/dropdown'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

const cardWidth = 290
/**
 * The list gets what the card and the gap of 20 leave, and two purses with a gap of 14 share it. A
 * page 1000 wide would give a list of 690 and purses of 338.
 */
const listWidth = accountPageSize.width - cardWidth - 20
const purseWidth = (listWidth - 14) / 2

/** One line: a name, its present value, and a button to change it. */
function line(icon: FrameName, name: string, action: string) {
  // The title is returned as well, because the password line changes its name for players who have
  // no password yet.
  const title = text(name, 'strong')
  const value = label({ style: 'caption', maxWidth: 330 })
  const change = button({ kind: 'azure', text: action, height: 62, width: 170, textSize: 26 })
  // The `space` between the texts and the button takes up the free width, so the buttons of all
  // lines stand under each other at the right edge, however long the values are.
  const node = row({ width: listWidth, height: 98, gap: 16, padding: [0, 18] }, [
    picture('row-light', { pin: everywhere }),
    picture(icon, { width: 52, height: 52 }),
    column({ gap: 4, align: 'start' }, [title, value]),
    space(),
    change,
  ])
  return { node, title, value, change }
}

/**
 * `others` are laid over the information in the same area, so the caller must keep just one of
 * them active at a time.
 */
export function profileLayout(others: readonly Child[]) {
  const avatar = new AvatarView({ width: 156 })
  const changeAvatar = button({ kind: 'azure', text: 'Đổi ảnh', height: 62, width: 180, textSize: 26 })
  const name = label({ style: 'name', maxWidth: cardWidth - 30 })
  const id = text('', 'caption')
  // The flags are frames picked by the nation's index, so the sheet 'flags' has to be loaded
  // before this list is shown.
  const nation = dropdown({
    caption: 'Quốc gia',
    placeholder: 'Chọn quốc gia',
    options: Object.values(NationCode).map(value => ({
      value,
      text: Config.getNationByNationCode(value),
      icon: numberedFrame('flag', Config.getIndexByNation(value)),
    })),
    width: cardWidth - 36,
  })
  // The width is the same as the dropdown's, 290 - 36 = 254, which leaves 18 on each side of the
  // card.
  const vip = button({ kind: 'night', text: 'Quyền lợi VIP', icon: 'icon-crown', height: 62, width: cardWidth - 36 })
  const card = column({ width: cardWidth, height: accountPageSize.height, gap: 12, justify: 'center' }, [
    picture('well', { pin: everywhere }),
    avatar,
    name,
    id,
    changeAvatar,
    new Node({ height: 6 }),
    nation,
    vip,
  ])

  const balance = purse({ width: purseWidth, name: 'Số dư', small: true })
  // The button sits inside the safe's purse as `more`, but it is returned on its own so that the
  // view can give it a handler.
  const openSafe = iconButton({
    face: 'icon-button',
    icon: 'sign-right',
    iconSize: 26,
    caption: 'Mở két an toàn',
    width: 56,
  })
  const safe = purse({
    width: purseWidth,
    name: 'Két an toàn',
    icon: 'icon-locked-with-key',
    small: true,
    more: openSafe,
  })
  // The button texts here are those for something not yet linked. `showInfo` replaces them
  // according to the account.
  const phone = line('icon-mobile-phone', 'Số điện thoại', 'Thêm')
  const telegram = line('icon-code-bot', 'OTP Telegram', 'Kết nối')
  const app = line('icon-code-app', 'App OTP', 'Liên kết')
  const password = line('icon-locked', 'Mật khẩu', 'Đổi')

  // 'between' spreads the purses and the four lines over the full height of the page, so the list
  // ends level with the card.
  const info = row({ ...accountPageSize, gap: 20 }, [
    card,
    column({ width: listWidth, height: accountPageSize.height, justify: 'between' }, [
      row({ width: listWidth, gap: 14 }, [balance.node, safe.node]),
      ...[phone, telegram, app, password].map(({ node }) => node),
    ]),
  ])
  const node = stack(accountPageSize, [info, ...others])
  return {
    node,
    info,
    avatar,
    changeAvatar,
    name,
    id,
    nation,
    vip,
    balance,
    safe,
    openSafe,
    phone,
    telegram,
    app,
    password,
  }
}
