/*
 * Builds the window of this table and leads the server's pushes to its views. Phase records go
 * through the shared phasePushes, and the reel then follows the table's phases by itself. Past
 * results go to the road and the four jackpot dice to the reel.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { LocationController } from '#core/location/LocationController'
import { MethodHubOnName } from '#core/net/methods'
import { AudioPoolXocXoc } from '#core/sound/pools'
import { picture } from '#engine/widgets/picture'
import { BowlView } from '../kit/BowlView'
import { NanButton } from '../kit/NanButton'
import { phasePushes } from '../kit/phasePushes'
import { TableWindow } from '../kit/TableWindow'
import { fourCoins } from './coins'
import { JackpotReel } from './JackpotReel'
import { look } from './look'
import { xocDiaPopups } from './popups'
import type { JackpotDice } from './ReelDice'
import { RoadBoard } from './RoadBoard'
import { RoomPicker } from './RoomPicker'
import { XXState, xocDia } from './rules'

const sheets = ['table', 'tables', 'cardroom', 'xocdia'] as const

export const load = sheetLoader(sheets)

export const create = () =>
  new TableWindow({
    rules: xocDia,
    look: look(),
    sheets,
    sounds: AudioPoolXocXoc,
    popups: xocDiaPopups,
    settings: [{ text: 'Cho phép vị trí', icon: 'xocdia-place', press: () => LocationController.openSettings() }],
    build: table => {
      // The road and the reel are kept in variables because each is used twice: as a view in front
      // and as the receiver of a push.
      const road = new RoadBoard()
      const reel = new JackpotReel(table)
      return {
        ground: [picture('xocdia-table', { y: 40 })],
        front: [
          reel,
          new BowlView(table, { y: 128, ...fourCoins() }),
          new NanButton(table, { x: -652, y: 214 }),
          road,
          new RoomPicker(),
        ],
        pushes: {
          ...phasePushes(table, XXState.OPEN_PLATE),
          // Each code is a number of black coins. A null history is drawn like an empty one.
          [MethodHubOnName.GAME_HISTORY]: (codes: number[] | null) => road.draw(codes ?? []),
          // These dice may come before or after the bowl is lifted. The reel keeps them until it
          // stops, and setResult applies the current phase again for those that come late.
          [MethodHubOnName.MINI_SESSION_INFO]: (dice: JackpotDice) => reel.setResult(dice),
        },
      }
    },
  })
