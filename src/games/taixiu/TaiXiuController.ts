import { BalanceController } from '#core/balance/BalanceController'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController } from '#core/controllers/LobbyController'
import { ViewHolder } from '#core/controllers/ViewHolder'
import { ResultCover } from '#core/kit/play/ResultCover'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import type { EffectName } from '#engine/sound/audio'
import type { JackpotClaim } from './jackpot/commands'
import type { BalancedTotals, PastSession, SessionInfo, Streak, TaiXiuBetSide } from './records'
import { noStakes, pastOf, type Stakes, stakesOf, withOwn } from './session'
import { type DiceTable, taiXiu, taiXiuMd5 } from './table'

/** The popups of a dice table that other games do not have. */
export type DicePopup = 'graph' | 'x250' | 'x250Detail' | 'jackpotHistory' | 'rule'

/**
 * A part of a table's window. The controller calls those of these methods that the part has: after every change, and
 * once when the part is added.
 */
export interface DiceView {
  updateInfo?(session: SessionInfo): void
  /** Whole seconds that are left in this phase. */
  updateTimerInfo?(seconds: number): void
  updateStakes?(stakes: Stakes): void
  /** The newest comes first. The present session is added when the player has seen its dice. */
  updateSessionHistory?(sessions: readonly PastSession[]): void
  /**
   * `active` tells whether the streak event is running. `setUserCord` gets how often in a row the player has won or
   * lost.
   */
  activeEventPH?(active: boolean): void
  setUserCord?(won: number, lost: number): void
  playEffectWin?(award: number): void
  showJackpot?(won: JackpotClaim): void
  updateConnection?(connected: boolean): void
}

/** The connection of a table. It is open as long as the lobby, even when the table's window is closed. */
export interface DicePortal {
  readonly alive: boolean
  connectHubTx(): void
  connectHubTxAuthorize(): boolean
  disconnectAndLogout(): void
  enterLobby(): boolean
  bet(amount: number, side: TaiXiuBetSide): boolean
}

/** The state of a dice table. It connects the table's window with its connection. */
export class DiceController {
  readonly popups = new PopupHost<DicePopup>()
  private readonly views = new Set<DiceView>()
  private readonly portal = new ViewHolder<DicePortal>()

  private session: SessionInfo | null = null
  private stakes = noStakes
  private seconds = 0
  private gameHistory: readonly PastSession[] = []
  private streak: Streak | null = null
  private connected = false
  /**
   * True after a lost connection: changes may have been missed, so the next session record replaces the stakes in any
   * phase.
   */
  private isBehind = true
  /** The last session whose dice the player has seen. */
  private revealed = 0
  /** Covers the result while the player has not seen the dice. */
  private readonly resultCover = new ResultCover()
  /** A jackpot that was won while the window was closed. It is celebrated when the window opens. */
  private jackpot: JackpotClaim | null = null

  private detailIndex = 0
  private isNan = false
  /** If two tables are open, only the front one plays sounds. */
  isFront = true

  constructor(readonly table: DiceTable) {}

  /** Returns a function that removes the view again. */
  add(view: DiceView) {
    this.views.add(view)
    if (this.session) view.updateInfo?.(this.session)
    view.updateStakes?.(this.session ? this.stakes : this.storedStakes())
    if (this.seconds) view.updateTimerInfo?.(this.seconds)
    view.updateSessionHistory?.(this.gameHistory)
    if (this.streak) tellStreak(view, this.streak)
    view.updateConnection?.(this.connected)
    this.celebrate()
    return () => void this.views.delete(view)
  }

  /** True while the table's window is open. */
  getIsOpen() {
    return this.views.size > 0
  }

  /** True while the window is open and the player has a stake in this session. */
  get isPlaying() {
    return this.getIsOpen() && this.stakes.own.some(stake => stake > 0)
  }

  // From the window to the connection

  setTaiXiuPortalView(portal: DicePortal) {
    this.portal.set(portal)
  }
  connectHubTx = () => this.portal.get()?.connectHubTx()
  connectHubTxAuthorize = () => this.portal.get()?.connectHubTxAuthorize() ?? false
  disconnectAndLogout = () => {
    this.jackpot = null
    // A win that the player has not seen must not be told to the next one.
    this.resultCover.forget()
    this.setStakes({ ...this.stakes, own: noStakes.own })
    this.portal.get()?.disconnectAndLogout()
  }
  enterLobby = () => this.portal.get()?.enterLobby() ?? false
  /** Returns false when the bet could not be sent. */
  bet = (amount: number, side: TaiXiuBetSide) => this.portal.get()?.bet(amount, side) ?? false

  // From the connection to the window

  updateInfo(session: SessionInfo) {
    const isNew = session.SessionID !== this.session?.SessionID
    this.session = session
    if (isNew || this.isBehind || session.CurrentState === TaiXiuState.BETTING) {
      const { total, own } = stakesOf(session)
      // The record is the same for all players, so it may not contain this player's stakes. Messages of their own tell them.
      const isTold = own.some(stake => stake > 0)
      this.setStakes({ total, own: isNew || (this.isBehind && isTold) ? own : this.stakes.own })
    }
    this.isBehind = false
    Tool.setItem(this.table.storageKey, JSON.stringify(session))
    this.tell(view => view.updateInfo?.(session))
  }

