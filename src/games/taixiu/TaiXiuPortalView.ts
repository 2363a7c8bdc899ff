import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { type EventWinners, LobbyTaiXiuController } from '#core/controllers/LobbyTaiXiuController'
import { LoginController } from '#core/controllers/LoginController'
import { MINIController } from '#core/controllers/MINIController'
import { BetNews } from '#core/kit/play/BetNews'
import { Countdown } from '#core/kit/play/Countdown'
import { GameConnection } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { usualPushes } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { signInEnded, signInTried } from '#core/session/signedIn'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { now } from '#engine/wallclock'
import type {
  BalancedTotals,
  OwnBet,
  PastSession,
  ReturnedBet,
  SessionInfo,
  Streak,
  TaiXiuBetSide,
  WinResult,
} from './records'
import { stakesOf } from './session'
import { type DiceController, type DicePortal, TaiXiuController, TaiXiuMd5Controller } from './TaiXiuController'

/** Milliseconds. A table sends its session once a second, so after this time something is wrong. */
const longestSilence = 4000

/** Seconds. The server sometimes reports a longer countdown, which is wrong. */
const longestPhase = 60

/**
 * Keeps a table connected while the lobby is open. A guest who signs in stays connected as a guest: only when the window
 * opens, the table is told that he plays here. Otherwise it would throw him out of a game on another device.
 */
export class TaiXiuPortalView extends Component implements DicePortal {
  private readonly countdown = new Countdown(longestPhase)
  private readonly connection: GameConnection
  private readonly ownNews = new BetNews()
  private isAuthorized = false
  private info: SessionInfo | null = null
  private toldAt = 0
  private shownSeconds = 0
  /** The winners who have summoned the dragon, until they are shown. */
  private winners: EventWinners | null = null

  constructor(private readonly controller: DiceController = TaiXiuController) {
    super()
    this.connection = new GameConnection({
      hub: controller.table.hub,
      quiet: true,
      onOpen: () => {
        // The waiting time for messages starts again.
        this.toldAt = now()
        controller.updateConnection(true)
        // When the line of a device in the lobby returns, it must not throw the player out where he plays now.
        if (this.isAuthorized && controller.getIsOpen()) this.enterLobby()
      },
      pushes: { ...usualPushes(controller.table.id, text => this.say(text)), ...this.pushes },
      onClose: () => controller.updateConnection(false),
    })
  }

  protected override onLoad() {
    this.node.attach(this.connection)
    this.controller.setTaiXiuPortalView(this)
    this.addCleanup(device.onForeground(() => this.onWake()))
    void this.connect()
  }

  /**
   * A player who has loaded the page again may have a bet here. With his token the table tells him whether it wins. While
   * his sign-in is slow, the lobby already has the countdown that guests get.
   */
  private async connect() {
    await this.whileAlive(signInTried())
    // A quick player opens the window before this code is loaded, or while it waits.
    if (this.controller.getIsOpen()) this.connectHubTxAuthorize()
    else this.connectHubTx()
    if (LoginController.getLoginState()) return
    await this.whileAlive(signInEnded())
    if (LoginController.getLoginState() && !this.isAuthorized) this.connectHubTx()
  }

  connectHubTx() {
    this.isAuthorized = false
    this.open()
  }

  /**
   * Connects with the player's token, for the window, and then enters the lobby of the table. Returns true, and does
   * nothing, when it has connected for a window before.
   */
  connectHubTxAuthorize() {
    if (this.isAuthorized) return true
    this.isAuthorized = true
    this.open()
    return false
  }

  disconnectAndLogout() {
    this.isAuthorized = false
    this.cancelTimers()
    this.connection.close()
    this.controller.updateConnection(false)
  }

  enterLobby() {
    return this.connection.hub.enterLobby()
  }

  bet(amount: number, side: TaiXiuBetSide) {
    return this.ownNews.send(this.connection, hub => hub.bet(amount, side), tellBetEnd)
  }

  protected override update() {
    const { seconds } = this.countdown
    if (seconds === this.shownSeconds || !this.info) return
    this.shownSeconds = seconds
    if (seconds < 1) return
    this.controller.updateTimerInfo(seconds)
    if (this.feedsLobby) MINIController.updateTimerTx(seconds, this.info.CurrentState)
  }

  /** The lobby shows the stakes and the countdown of the plain table only. */
  private get feedsLobby() {
    return this.controller.table.id === GameId.TAI_XIU
  }

  /** Connects with the token that the player has now. The table keeps its stakes and dice in the meantime. */
  private open() {
    this.controller.updateConnection(false)
    this.connection.open()
  }

  /**
   * After the phone has slept, a dead connection may still look open. If no session has arrived for a while, a new
   * connection is opened.
   */
  private onWake() {
    if (this.connection.isOpen && now() - this.toldAt > longestSilence) this.open()
  }

