/*
 * Puts together whole screens of a slot for the stage page. Two of them run on a sample game that
 * has already joined a room: one shows the reels and answers each spin with the same fixed result,
 * the other shows the list of rooms. The third opens the full room view as a sandbox player.
 */
import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { slotPopups } from './popups/slotPopups'
import type { SpinData, SpinResult } from './results'
import { Messages } from './room/Messages'
import { playingScreen } from './room/playingScreen'
import { RoomView } from './room/RoomView'
import { roomPanel } from './room/roomPanel'
import { Scenery } from './room/Scenery'
import type { SlotSkin } from './SlotSkin'
import { sampleGame } from './sampleGame'
import type { SlotTheme } from './theme'

/**
 * A plain win without jackpot or free spins, so the player may spin again early. `DoubleSet` is
 * above 0, so a theme that offers doubling offers it here.
 */
const spin: SpinData = {
  SpinID: 88_210_458,
  SlotsData: [6, 4, 5, 7, 2, 5, 5, 5, 5, 6, 4, 7, 3, 1, 2],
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

/** All spins on the stage page have this result. */
const result: SpinResult = {
  AccountID: 1,
  RoomID: 2,
  BetValue: 1000,
  Account: { TotalStar: 123_575_000 },
  SpinData: spin,
  X2Game: { RoundPrize: 0, Step: 0 },
  AccumulateGame: { Kernel: 2, Antiquity: 5, EndTime: 274, PrizeValue: 0, Accumulate: 184_500, SpinID: 88_210_458 },
}

/** The reels and the popups of a slot, without a server. */
export function playingScene(skin: SlotSkin, gameId: string = GameId.ZEV_ORO) {
  const { game } = sampleGame(gameId)
  const playing = playingScreen(game, skin)
  const popups = stack({ pin: everywhere }, [])
  game.popups.setPopupView(popups, slotPopups(game, skin))
  // This stands in for the server's answer. Without it a spin would stay in the phase `asked`.
  game.on('asked', () => game.onResult(result))
  // Later children lie in front, so popups cover the reels and messages cover both.
  return stack({ pin: everywhere }, [new Scenery(game, skin), playing, popups, new Messages(game, skin.pictures)])
}

export function roomsScene(skin: SlotSkin, gameId: string = GameId.ZEV_ORO) {
  const { game } = sampleGame(gameId)
  return stack({ pin: everywhere }, [new Scenery(game, skin), roomPanel(game, skin).node])
}

/** The whole window of a slot. The sandbox is its server. */
export const sandboxScene = (theme: SlotTheme, skin: SlotSkin) => asPlayer('demo01', () => new RoomView(theme, skin))
