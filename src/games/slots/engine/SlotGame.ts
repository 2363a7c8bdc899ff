import { BalanceController } from '#core/balance/BalanceController'
import { balanceFor } from '#core/balance/funds'
import { GameMessage } from '#core/config/messages'
import { LobbyController } from '#core/controllers/LobbyController'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { tellBetEnd, tellDoubt } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import type { Hub } from '#core/net/Hub'
import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import type { SlotEvents } from './events'
import type { BonusGame, JoinGame, SpinResult, X2Game, X2Result } from './results'
import { canSpin, firstState, isSpining, type SlotState, totalBetOf } from './state'
import { allLines, type SlotTheme, trialRoom } from './theme'

/** The popups that only slots have. `helpMiniGame` shows the rules of free spins. */
export type SlotPopup = 'setting' | 'bonusGame' | 'x2Game' | 'helpMiniGame'

/** What the server still has to send. The result of a spin is not among these: for it there is the phase `asked`. */
type Owed = 'room' | 'bonusEnd' | 'x2Result'

/**
 * The state and rules of a slot. It shows nothing itself: views and popups read `state`, listen to its events and call
 * its functions.
 */
export class SlotGame extends Emitter<SlotEvents> {
  readonly popups = new PopupHost<SlotPopup>()
  private current: SlotState = firstState
  private readonly owed = new Set<Owed>()

  constructor(
    readonly theme: SlotTheme,
    private readonly connection: GameCalls,
  ) {
    super()
  }

  get state() {
    return this.current
  }

  // Rooms

  /** Asks the server for a room. 0 means trial play. */
  enterRoom(id: number) {
    if (this.isWaiting) return
    const call = this.connection.call(roomCall(id), ({ is }) => is === 'refused' && this.roomAnswered())
    if (call === null) return PopupController.showMessageError(noAnswerText)
    PopupController.showBusy(this)
    this.expect('room')
  }

  /** Enters the first room if the player has not chosen one. */
  enterFirstRoom() {
    if (!this.state.room) this.enterRoom(this.theme.rooms[0]!)
  }

  /**
   * Asks for the player's room again, after a lost connection or when the server has refused a call. The answer
   * contains the present state of the game.
   */
  retakeRoom() {
    const { room, isChoosingRoom } = this.state
    if (!room || isChoosingRoom) return
    this.expect('room')
    this.connection.insist(roomCall(room.isTrial ? 0 : room.id), undefined, () => this.loseRoom())
  }

  /** True while the server still has to send something. */
  get isWaiting() {
    return this.owed.size > 0 || this.state.phase === 'asked'
  }

  private expect(what: Owed) {
    this.owed.add(what)
    this.waitForServer()
  }

  private waitForServer() {
    this.emit('asked')
    this.connection.expect(() => this.isWaiting)
  }

  private roomAnswered() {
    this.owed.delete('room')
    PopupController.hideBusy(this)
  }

  /** Called when the server does not give the player his room back. Closes the popups that would wait for ever. */
  private loseRoom() {
    this.roomAnswered()
    this.popups.close('bonusGame')
    this.popups.close('x2Game')
    this.set({ ...firstState, isFastSpin: this.state.isFastSpin })
    this.emit('lostRoom')
  }

  /** Goes back to the list of rooms. While a round is running, the player gets a message instead. */
  backClicked() {
    const { isAutoSpin, room } = this.state
    if (room && (isAutoSpin || !canSpin(this.state)) && this.state.isConnected)
      return PopupController.showMessageError('Bạn không thể thoát khi đang quay!')
    this.set({ isChoosingRoom: true })
  }

  closeClicked = () => LobbyController.destroyDynamicView(this.theme.gameId)

  /** Called when the window is destroyed. */
  end() {
    this.forgetListeners()
    this.set({ phase: 'idle' })
    PopupController.hideBusy(this)
  }

  // Spins

  chooseLines(lines: readonly number[]) {
    if (!isSpining(this.state)) this.set({ lines: [...lines].sort((a, b) => a - b) })
  }

  spinClicked = () => this.callSpin()

  fastSpinClicked = () => this.set({ isFastSpin: !this.state.isFastSpin })

  autoSpinClicked = () => {
    if (this.state.isAutoSpin) return this.set({ isAutoSpin: false })
    if (!this.checkBetLines() || !this.checkBalance()) return
    this.set({ isAutoSpin: true })
    this.goOn()
  }

  /** Starts the next spin if automatic spins are on. The news of another device ends them, as it covers their button. */
  goOn() {
    if (PopupController.isOtherDevice) this.stopAuto()
    if (this.state.isAutoSpin) this.callSpin()
  }

  private callSpin() {
    if (!canSpin(this.state) || !this.checkBetLines() || !this.checkBalance()) return
    const call = this.connection.call(
      hub => this.sendSpin(hub),
      end => {
        if (end.is !== 'refused') return
        this.giveUpSpin()
        tellBetEnd(end, this.state.room?.isTrial)
      },
    )
    if (call === null) return this.set({ isAutoSpin: false })
    this.set({ phase: 'asked', doubleUp: null })
    this.emit('spin')
    this.waitForServer()
  }

