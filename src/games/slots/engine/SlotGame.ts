import { BalanceController } from '#core/balance/BalanceController'
import { GameMessage } from '#core/config/messages'
import { LobbyController } from '#core/controllers/LobbyController'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { noAnswerText } from '#core/net/answer'
import type { Hub } from '#core/net/Hub'
import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import type { SlotEvents } from './events'
import type { BonusGame, JoinGame, SpinResult, X2Game, X2Result } from './results'
import { canSpin, firstState, isSpining, type SlotState, totalBetOf } from './state'
import { allLines, type SlotTheme, trialRoom } from './theme'

/** Besides those of every game: settings, bonus game, double-up, and the rules of free spins. */
export type SlotPopup = 'setting' | 'bonusGame' | 'x2Game' | 'helpMiniGame'

/** What the server still owes besides the result of a spin. */
type Owed = 'room' | 'bonusEnd' | 'x2Result'

/**
 * A slot window without its pictures: what the player may do, what was sent, and what the server said. Views and popups
 * read `state`, listen, and call the operations.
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

  /** Room 0 is trial play. */
  enterRoom(id: number) {
    if (this.isWaiting) return
    const call = this.connection.call(roomCall(id), ({ is }) => is === 'refused' && this.roomAnswered())
    if (call === null) return PopupController.showMessageError(noAnswerText)
    PopupController.showBusy(this)
    this.expect('room')
  }

  /** For a player who does not choose. */
  enterFirstRoom() {
    if (!this.state.room) this.enterRoom(this.theme.rooms[0]!)
  }

  /** The connection is another one, or the server has lost track of the game: the room tells how things are. */
  retakeRoom() {
    const { room, isChoosingRoom } = this.state
    if (!room || isChoosingRoom) return
    this.expect('room')
    this.connection.insist(roomCall(room.isTrial ? 0 : room.id), undefined, () => this.loseRoom())
  }

  /** The server owes an answer. */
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

  /** The server does not give the room back. What lies over the game would wait for ever. */
  private loseRoom() {
    this.roomAnswered()
    this.popups.close('bonusGame')
    this.popups.close('x2Game')
    this.set({ ...firstState, isFastSpin: this.state.isFastSpin })
    this.emit('lostRoom')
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
    const call = this.connection.call(
      hub => this.sendSpin(hub),
      ({ is }) => is === 'refused' && this.giveUpSpin(),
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
    const balance = room?.isTrial ? BalanceController.getTryBalance() : BalanceController.getBalance()
    if (balance >= totalBetOf(this.state)) return true
    PopupController.showMessageError(GameMessage.BALANCE_NOT_ENOUGH_SPIN)
    this.set({ isAutoSpin: false })
    return false
  }

  // The course of a round, as its pictures tell it

  /** All reels stand. */
  reelsStopped() {
    this.set({ phase: 'showing' })
    this.emit('stopped')
  }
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
  playBonus(step: number, place: number, isLast = false) {
    const went = this.callAside(hub => hub.playBonus(step, place))
    // The server pays after the last one. If that pick got lost, it would refuse every later spin.
    if (went && isLast) this.expect('bonusEnd')
    return went
  }

  /** Lets the server play the rest. */
  finishBonus = (code: number) => this.playBonus(code, 1, true)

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

  playX2 = () => this.askForX2(hub => hub.playX2Game())
  finishX2 = () => this.askForX2(hub => hub.finishX2Game())

  x2Seen = ({ RoundPrize }: X2Result) => this.emit('x2Seen', RoundPrize)

  closeX2() {
    this.set({ doubleUp: null })
    this.popups.close('x2Game')
    this.goOn()
  }

  private askForX2(send: Send) {
    const went = this.callAside(send)
    if (went) this.expect('x2Result')
    return went
  }

  /** A call of a window over the game. Refused, server and window see the game differently: the room tells which is right. */
  private callAside(send: Send) {
    const call = this.connection.call(send, ({ is }) => {
      if (is !== 'refused') return
      this.owed.clear()
      this.set({ isConnected: false })
      this.retakeRoom()
    })
    return call !== null
  }

  // What the server says

  onJoinGame(record: JoinGame) {
    this.roomAnswered()
    const isTrial = record.AccountID < 0
    this.storeBalance(record)
    const { room, phase, lines, bonus, doubleUp, isConnected: wasConnected, isChoosingRoom } = this.state
    const isSame = room?.id === record.RoomID && room.isTrial === isTrial
    const isBack = isSame && !wasConnected && !isChoosingRoom
    const isConnected = true
    if (isBack && (phase !== 'idle' || bonus || doubleUp?.isOpen)) {
      // The round that the player sees goes on as the server knows it.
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
    else if (owed === 0 && isUnfinished(record.X2Game)) this.showX2(record.X2Game)
  }

  onResult(result: SpinResult) {
    this.storeBalance(result)
    // One that nobody waits for any more: its round was given up, and the balance is all that counts.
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
    const funds = text.split('|').map(Number)
    if (this.theme.jackpotOfEachRoom) this.emit('jackpots', funds)
    const { room } = this.state
    const fund = room && !room.isTrial ? funds[room.id - 1] : undefined
    if (fund) this.emit('jackpot', fund)
  }

  /** Whoever comes back to the room is told what became of all that was asked. */
  onClose() {
    this.roomAnswered()
    this.owed.clear()
    this.set({ isConnected: false })
    this.giveUpSpin()
  }

  /** No result will come, or none that anybody waits for. */
  private giveUpSpin() {
    this.set({ isAutoSpin: false, ...(this.state.phase === 'asked' && { phase: 'idle' }) })
  }

  /** The window opens anew where the server stands. One that has ended meanwhile was paid already. */
  private resumeBonus({ BonusGame, Account }: JoinGame) {
    if (!BonusGame?.BonusData) return this.onBonusOver(Account.TotalStar)
    this.popups.close('bonusGame')
    this.openBonus(BonusGame)
  }

  private resumeX2(record: JoinGame) {
    if (isUnfinished(record.X2Game)) return this.showX2(record.X2Game)
    this.showBalance(record)
    this.closeX2()
  }

  private showX2(game: X2Game) {
    this.set({ doubleUp: { stake: game.RoundPrize, game, isOpen: true } })
    this.popups.show('x2Game')
  }

  /** Stored as soon as it is known, so that the next check reads the newest; labels follow when the reels stand. */
  private storeBalance({ AccountID, Account }: SpinResult | JoinGame) {
    if (AccountID >= 0) BalanceController.updateRealBalance(Account.TotalStar)
  }

  /** Of real money the newest word, which may have come after this record. */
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
    this.emit('change')
  }
}

const roomCall =
  (id: number): Send =>
  hub =>
    id === 0 || id === trialRoom ? hub.playTry() : hub.playNow(id)

const isUnfinished = (game: X2Game | null | undefined): game is X2Game => !!game && game.RoundPrize > 0 && game.Step > 0
