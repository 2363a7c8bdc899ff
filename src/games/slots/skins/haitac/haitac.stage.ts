import { stack } from '#engine/layout'
import type { SpinData, SpinResult } from '../../engine/results'
import { Messages } from '../../engine/room/Messages'
import { playingScreen } from '../../engine/room/playingScreen'
import { roomPanel } from '../../engine/room/roomPanel'
import { Scenery } from '../../engine/room/Scenery'
import { sampleGame } from '../../engine/sampleGame'
import { haitac } from './haitac.game'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }

const spin: SpinData = {
  SpinID: 88_210_458,
  SlotsData: [6, 9, 5, 7, 10, 5, 5, 1, 5, 8, 4, 7, 3, 9, 2],
  PrizeLines: [{ LineID: 1, Items: [6, 7, 8, 9] }],
  PaylinePrize: 1_250_000,
  TotalPrize: 1_250_000,
  IsJackpot: false,
  Jackpot: 52_618_400,
  TotalFreeSpin: 0,
  FreeCoefficient: 0,
  DoubleSet: 1_250_000,
  TotalBet: 25_000,
}

/** Every spin ends alike. */
const result: SpinResult = {
  AccountID: 1,
  RoomID: 2,
  BetValue: 1000,
  Account: { TotalStar: 123_575_000 },
  SpinData: spin,
  X2Game: { RoundPrize: 0, Step: 0 },
}

function haitacGame() {
  const { game } = sampleGame()
  const skin = haitac()
  const playing = playingScreen(game, skin)
  const popups = stack({ pin: everywhere }, [])
  game.popups.setPopupView(popups, skin.popups(game))
  game.on('asked', () => game.onResult(result))
  return stack({ pin: everywhere }, [new Scenery(skin.pictures), playing, popups, new Messages(game, skin.pictures)])
}

function haitacRooms() {
  const { game } = sampleGame()
  const skin = haitac()
  return stack({ pin: everywhere }, [new Scenery(skin.pictures), roomPanel(game, skin).node])
}

export const scenes = { haitacGame, haitacRooms }
