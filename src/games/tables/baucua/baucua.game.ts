/*
 * Assembles the bau cua window from its rules, look, sounds and popups. For each table it makes
 * one road, which is both shown in front and fed by the push with past throws, next to the bowl,
 * the jackpot sign and the button beside it.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
import { AudioPoolXocXoc } from '#core/sound/pools'
import { picture } from '#engine/widgets/picture'
import { BowlView } from '../kit/BowlView'
import { jackpotSign } from '../kit/jackpotSign'
import { NanButton } from '../kit/NanButton'
import { TableWindow } from '../kit/TableWindow'
import { type DiceRecord, DiceRoad } from './DiceRoad'
import { animalDice } from './dice'
import { look } from './look'
import { bauCuaPopups } from './popups'
import { bauCuaPushes } from './pushes'
import { bauCua } from './rules'

const sheets = ['table', 'tables', 'cardroom', 'baucua'] as const

export const load = sheetLoader(sheets)

export const create = () =>
  new TableWindow({
    rules: bauCua,
    look: look(),
    sheets,
    sounds: AudioPoolXocXoc,
    popups: bauCuaPopups,
    // Phases other than these two give undefined instead of a text.
    phaseMessage: phase => (phase === 'bet' ? 'Xin mời đặt cược!' : phase === 'open' ? 'Mở bát' : undefined),
    build: table => {
      const road = new DiceRoad()
      return {
        ground: [picture('baucua-table', { y: 40 })],
        front: [
          jackpotSign(table),
          new BowlView(table, { y: 216, scale: 0.76, ...animalDice() }),
          new NanButton(table, { x: -652, y: 214 }),
          road,
        ],
        pushes: {
          ...bauCuaPushes(table),
          // A null list is drawn as an empty one. That hides the dice of the road, and the road
          // then ignores the answer to its own first request.
          [MethodHubOnName.GAME_HISTORY]: (records: DiceRecord[] | null) => road.draw(records ?? []),
        },
      }
    },
  })
