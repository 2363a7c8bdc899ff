/*
 * Builds scenes of the lobby and of two of its windows that need no server. The sample component
 * sits on the root node of the lobby's layout and plays the part of a session when it is enabled.
 * It gives the jackpots directly to the game list, and the account, the news and the round of Tai
 * Xiu to the controllers.
 */
import type { AccountInfo } from '#core/account'
import { GameId } from '#core/config/games'
import { configure } from '#core/config/settings'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { MINIController } from '#core/controllers/MINIController'
import { NotifyController } from '#core/controllers/NotifyController'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { lobbyLayout } from './root/lobbyLayout'

const account = {
  AccountID: 10_293_847,
  AccountName: 'hoangyen_88',
  Balance: 128_450_000,
  VP: 1_500_000,
  AvatarID: 1,
  IsFirstUseOtp: 1,
} as AccountInfo

const jackpots: [GameId, number][] = [
  [GameId.ZEV_ORO, 52_618_400],
  [GameId.RUVO_RAZO, 48_120_900],
  [GameId.RE_VOD, 31_405_200],
  [GameId.RUZA_DOR, 27_884_000],
  [GameId.DADER77, 9_214_500],
]

/** The lobby of a signed-in player, with sample data in place of the servers' news. */
class SampleLobby extends Component {
  private readonly ui = lobbyLayout()
  private seconds = 23

  constructor() {
    super()
    this.ui.node.attach(this)
  }

  /**
   * This runs after the constructor has built the layout, so the game list exists when the
   * jackpots are shown.
   */
  protected override onEnable() {
    LoginController.setLoginResponse(account)
    LoginController.setNextVPResponse({ RankID: 15, VP: 1_200_000 })
    LoginController.setLoginState(true)
    LobbyController.updateUILogin(false, false)
    LobbyController.topBarUpdateInfo()
    for (const [game, fund] of jackpots) this.ui.games.showJackpot(game, fund)
    const win = { GameID: 4, AccountName: 'minhquan_68', IsJackpot: false, PrizeValue: 52_400_000 }
    NotifyController.onGetNotifyResponse({ List: [win, win] })
    LobbyController.updateBetTotalTaiXiu({
      CurrentState: TaiXiuState.RESULT,
      TotalBetTai: 0,
      TotalBetXiu: 0,
      AmountHuTaiXiu: 864_250_000,
    })
    MINIController.updateTimerTx(this.seconds, TaiXiuState.BETTING)
    // The line above shows 23 at once. The first tick, a second later, lowers the number before it
    // is passed on and shows 22.
    this.every(1, () => MINIController.updateTimerTx(--this.seconds, TaiXiuState.BETTING))
  }
}

/**
 * The address is set before the lobby is built, because its views can send requests as soon as
 * they load.
 */
function lobby() {
  // No server has this address, so nothing replaces the sample data.
  configure({ address: '/nobody/{label}' })
  return new SampleLobby()
}

/**
 * The outer call only fixes the id; the window opens when the scene is called. Windows places it,
 * so the scene itself returns an empty node.
 */
const open = (id: string) => () => {
  Windows.show(id)
  return new Node()
}

export const scenes = { lobby, top: open('top'), rules: open('rules') }
