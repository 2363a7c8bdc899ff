/*
 * Builds the board that announces one jackpot win, with light and coins behind it and the game's
 * picture, the text and a close button on it. The children are listed from back to front. The
 * coins are returned beside the node because the caller starts them. newsOf is exported so that
 * the same sentence can be used outside the board.
 */
import type { JackpotWin } from '#core/controllers/LobbyController'
import { coinFountain } from '#core/kit/coinFountain'
import { Tool } from '#core/tool'
import { column, stack } from '#engine/layout'
import { closeButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { tileNamed } from '../games/catalogue'
import { gameShown } from './gameShown'

const size = { width: 640, height: 132 }
/**
 * Measured from the middle of the board. The rays use it too, so they stay centred behind the
 * picture.
 */
const pictureX = -222
/**
 * The text column is centred at 76, so it begins at 76 - 210 = -134. The picture, 120 wide around
 * -222, ends at -162 before it is tilted, so the two do not meet.
 */
const textWidth = 420
const light = '#ffb03a'

/**
 * A win by "MinhQuan" in "Ai Cập" reads "minhquan nổ hũ Hải Tặc".
 */
export const newsOf = ({ NickName, GameName }: JackpotWin) => `${NickName.toLowerCase()} nổ hũ ${gameShown(GameName)}`

/** The picture of the game. It reaches over the edge of the board. */
function gamePicture(win: JackpotWin) {
  // The tile is looked up by the name that players see, not by the server's name. If there is no
  // tile, a coin takes the same place and angle.
  const tile = tileNamed(gameShown(win.GameName))
  const place = { x: pictureX, y: 6, angle: 6 }
  return tile
    ? picture(tile, { ...place, width: 120, height: 156 })
    : picture('coin', { ...place, width: 110, height: 110 })
}

/** The news of a jackpot: the player, the amount and the game. */
export function lobbyEffectItem(win: JackpotWin, close: () => void) {
  const coins = coinFountain({ count: 18, width: 420 })
  const node = stack(size, [
    picture('glow', { width: 960, height: 340, tint: light, opacity: 170 }),
    picture('rays', { width: 420, height: 420, x: pictureX, tint: light, opacity: 120, additive: true }),
    coins,
    picture('board', size),
    gamePicture(win),
    column({ gap: 0, x: 76, y: -2, width: textWidth }, [
      text(newsOf(win), 'strong', { maxWidth: textWidth, colour: '#ffe9c4' }),
      numberLabel({ text: Tool.formatNumber(win.JackpotValue), size: 54, maxWidth: textWidth }),
    ]),
    closeButton({ width: 56, x: size.width / 2 - 6, y: size.height / 2 - 6, press: close }),
  ])
  return { node, coins }
}
