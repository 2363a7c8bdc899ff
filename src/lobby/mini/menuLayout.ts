/*
 * Lays out the mini-game menu as a column: two lines of game tiles, then a grid of four shortcuts.
 * Tiles and shortcuts get their press through leave, so the caller's close runs before the chosen
 * game or window opens.
 */
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { Windows } from '#core/windows/Windows'
import { column, grid, row } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { picture } from '#engine/widgets/picture'
import { destinations, firstEvent } from '../destinations'
import { TaiXiuTimer } from '../games/TaiXiuTimer'
import { Tile } from '../games/Tile'
import { miniGames } from './miniGames'

/** Games in the first line. The others stand in the middle of the second one. */
const inLine = 4
/**
 * Four tiles with three gaps take 4 * 139 + 3 * 14 = 598, close to the 2 * 291 + 14 = 596 of the
 * shortcuts below them.
 */
const tileSize = { width: 139, height: 180 }

const timer = () =>
  new TaiXiuTimer({
    size: 22,
    width: 70,
    height: 30,
    y: tileSize.height / 2 - 8,
    face: picture('plate-time', { pin: { left: 0, right: 0 } }),
  })

/** Every button of the menu also closes it. */
export function menuLayout(close: () => void): Node {
  const leave = (go: () => void) => () => {
    close()
    go()
  }
  // The seven games are later split into lines of 4 and 3. Only TAI_XIU carries a timer, and VQMM
  // goes to the wheel destination instead of joinGame.
  const games = miniGames.map(({ id, tile }) => {
    const game = new Tile(id, tile, tileSize, id === GameId.TAI_XIU ? [timer()] : [])
    game.onPress = leave(() => (id === GameId.VQMM ? destinations.wheel('') : LobbyController.joinGame(id)))
    return game
  })
  const shortcut = (text: string, go: () => void) =>
    button({ kind: 'night', text, height: 62, width: 291, textSize: 26, press: leave(go) })
  return column({ gap: 16, padding: [26, 30], pin: { right: 24, bottom: 96 } }, [
    picture('panel', { pin: everywhere }),
    column({ gap: 14 }, [row({ gap: 14 }, games.slice(0, inLine)), row({ gap: 14 }, games.slice(inLine))]),
    grid({ columns: 2, gap: 14 }, [
      shortcut('Game đối tác', () => Windows.show('outside-games')),
      shortcut('Đua TOP VIP', () => destinations.vip(firstEvent)),
      shortcut('TOP kho báu', () => destinations['treasure-top']('')),
      shortcut('Bảng TOP', () => Windows.show('top')),
    ]),
  ])
}