  private sendSpin(hub: Hub) {
    const { room, freeSpins, lines } = this.state
    if (room?.isTrial) return hub.spinTry()
    if (freeSpins !== null && this.theme.freeSpins.call === 'FreeSpin') return hub.freeSpin()
    return hub.spin(lines.join(','))
  }

  private checkBetLines() {
    if (this.state.lines.length > 0) return true
    PopupController.showSlotsMessage(GameMessage.YOU_NOT_CHOOSE_BET_LINES)
    return false
  }

  private checkBalance() {
    const { room, freeSpins } = this.state
    if (freeSpins !== null) return true
    const stake = totalBetOf(this.state)
    const balance = room?.isTrial ? BalanceController.getTryBalance() : balanceFor(stake)
    if (balance >= stake) return true
    PopupController.showMessageError(GameMessage.BALANCE_NOT_ENOUGH_SPIN)
    this.set({ isAutoSpin: false })
    return false
  }

  // What the views report

  reelsStopped() {
    this.set({ phase: 'showing' })
    this.emit('stopped')
  }

  /** Called when the player may spin again. If he does, the rest of the result is not shown. */
  ready = () => this.set({ phase: 'idle' })

  stopAuto = () => this.set({ isAutoSpin: false })

  /** Sets how many free spins are left, also when they begin. Null ends them. */
  setFreeSpins = (freeSpins: number | null) => this.set({ freeSpins })

  offerX2(stake: number, game: X2Game | null) {
    if (!this.state.isAutoSpin) this.set({ doubleUp: { stake, game, isOpen: false, isBegun: false } })
  }

  // The bonus game

  openBonus(bonus: BonusGame) {
    this.set({ bonus })
    this.popups.show('bonusGame')
  }

  /** Sends a pick to the server. Returns false if there is no connection. */
  playBonus(step: number, place: number, isLast = false) {
    const isSent = this.callFromPopup(hub => hub.playBonus(step, place))
    // The server reports when it has paid. Until then it refuses all spins, so a lost last pick must be noticed.
    if (isSent && isLast) this.expect('bonusEnd')
    return isSent
  }

  /** Asks the server to make the remaining picks. `code` stands for this request, in place of the number of a pick. */
  finishBonus = (code: number) => this.playBonus(code, 1, true)

  /** Closes the bonus game and adds its prize to the shown win. Free spins that have waited for its end begin now. */
  closeBonus(prize: number) {
    if (!this.state.bonus) return
    const { owedFreeSpins, freeSpins } = this.state
    this.set({ bonus: null, owedFreeSpins: 0, freeSpins: owedFreeSpins || freeSpins })
    this.popups.close('bonusGame')
    this.emit('bonusClosed', prize)
    this.goOn()
  }

  // Double-up

  x2Clicked = () => {
    const { doubleUp } = this.state
    if (!doubleUp || !canSpin(this.state)) return
    this.set({ doubleUp: { ...doubleUp, isOpen: true } })
    this.popups.show('x2Game')
  }

  playX2 = () => this.askForX2(hub => hub.playX2Game())
  finishX2 = () => this.askForX2(hub => hub.finishX2Game())

  x2Seen = ({ RoundPrize }: X2Result) => this.emit('x2Seen', RoundPrize)

  closeX2() {
    this.set({ doubleUp: null })
    this.popups.close('x2Game')
    this.goOn()
  }

  private askForX2(send: Send) {
    const isSent = this.callFromPopup(send)
    if (!isSent) return false
    const { doubleUp } = this.state
    if (doubleUp) this.set({ doubleUp: { ...doubleUp, isBegun: true } })
    this.expect('x2Result')
    return true
  }

  /**
   * Makes a call of the bonus game or the double-up. If the server refuses it, the popup shows a wrong state, so the
   * present state is requested.
   */
  private callFromPopup(send: Send) {
    const call = this.connection.call(send, ({ is }) => {
      if (is !== 'refused') return
      this.owed.clear()
      this.set({ isConnected: false })
      this.retakeRoom()
    })
    if (call === null) PopupController.showMessageError(noAnswerText)
    return call !== null
  }

  // What the server sends