  private readonly pushes: Pushes = {
    [MethodHubOnName.SESSION_INFO]: (info: SessionInfo) => this.onSessionInfo(info),
    [MethodHubOnName.GAME_HISTORY]: (sessions: PastSession[] | null) => {
      if (sessions) this.controller.updateSessionHistory(sessions)
    },
    [MethodHubOnName.BET_OF_ACCOUNT]: ({ BetSide, BetValue }: OwnBet) =>
      this.controller.updateBetInfo(BetSide, BetValue),
    [MethodHubOnName.BET_SUCCESS]: ({ BetSide, BetValue }: OwnBet, balance: number) => {
      this.ownNews.arrived()
      this.say('Đặt cược thành công!', true)
      this.controller.updateBetInfo(BetSide, BetValue)
      BalanceController.setBalance(balance)
    },
    [MethodHubOnName.WIN_RESULT]: (win: WinResult) => this.onWin(win),
    [MethodHubOnName.EVENT_RETURN_CANCUA_TAIXIU]: ({ BetSide, AmountAfterRefund, Award, Balance }: ReturnedBet) => {
      this.controller.updateBetInfo(BetSide, AmountAfterRefund)
      BalanceController.updateRealBalance(Balance)
      this.controller.playEffectWin(Award)
    },
    [MethodHubOnName.EVENT_RETURN_CANCUA_TAIXIU_TOTAL]: (totals: BalancedTotals) => {
      this.controller.updateInfoCanCua(totals)
      if (this.info) this.tellLobby(this.info, [totals.BetTaiTotal, totals.BetXiuTotal], true)
    },
    [MethodHubOnName.MESSAGE_CACAN]: () => this.say('Trả Tiền Cân Cửa'),
    [MethodHubOnName.CORD_ACCOUNT_INFO]: (streak: Streak) => this.controller.updateStreak(streak),
    [MethodHubOnName.EVENT_WINNER_RESULT]: (winners: EventWinners) => {
      if (winners.IsSummonDragonWin || winners.IsSummonDragonLost) this.winners = winners
      this.celebrate()
    },
    [MethodHubOnName.SHOW_JACKPOT]: () => this.controller.showJackpot(),
    [MethodHubOnName.SUMMON_DRAGON_AWARD]: () => LobbyController.refreshAccountInfo(),
  }

  private onSessionInfo(info: SessionInfo) {
    this.info = info
    this.toldAt = now()
    this.countdown.set(info.Ellapsed, `${info.SessionID} ${info.CurrentState}`)
    this.controller.updateInfo(info)
    if (this.feedsLobby) this.tellLobby(info, stakesOf(info).total)
    else LobbyTaiXiuController.updateMd5Totals(info.TotalBetTai, info.TotalBetXiu)
    // The next frame may come late, but the seconds must be shown together with this phase.
    this.update()
    this.celebrate()
  }

  /**
   * Shows who has summoned the dragon. While the player has a stake at a table, this waits until the session is over.
   */
  private celebrate() {
    if (!this.winners || TaiXiuController.isPlaying || TaiXiuMd5Controller.isPlaying) return
    LobbyTaiXiuController.eventWinnerResult = this.winners
    this.winners = null
    // A player in another game is not disturbed.
    if (LobbyController.checkLobbyActive() || this.controller.getIsOpen()) LobbyController.createFxSummonDragon()
  }

  private tellLobby(
    { CurrentState, AmountHuTaiXiu }: SessionInfo,
    [TotalBetTai, TotalBetXiu]: readonly [number, number],
    isRefundTotal = false,
  ) {
    LobbyController.updateBetTotalTaiXiu({ CurrentState, AmountHuTaiXiu, TotalBetTai, TotalBetXiu, isRefundTotal })
  }

  /** The new balance is stored at once, because checks need it. It is shown when the player has seen the dice. */
  private onWin({ Award, Balance }: WinResult) {
    const { TIME_WAIT_DICE_ANIMATION, TIME_WAIT_SHOW_WIN_RESULT_NAN } = this.controller.table.config
    const wait = this.controller.getIsNan() ? TIME_WAIT_SHOW_WIN_RESULT_NAN : TIME_WAIT_DICE_ANIMATION
    BalanceController.updateRealBalance(Balance)
    this.after(wait, () => this.controller.playEffectWin(Award))
  }

  /** Most messages are shown only while the table's window is open. */
  private say(text: string, isDone = false) {
    if (!text || !(this.controller.getIsOpen() || this.controller.table.speaksWhileClosed)) return
    if (isDone) PopupController.showMessage(text)
    else PopupController.showNote(text)
  }
}

export class TaiXiuMd5PortalView extends TaiXiuPortalView {
  constructor() {
    super(TaiXiuMd5Controller)
  }
}
