import { BalanceController } from '#core/balance/BalanceController'
import { GameMessage } from '#core/config/messages'
import { LobbyController } from '#core/controllers/LobbyController'
import { noAnswerText } from '#core/net/answer'
import type { Hub } from '#core/net/Hub'
import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import { SlotTeller } from './events'
import type { BonusGame, JoinGame, SpinResult, X2Game, X2Result } from './results'
import { canSpin, firstState, isSpining, type SlotState, totalBetOf } from './state'
import { allLines, type SlotTheme, trialRoom } from './theme'

/** Besides those of every game: settings, bonus game, double-up, and the rules of free spins. */
export type SlotPopup = 'setting' | 'bonusGame' | 'x2Game' | 'helpMiniGame'

/** The calls that a slot makes. Each tells whether it went out. */
export type SlotCalls = Pick<
  Hub,
  'getRecentID' | 'playNow' | 'playTry' | 'spin' | 'spinTry' | 'freeSpin' | 'playBonus' | 'playX2Game' | 'finishX2Game'
>

/**
 * A slot window without its pictures: what the player may do, what was sent, and what the server said. Views and popups
 * read `state`, listen, and call the operations.
 */
export class SlotGame extends SlotTeller {
  readonly popups = new PopupHost<SlotPopup>()
  private current: SlotState = firstState
  /** The outstanding spin, by the id of its call. */
  private spinCall: string | null = null
  /** Calls of the windows over the game that have no answer yet. */
  private readonly asideCalls = new Set<string>()
  private joinCall: string | null = null

  constructor(
    readonly theme: SlotTheme,
    private readonly hub: SlotCalls,
  ) {
    super()
  }

  get state() {
    return this.current
  }

  // Rooms

  /** Room 0 is trial play. */
  enterRoom(id: number) {
    if (this.isWaiting) return
    if (this.askForRoom(id)) PopupController.showBusy(this)
    else PopupController.showMessageError(noAnswerText)
  }

  /** For a player who does not choose. */
  enterFirstRoom() {
    if (!this.state.room) this.enterRoom(this.theme.rooms[0]!)
  }

  /** The connection is another one, and may know nothing of the player's room. */
  retakeRoom() {
    const { room, isChoosingRoom } = this.state
    if (room && !isChoosingRoom) this.askForRoom(room.isTrial ? 0 : room.id)
  }

  /** The server owes an answer. */
  get isWaiting() {
    return this.joinCall !== null || this.state.phase === 'asked' || this.asideCalls.size > 0
  }

  private askForRoom(id: number) {
    const call = String(this.hub.getRecentID())
    const went = id === 0 || id === trialRoom ? this.hub.playTry() : this.hub.playNow(id)
    if (went) this.joinCall = call
    if (went) this.emit('asked')
    return went
  }

  /** Back to the list of rooms, unless the reels turn. */
  backClicked() {
    const { isAutoSpin, room } = this.state
    if (room && (isAutoSpin || !canSpin(this.state)) && this.state.isConnected)
      return PopupController.showMessageError('Bạn không thể thoát khi đang quay!')
    this.set({ isChoosingRoom: true })
  }

  closeClicked = () => LobbyController.destroyDynamicView(this.theme.gameId)

