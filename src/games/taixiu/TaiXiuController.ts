import { BalanceController } from '#core/balance/BalanceController'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController } from '#core/controllers/LobbyController'
import { ViewHolder } from '#core/controllers/ViewHolder'
import { Suspense } from '#core/kit/play/Suspense'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import type { EffectName } from '#engine/sound/audio'
import type { JackpotClaim } from './jackpot/commands'
import type { BalancedTotals, PastSession, SessionInfo, Streak, TaiXiuBetSide } from './records'
import { noStakes, pastOf, type Stakes, stakesOf, withOwn } from './session'
import { type DiceTable, taiXiu, taiXiuMd5 } from './table'

/** The popups over a dice table, besides those that most games have. */
export type DicePopup = 'graph' | 'x250' | 'x250Detail' | 'jackpotHistory' | 'rule'

/** A part of a table's window. It is told what it has an operation for, and at once how things stand when it comes. */
export interface DiceView {
  updateInfo?(session: SessionInfo): void
  /** Whole seconds left in the phase. */
  updateTimerInfo?(seconds: number): void
  updateStakes?(stakes: Stakes): void
  /** Newest first. The session on the table joins when its dice have been seen. */
  updateSessionHistory?(sessions: readonly PastSession[]): void
  /** Whether the streak event runs, and how often in a row the player has won or lost. */
  activeEventPH?(active: boolean): void
  setUserCord?(won: number, lost: number): void
  playEffectWin?(award: number): void
  showJackpot?(won: JackpotClaim): void
  updateConnection?(connected: boolean): void
}

/** The table's connection. It runs from the lobby's first moment on, whether or not the window is open. */
export interface DicePortal {
  readonly alive: boolean
  connectHubTx(): void
  connectHubTxAuthorize(): boolean
  disconnectAndLogout(): void
  enterLobby(): boolean
  bet(amount: number, side: TaiXiuBetSide): boolean
}

/** What is known of one dice table, and the way between its connection and its window. */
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
  /** The next record sets the stakes whatever its phase: nobody knows what was missed. */
  private isBehind = true
  /** The session whose dice have been seen. */
  private revealed = 0
  /** While the dice lie on the table and are still to be seen. */
  private readonly suspense = new Suspense()
  /** Won while the window was closed: the next one that opens celebrates it. */
  private jackpot: JackpotClaim | null = null

  private detailIndex = 0
  private isNan = false
  /** Of two tables, only the front one is heard. */
  isFront = true

  constructor(readonly table: DiceTable) {}

  /** Returns the way to take the view off again. */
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

  /** The window stands open. */
  getIsOpen() {
    return this.views.size > 0
  }

  /** The window stands open with a stake of the player's on its table. */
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
    this.portal.get()?.disconnectAndLogout()
  }
  enterLobby = () => this.portal.get()?.enterLobby() ?? false
  /** Tells whether the bet went out. */
  bet = (amount: number, side: TaiXiuBetSide) => this.portal.get()?.bet(amount, side) ?? false

  // From the connection to the window

  updateInfo(session: SessionInfo) {
    const isNew = session.SessionID !== this.session?.SessionID
    this.session = session
    if (isNew || this.isBehind || session.CurrentState === TaiXiuState.BETTING) this.setStakes(stakesOf(session))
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
    const isKnown = !session || session.SessionID !== this.revealed
    this.gameHistory = isKnown ? sessions : withSession(sessions, pastOf(session))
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

  /** The balance is stored already; it shows together with the win. */
  playEffectWin(award: number) {
    this.suspense.whenSeen(() => {
      this.tell(view => view.playEffectWin?.(award))
      BalanceController.updateBalance(BalanceController.getBalance())
    })
  }

  /** The fund of the session on the table is won. */
  showJackpot() {
    if (!this.session) return
    const { AmountHuTaiXiu = 0, SessionID } = this.session
    this.jackpot = { session_id: SessionID, jackpot_amount: AmountHuTaiXiu }
    this.suspense.whenSeen(() => this.celebrate())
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
    this.suspense.cover()
  }

  /** Lets out what waited for the dice. */
  uncover() {
    this.suspense.reveal()
  }

  /** The player has seen the dice. It counts once a session, whichever way it comes. */
  reveal() {
    const { session } = this
    if (session && session.SessionID !== this.revealed) {
      this.revealed = session.SessionID
      this.updateSessionHistory(this.gameHistory)
      LobbyController.refreshAccountInfo()
    }
    this.uncover()
  }

  /** The new balance would give covered dice away. Uncovering them asks for it. */
  refreshAccountInfo() {
    if (!this.suspense.isCovered) LobbyController.refreshAccountInfo()
  }

  // What views tell each other

  playCue(effect: EffectName) {
    if (this.isFront) playCue(effect)
  }

  getSID = () => this.session?.SessionID ?? 0
  getGameHistory = () => this.gameHistory
  getDetailIndex = () => this.detailIndex
  setDetailIndex(index: number) {
    this.detailIndex = index
  }
  /** The player uncovers the dice by hand. */
  getIsNan = () => this.isNan
  setIsNan(isNan: boolean) {
    this.isNan = isNan
  }

  private setStakes(stakes: Stakes) {
    this.stakes = stakes
    this.tell(view => view.updateStakes?.(stakes))
  }

  /** All players' of the last run. The player's own may have been another player's. */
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

/** The dice may have been seen before the server tells them as history. */
function withSession(sessions: readonly PastSession[], seen: PastSession) {
  const isIn = seen.DiceSum === 0 || sessions.some(({ SessionId }) => SessionId === seen.SessionId)
  return isIn ? sessions : [seen, ...sessions]
}

export const TaiXiuController = new DiceController(taiXiu)
export const TaiXiuMd5Controller = new DiceController(taiXiuMd5)

/** The hosts of their popups. */
export const TaiXiuMainController = TaiXiuController.popups
export const TaiXiuMd5MainController = TaiXiuMd5Controller.popups
