/*
 * Puts together the window of a car race table from the rules, look, popups and pushes of its
 * neighbours. Each call of `create` makes a new window, and `build` gives it a track and a road
 * strip of its own. Past races reach both through the callback that is handed to `phiXePushes`.
 */
import { DDNA } from '#core/analytics'
import { DDNAShopName } from '#core/analytics/names'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { AudioPoolXocXoc } from '#core/sound/pools'
import { TableWindow } from '../kit/TableWindow'
import { look } from './look'
import { phiXePopups } from './popups'
import { phiXePushes } from './pushes'
import { RaceSign } from './RaceSign'
import { RoadStrip } from './RoadStrip'
import { phiXe } from './rules'
import { TrackView } from './TrackView'

/**
 * The same list goes to the loader and to the window, so a sheet that is added here reaches both.
 */
const sheets = ['table', 'tables', 'cardroom', 'phixe'] as const

/** Players who are not signed in see the sign-in form first. */
function transferClicked() {
  LobbyController.createShopView(ShopTab.TRANSFER)
  DDNA.shopEntered(DDNAShopName.TRANSFER)
}

export const load = sheetLoader(sheets)

export const create = () =>
  new TableWindow({
    rules: phiXe,
    look: look(),
    sheets,
    sounds: AudioPoolXocXoc,
    popups: phiXePopups,
    tools: [{ icon: 'icon-money-with-wings', caption: 'Chuyển ZOL', press: transferClicked }],
    isQuiet: true,
    // With 0 players the line is empty instead of showing a zero.
    subtitle: ({ players }) => (players ? `${players} người chơi` : ''),
    build: table => {
      const track = new TrackView(table)
      const road = new RoadStrip()
      return {
        ground: [track],
        front: [new RaceSign(table), road],
        pushes: phiXePushes(table, races => {
          road.draw(races)
          // Without past races the track gets 0, which is not a gate, because gates count from 1.
          track.stand(races[0]?.GateID ?? 0)
        }),
      }
    },
  })