  updateTimerInfo(seconds: number) {
    this.seconds = seconds
    this.tell(view => view.updateTimerInfo?.(seconds))
  }

  updateBetInfo(side: TaiXiuBetSide, value: number) {
    this.setStakes(withOwn(this.stakes, side, value))
  }

  updateInfoCanCua({ BetTaiTotal, BetXiuTotal, UserBetTai, UserBetXiu }: BalancedTotals) {
    this.setStakes({ total: [BetTaiTotal, BetXiuTotal], own: [UserBetTai, UserBetXiu] })
  }

  updateSessionHistory(sessions: readonly PastSession[]) {
    const { session } = this
    this.gameHistory = session && this.isRevealed ? withSession(sessions, pastOf(session)) : sessions
    this.tell(view => view.updateSessionHistory?.(this.gameHistory))
  }

  updateStreak(streak: Streak) {
    this.streak = streak
    this.tell(view => tellStreak(view, streak))
  }

  updateConnection(connected: boolean) {
    this.connected = connected
    if (!connected) this.isBehind = true
    this.tell(view => view.updateConnection?.(connected))
  }

  /** The new balance is stored already. It is shown together with the win. */
  playEffectWin(award: number) {
    this.resultCover.whenSeen(() => {
      this.tell(view => view.playEffectWin?.(award))
      BalanceController.showBalance()
    })
  }

  /** Somebody has won the jackpot of the present session. */
  showJackpot() {
    if (!this.session) return
    const { AmountHuTaiXiu = 0, SessionID } = this.session
    this.jackpot = { session_id: SessionID, jackpot_amount: AmountHuTaiXiu }
    this.resultCover.whenSeen(() => this.celebrate())
  }

  private celebrate() {
    const { jackpot } = this
    const view = [...this.views].find(view => view.showJackpot)
    if (!jackpot || !view) return
    this.jackpot = null
    view.showJackpot?.(jackpot)
  }

  // The dice

  cover() {
    this.resultCover.cover()
  }

  /** Shows everything that had to wait for the dice. */
  uncover() {
    this.resultCover.reveal()
  }

  /** True when the player has seen the dice of the present session. */
  get isRevealed() {
    return this.session !== null && this.session.SessionID === this.revealed
  }

  /** Called when the player has seen the dice. Only the first call for a session counts. */
  reveal() {
    const { session } = this
    if (session && !this.isRevealed) {
      this.revealed = session.SessionID
      this.updateSessionHistory(this.gameHistory)
      LobbyController.refreshAccountInfo()
    }
    this.uncover()
  }

  /** While the dice are covered, the new balance would reveal them. It is requested later, in `reveal`. */
  refreshAccountInfo() {
    if (!this.resultCover.isCovered) LobbyController.refreshAccountInfo()
  }

  // State that the views share

  playCue(effect: EffectName) {
    if (this.isFront) playCue(effect)
  }

  getSID = () => this.session?.SessionID ?? 0
  getGameHistory = () => this.gameHistory
  getDetailIndex = () => this.detailIndex
  setDetailIndex(index: number) {
    this.detailIndex = index
  }
  /** True when the player uncovers the dice himself. */
  getIsNan = () => this.isNan
  setIsNan(isNan: boolean) {
    this.isNan = isNan
  }

  private setStakes(stakes: Stakes) {
    this.stakes = stakes
    this.tell(view => view.updateStakes?.(stakes))
  }

  /**
   * The stakes of all players, from the last time the client was open. The player's own are left out, because they may
   * belong to another account.
   */
  private storedStakes(): Stakes {
    try {
      const session = JSON.parse(Tool.getItem(this.table.storageKey) ?? '') as SessionInfo
      return { ...noStakes, total: stakesOf(session).total }
    } catch {
      return noStakes
    }
  }

  private tell(what: (view: DiceView) => void) {
    for (const view of [...this.views]) what(view)
  }
}

function tellStreak(view: DiceView, { IsEventDragon, CordWin, CordLost }: Streak) {
  view.activeEventPH?.(IsEventDragon)
  if (IsEventDragon) view.setUserCord?.(CordWin, CordLost)
}

/** Adds the session whose dice the player has just seen, if the server has not sent it yet. */
function withSession(sessions: readonly PastSession[], seen: PastSession) {
  const isIn = seen.DiceSum === 0 || sessions.some(({ SessionId }) => SessionId === seen.SessionId)
  return isIn ? sessions : [seen, ...sessions]
}

export const TaiXiuController = new DiceController(taiXiu)
export const TaiXiuMd5Controller = new DiceController(taiXiuMd5)

/** They open the popups of the two tables. */
export const TaiXiuMainController = TaiXiuController.popups
export const TaiXiuMd5MainController = TaiXiuMd5Controller.popups