  onJoinGame(record: JoinGame) {
    this.roomAnswered()
    const isTrial = record.AccountID < 0
    this.storeBalance(record)
    const { room, phase, lines, bonus, doubleUp, isConnected: wasConnected, isChoosingRoom } = this.state
    const isSame = room?.id === record.RoomID && room.isTrial === isTrial
    const isBack = isSame && !wasConnected && !isChoosingRoom
    const isConnected = true
    if (isBack && (phase !== 'idle' || bonus || doubleUp?.isOpen)) {
      // The round, bonus game or double-up that the player sees goes on. Only its state may have changed.
      this.set({ isConnected })
      if (bonus) this.resumeBonus(record)
      else if (doubleUp?.isOpen) this.resumeX2(record)
      return
    }
    const owed = record.SpinData.TotalFreeSpin || record.SpinData.EventFreeSpin || 0
    const pendingBonus = record.BonusGame?.BonusData ? record.BonusGame : null
    this.set({
      room: { id: record.RoomID, bet: record.BetValue, isTrial },
      isChoosingRoom: false,
      isConnected,
      isAutoSpin: false,
      phase: 'idle',
      // After a lost connection the player must not pay for more lines than before.
      lines: isBack ? lines : allLines(this.theme),
      freeSpins: owed > 0 && !pendingBonus ? owed : null,
      owedFreeSpins: pendingBonus ? owed : 0,
      doubleUp: isBack ? doubleUp : null,
    })
    // The label for play money has become visible only with the new state.
    this.showBalance(record)
    this.emit('join', record)
    if (pendingBonus) this.openBonus(pendingBonus)
    else if (owed === 0 && isUnfinished(record.X2Game)) this.showX2(record.X2Game)
  }

  onResult(result: SpinResult) {
    this.storeBalance(result)
    // Nobody waits for this result any more, for example after a lost connection. Only the balance is used.
    if (this.state.phase !== 'asked') return this.showBalance(result)
    this.set({ phase: 'turning' })
    this.emit('jackpot', result.SpinData.Jackpot)
    this.emit('result', result)
  }

  onBonusOver(balance: number) {
    this.owed.delete('bonusEnd')
    this.takeBalance(balance)
    this.emit('bonusOver', balance)
  }

  onX2Result(result: X2Result) {
    this.owed.delete('x2Result')
    this.takeBalance(result.Balance)
    this.emit('x2Result', result)
  }

  onJackpots(text: string) {
    const jackpots = text.split('|').map(Number)
    if (this.theme.jackpotOfEachRoom) this.emit('jackpots', jackpots)
    const { room } = this.state
    const own = room && !room.isTrial ? jackpots[room.id - 1] : undefined
    if (own) this.emit('jackpot', own)
  }

  /**
   * Stops waiting for answers. When the player is back in the room, the server sends the present state, but not the result
   * of a spin. So the player gets a warning.
   */
  onClose() {
    const { phase, room } = this.state
    const isInDoubt = phase === 'asked' && !room?.isTrial
    this.roomAnswered()
    this.owed.clear()
    this.set({ isConnected: false })
    this.giveUpSpin()
    if (isInDoubt) tellDoubt()
  }

  /** Ends a spin without a result, because the server has refused it or the connection was lost. */
  private giveUpSpin() {
    this.set({ isAutoSpin: false, ...(this.state.phase === 'asked' && { phase: 'idle' }) })
  }

  /**
   * Opens the bonus game again with the server's state. If it has ended during the lost connection, the server has
   * already paid.
   */
  private resumeBonus({ BonusGame, Account }: JoinGame) {
    if (!BonusGame?.BonusData) return this.onBonusOver(Account.TotalStar)
    this.popups.close('bonusGame')
    this.openBonus(BonusGame)
  }

  private resumeX2(record: JoinGame) {
    if (isUnfinished(record.X2Game)) return this.showX2(record.X2Game)
    this.showBalance(record)
    if (!this.state.doubleUp?.isBegun) return
    PopupController.showNote('Ván nhân đôi đã kết thúc')
    this.closeX2()
  }

  private showX2(game: X2Game) {
    this.set({ doubleUp: { stake: game.RoundPrize, game, isOpen: true, isBegun: true } })
    this.popups.show('x2Game')
  }

  /**
   * Stores the player's new balance at once, because the next stake is checked against it. The labels show it when the
   * reels have stopped.
   */
  private storeBalance({ AccountID, Account }: SpinResult | JoinGame) {
    if (AccountID >= 0) BalanceController.updateRealBalance(Account.TotalStar)
  }

  /** Shows the balance. For real money this is the newest one, which may have arrived after this record. */
  showBalance({ AccountID, Account }: SpinResult | JoinGame) {
    if (AccountID < 0) BalanceController.updateTryBalance(Account.TotalStar)
    else BalanceController.updateBalance(BalanceController.getBalance())
  }

  private takeBalance(balance: number) {
    if (this.state.room?.isTrial) return BalanceController.updateTryBalance(balance)
    BalanceController.updateRealBalance(balance)
    BalanceController.updateBalance(balance)
  }

  private set(change: Partial<SlotState>) {
    this.current = { ...this.current, ...change }
    const { phase, room } = this.current
    BalanceController.setTurning(this, phase === 'turning' && !room?.isTrial)
    this.emit('change')
  }
}

const roomCall =
  (id: number): Send =>
  hub =>
    id === 0 || id === trialRoom ? hub.playTry() : hub.playNow(id)

const isUnfinished = (game: X2Game | null | undefined): game is X2Game => !!game && game.RoundPrize > 0 && game.Step > 0
