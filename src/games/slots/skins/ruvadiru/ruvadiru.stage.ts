import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { BonusPrizeId } from '../../engine/bonus/BonusPrizeId'
import { slotPopups } from '../../engine/popups/slotPopups'
import { sampleBonus, sampleGame } from '../../engine/sampleGame'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { create, ruvadiru } from './ruvadiru.game'

const { P_KEY, P_LUCK, P_X4, P_X10 } = BonusPrizeId

/** A bonus game after two picks. The player has found a key and a prize, and his next pick leads to the chests. */
function bonus() {
  const { game } = sampleGame(GameId.RUVADIRU)
  const screen = stack({ pin: everywhere }, [])
  game.popups.setPopupView(screen, slotPopups(game, ruvadiru))
  const kinds = [P_KEY, P_X4, P_LUCK, P_KEY, P_X10, P_X4]
  const BonusData = kinds.map(PrizeID => ({ PrizeID, PrizeValue: PrizeID === P_KEY ? 0 : 15_000, Multiplier: 1 }))
  const picked = { CurrentStep: 2, Position: '3,9,' }
  game.openBonus({ ...sampleBonus, ...picked, BonusData, Multiplier: 1, TotalStep: kinds.length })
  return screen
}

export const scenes = {
  /** The whole game, with the sandbox as its server. The other scenes need no server. */
  ruvadiru: asPlayer('demo01', () => create(GameId.RUVADIRU)),
  ruvadiruGame: () => playingScene(ruvadiru, GameId.RUVADIRU),
  ruvadiruRooms: () => roomsScene(ruvadiru, GameId.RUVADIRU),
  ruvadiruBonus: bonus,
}
