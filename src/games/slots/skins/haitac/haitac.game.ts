import { sheetLoader } from '#core/kit/play/sheetLoader'
import { picturesOf } from '../../engine/pictures'
import { RoomView } from '../../engine/room/RoomView'
import type { SlotSkin } from '../../engine/SlotSkin'
import { themeOf } from '../../engine/theme'
import { haitacPopups } from './popups/popups'
import { WinBanner } from './WinBanner'
import { WODSpinView } from './WODSpinView'

const sheets = ['slots', 'haitac', 'haitaccave']

export const load = sheetLoader(sheets)

export function haitac(): SlotSkin {
  const pictures = picturesOf('haitac')
  const banner = new WinBanner(pictures.mascot)
  return {
    title: 'Hải Tặc',
    sheets,
    pictures,
    aside: () => banner,
    spinView: (game, parts) => new WODSpinView(game, parts, banner),
    popups: haitacPopups,
  }
}

export const create = (gameId: string) => new RoomView(themeOf(gameId), haitac())