  /** The window is gone. */
  end() {
    this.forgetListeners()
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

  /** The next spin of a player who lets the reels run. */
  goOn() {
    if (this.state.isAutoSpin) this.callSpin()
  }

  private callSpin() {
    if (!canSpin(this.state) || !this.checkBetLines() || !this.checkBalance()) return
    const call = String(this.hub.getRecentID())
    if (!this.sendSpin()) return this.set({ isAutoSpin: false })
    this.spinCall = call
    this.set({ phase: 'asked', doubleUp: null })
    this.emit('spin')
    this.emit('asked')
  }

  private sendSpin() {
    const { room, freeSpins, lines } = this.state
    if (room?.isTrial) return this.hub.spinTry()
    if (freeSpins !== null && this.theme.freeSpins.call === 'FreeSpin') return this.hub.freeSpin()
    return this.hub.spin(lines.join(','))
  }

  private checkBetLines() {
    if (this.state.lines.length > 0) return true
    PopupController.showSlotsMessage(GameMessage.YOU_NOT_CHOOSE_BET_LINES)
    return false
  }

  private checkBalance() {
    const { room, freeSpins } = this.state
    if (freeSpins !== null) return true
    const balance = room?.isTrial ? BalanceController.getTryBalance() : BalanceController.getBalance()
    if (balance >= totalBetOf(this.state)) return true
    PopupController.showMessageError(GameMessage.BALANCE_NOT_ENOUGH_SPIN)
    this.set({ isAutoSpin: false })
    return false
  }

  // The course of a round, as its pictures tell it

  /** All reels stand. */
  reelsStopped = () => this.set({ phase: 'showing' })
  /** Nothing of the result is lost any more if the player spins again. */
  ready = () => this.set({ phase: 'idle' })
  stopAuto = () => this.set({ isAutoSpin: false })

  /** Starts free spins, or tells how many are left; none ends them. */
  setFreeSpins = (freeSpins: number | null) => this.set({ freeSpins })

  offerX2(stake: number, game: X2Game | null) {
    if (!this.state.isAutoSpin) this.set({ doubleUp: { stake, game, isOpen: false } })
  }

  // The bonus game

  openBonus(bonus: BonusGame) {
    this.set({ bonus })
    this.popups.show('bonusGame')
  }

  /** Tells the server of a pick. False when it did not go out. */
  playBonus = (step: number, place: number) => this.sendAside(() => this.hub.playBonus(step, place))

  /** The bonus window closes and hands its prize over. */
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

  playX2 = () => this.sendAside(this.hub.playX2Game)
  finishX2 = () => this.sendAside(this.hub.finishX2Game)

  closeX2() {
    this.set({ doubleUp: null })
    this.popups.close('x2Game')
    this.goOn()
  }

  private sendAside(send: () => boolean) {
    const call = String(this.hub.getRecentID())
    const went = send()
    if (went) this.asideCalls.add(call)
    if (went) this.emit('asked')
    return went
  }

  // What the server says

  onJoinGame(record: JoinGame) {
    this.giveUpRoom()
    const isTrial = record.AccountID < 0
    this.storeBalance(record)
    const { room, phase, lines, bonus, doubleUp, isConnected: wasConnected, isChoosingRoom } = this.state
    const isSame = room?.id === record.RoomID && room.isTrial === isTrial
    const isBack = isSame && !wasConnected && !isChoosingRoom
    const isConnected = true
    if (isBack && (phase !== 'idle' || bonus || doubleUp?.isOpen)) {
      // The round that the player sees goes on; only what ended meanwhile must be told.
      this.set({ isConnected })
      if (bonus && !record.BonusGame?.BonusData) this.emit('bonusOver', record.Account.TotalStar)
      if (doubleUp?.isOpen && isUnfinished(record.X2Game)) this.resumeX2(record.X2Game)
      else if (doubleUp?.isOpen) this.closeX2()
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
      // Who comes back after a lost connection must not pay for more lines than before.
      lines: isBack ? lines : allLines(this.theme),
      freeSpins: owed > 0 && !pendingBonus ? owed : null,
      owedFreeSpins: pendingBonus ? owed : 0,
      doubleUp: null,
    })
    // The label of trial money is there only now.
    this.showBalance(record)
    this.emit('join', record)
    if (pendingBonus) this.openBonus(pendingBonus)
    else if (owed === 0 && isUnfinished(record.X2Game)) this.resumeX2(record.X2Game)
  }

  onResult(result: SpinResult) {
    this.storeBalance(result)
    // One that nobody waits for any more: its round was given up, and the balance is all that counts.
    if (this.state.phase !== 'asked') return this.showBalance(result)
    this.spinCall = null
    this.set({ phase: 'turning' })
    this.emit('jackpot', result.SpinData.Jackpot)
    this.emit('result', result)
  }

  onBonusOver(balance: number) {
    this.asideCalls.clear()
    this.takeBalance(balance)
    this.emit('bonusOver', balance)
  }

  onX2Result(result: X2Result) {
    this.asideCalls.clear()
    this.takeBalance(result.Balance)
    this.emit('x2Result', result)
  }

  onJackpots(text: string) {
    const funds = text.split('|').map(Number)
    if (this.theme.jackpotOfEachRoom) this.emit('jackpots', funds)
    const { room } = this.state
    const fund = room && !room.isTrial ? funds[room.id - 1] : undefined
    if (fund) this.emit('jackpot', fund)
  }

  /** The receipt of a call, or its refusal. */
  onAnswer(answer: unknown, call: string) {
    const refused = typeof answer === 'number' && answer < 0
    if (call === this.spinCall && refused) this.giveUpSpin()
    if (call === this.joinCall && refused) this.giveUpRoom()
    if (this.asideCalls.delete(call) && refused) this.emit('refused')
  }

  onClose() {
    this.giveUpRoom()
    this.set({ isConnected: false })
    this.giveUpSpin()
    if (this.asideCalls.size > 0) this.emit('refused')
    this.asideCalls.clear()
  }

  private giveUpRoom() {
    this.joinCall = null
    PopupController.hideBusy(this)
  }

  /** No result will come, or none that anybody waits for. */
  private giveUpSpin() {
    this.spinCall = null
    this.set({ isAutoSpin: false, ...(this.state.phase === 'asked' && { phase: 'idle' }) })
  }

  private resumeX2(game: X2Game) {
    this.set({ doubleUp: { stake: game.RoundPrize, game, isOpen: true } })
    this.popups.show('x2Game')
  }

  /** Stored as soon as it is known, so that the next check reads the newest; labels follow when the reels stand. */
  private storeBalance({ AccountID, Account }: SpinResult | JoinGame) {
    if (AccountID >= 0) BalanceController.updateRealBalance(Account.TotalStar)
  }

  showBalance({ AccountID, Account }: SpinResult | JoinGame) {
    if (AccountID < 0) BalanceController.updateTryBalance(Account.TotalStar)
    else BalanceController.updateBalance(Account.TotalStar)
  }

  private takeBalance(balance: number) {
    if (this.state.room?.isTrial) return BalanceController.updateTryBalance(balance)
    BalanceController.updateRealBalance(balance)
    BalanceController.updateBalance(balance)
  }

  private set(change: Partial<SlotState>) {
    this.current = { ...this.current, ...change }
    this.emit('change')
  }
}

const isUnfinished = (game: X2Game | null | undefined): game is X2Game => !!game && game.RoundPrize > 0 && game.Step > 0
