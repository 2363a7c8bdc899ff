import { DDNA } from '#core/analytics'
import { DDNARewardType } from '#core/analytics/names'
import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { type Answer, noAnswerText } from '#core/net/answer'
import type { CallEnd } from '#core/net/Calls'
import { PopupController } from '#core/popups/PopupController'
import { announce } from '#engine/announce'
import { after, cancelTimers, type TimerOwner } from '#engine/timers'
import { arrivalOf, isGolden, isTreasure, legOf, type Place, placeOf, treasureCount } from './course'
import { hopOf } from './hops'
import type {
  CarrotTreasurePrize,
  CarrotUserStage,
  Preview,
  TreasureChestPrize,
  TreasureFightResult,
  TreasureJumpResult,
  TreasureUserInfo,
} from './records'
import { type Multi, spinFastID } from './wheel'

/** Seconds between the arrival at a place and what happens there. */
const pauses = { chest: 1, boss: 2.5, beaten: 1.5 }

export interface HuntState {
  /**
   * sent: a spin was sent. owed: the server has it, but the result has not arrived. shown: the player sees the result.
   * chest: he sees a chest. resting: he cannot spin now, for example because a chest opens in a moment.
   */
  readonly phase: 'idle' | 'sent' | 'owed' | 'shown' | 'chest' | 'resting'
  readonly place: Place
  /** The next treasure, or the one where the player is. */
  readonly treasure: number
  /** Null until the server has sent the number. */
  readonly carrots: number | null
  /** How many carrots a spin costs. */
  readonly multi: Multi
  readonly isAutoSpin: boolean
  readonly stages: readonly CarrotUserStage[]
  /** The number of steps that the player has made in this part of the road. */
  readonly tile: number
  /** The strength of the boss: what is left, and what it had at first. */
  readonly blood: number
  readonly initBlood: number
  /** What is in the next golden chest. */
  readonly prize: CarrotTreasurePrize | null
  /** The gift that the player has chosen for the last treasure. 0 when there is none. */
  readonly gift: number
  readonly preview: Preview
}

const firstState: HuntState = {
  phase: 'resting',
  place: 'road',
  treasure: 1,
  carrots: null,
  multi: 1,
  isAutoSpin: false,
  stages: [],
  tile: 0,
  blood: 0,
  initBlood: 0,
  prize: null,
  gift: 0,
  preview: { MNextJumpsData: '', NextTreasureData: '' },
}

interface HuntEvents {
  change: []
  /** The server has sent the present state. */
  place: []
  /** A result has arrived. When the player has seen it, call `seen`. */
  jump: [result: TreasureJumpResult]
  fight: [result: TreasureFightResult]
  /** The next jumps have other results. */
  hints: []
  /** The bunny has reached a treasure. */
  arrival: []
  /** Show a chest. When the player has opened it, call `chestOpened`. */
  chest: [prize: TreasureChestPrize]
}

/** The state and rules of the carrot hunt. It shows nothing itself: the window reads `state` and listens to its events. */
export class HuntGame extends Emitter<HuntEvents> implements TimerOwner {
  readonly activeInTree = true
  alive = true
  private current = firstState
  /** What ends when the player has seen the present result. */
  private finish: () => void = () => {}
  /** News that arrived while the player saw a result or a chest. */
  private later: TreasureUserInfo | null = null
  /** True when the number of carrots has changed outside of the hunt, and what the hunt has been told may be older. */
  private isOutdated = false
  private isAsking = false
  private isLoadingChest = false

  constructor(
    private readonly connection: GameCalls,
    /** Opens a chest that the player reached earlier. */
    private readonly loadChest: () => Promise<Answer<TreasureChestPrize>>,
  ) {
    super()
  }

  get state() {
    return this.current
  }

  /** Called when the window is destroyed. */
  end() {
    cancelTimers(this)
    this.alive = false
    this.forgetListeners()
  }

  // The state of the hunt

  /** Asks the server for the state. */
  ask = () => {
    this.isAsking = true
    this.isOutdated = false
    this.connection.insist(hub => hub.treasureGetCarrotUserInfo())
    this.waitForServer()
  }

  /** Called when carrots were claimed or bought. */
  takeCarrots(carrots: number) {
    this.set({ carrots })
    if (this.isAsking || this.state.phase !== 'idle') this.isOutdated = true
  }

  /** Called when something may have changed, but no answer told what. */
  refresh() {
    if (this.state.phase === 'idle') this.ask()
    else this.isOutdated = true
  }

  onInfo(info: TreasureUserInfo) {
    const { phase } = this.state
    this.isAsking = false
    // This answer was requested before the spin, so it is out of date.
    if (phase === 'sent') return
    if (phase === 'shown' || phase === 'chest') this.later = info
    else if (this.isOutdated) this.ask()
    else this.apply(info)
  }

  private apply({ CarrotUserInfo: user, CarrotUserStages, CarrotTreasurePrize, CurrentTile }: TreasureUserInfo) {
    const place = placeOf(user)
    cancelTimers(this)
    this.later = null
    // After a lost connection this may be the first news of an arrival.
    const hasArrived = place !== 'road' && place !== this.state.place
    this.set({
      phase: place === 'over' ? 'resting' : 'idle',
      place,
      treasure: user.TreasureID,
      carrots: user.CurrentCarrot,
      stages: CarrotUserStages ?? [],
      tile: CurrentTile,
      blood: user.BloodMonster,
      initBlood: user.InitBloodMonster,
      prize: place === 'over' ? null : CarrotTreasurePrize,
      gift: user.GiftID,
      preview: user,
      ...(hasArrived && { isAutoSpin: false }),
    })
    this.emit('place')
    if (place === 'gift') LobbyController.createTreasureGiftView()
    else LobbyController.destroyTreasureGiftView()
    if (place === 'over') return PopupController.showNote(`Bạn đã mở hết ${treasureCount} kho báu!`)
    if (place === 'chest') void this.openOldChest()
    this.goOn()
  }

  /** Returns true when there is newer news than what the player has just seen. */
  private catchUp() {
    const { later } = this
    if (!later && !this.isOutdated) return false
    this.set({ phase: 'resting' })
    if (this.isOutdated) this.ask()
    else if (later) this.apply(later)
    return true
  }

  // Spinning

  spinClicked = () => {
    if (this.state.phase === 'idle') this.spin()
  }

  startAuto = () => {
    this.set({ isAutoSpin: true })
    this.spinClicked()
  }

  stopAuto = () => this.set({ isAutoSpin: false })

  chooseMulti = (multi: Multi) => {
    if (this.state.phase !== 'idle') return
    this.set({ multi })
    this.emit('hints')
  }

  private goOn() {
    if (this.state.isAutoSpin) this.spinClicked()
  }

  private spin() {
    const { multi, place } = this.state
    const carrots = this.state.carrots ?? 0
    // The player has closed the gift window, or the chest could not be loaded. He must finish that first.
    if (place === 'gift' || place === 'chest') {
      this.set({ phase: 'resting', isAutoSpin: false })
      return this.ask()
    }
    if (carrots < multi) {
      this.stopAuto()
      return PopupController.showMessageError('Cà rốt không đủ.')
    }
    this.set({ phase: 'sent', carrots: carrots - multi })
    const speed = spinFastID(multi)
    const id = this.connection.call(
      hub => (place === 'boss' ? hub.treasureCarrotFightSpinCreate(speed) : hub.treasureCarrotJumpSpinCreate(speed)),
      end => this.onSpinEnd(end),
    )
    if (id !== null) return this.waitForServer()
    this.set({ phase: 'idle', carrots, isAutoSpin: false })
    PopupController.showMessageError(noAnswerText)
  }

  /** True while a spin has no result. */
  private get isWaiting() {
    return this.state.phase === 'sent' || this.state.phase === 'owed'
  }

  private waitForServer() {
    this.connection.expect(() => this.isWaiting || this.isAsking)
  }

  /**
   * If the spin was refused or got no answer, the server is asked for the present state. It has the right number of
   * carrots.
   */
  private onSpinEnd({ is }: CallEnd) {
    if (this.state.phase !== 'sent') return
    this.set({ phase: 'owed', ...(is !== 'taken' && { isAutoSpin: false }) })
    if (is === 'silent') PopupController.showMessageError(noAnswerText)
    if (is === 'refused' || is === 'silent') this.ask()
  }

  /** Some refusals arrive as a message. */
  onMessage(text: string) {
    if (!this.isWaiting) {
      if (text) PopupController.showNote(text)
      return
    }
    if (text) PopupController.showMessageError(text)
    this.set({ phase: 'owed', isAutoSpin: false })
    this.ask()
  }

  onJump(result: TreasureJumpResult) {
    BalanceController.updateRealBalance(result.Balance)
    // Nobody waits for this result any more, for example after a lost connection. Only the balance is used.
    if (!this.isWaiting) return BalanceController.showBalance()
    const { multi } = this.state
    const { coins, carrots } = hopOf(result.PrizesData ?? '')
    this.set({ phase: 'shown' })
    this.finish = () => this.finishJump(result)
    this.emit('jump', result)
    if (coins > 0) DDNA.logEventTreasureSpin(multi, coins, DDNARewardType.COIN)
    else if (carrots > 0) DDNA.logEventTreasureSpin(multi, carrots, DDNARewardType.CARROT)
    else DDNA.logEventTreasureSpin(multi)
  }

  onFight(result: TreasureFightResult) {
    if (!this.isWaiting) return
    this.set({ phase: 'shown' })
    this.finish = () => this.finishFight(result)
    this.emit('fight', result)
    DDNA.logEventTreasureSpin(this.state.multi)
  }

  /** Called when the player has seen the result of a spin. */
  seen = () => {
    if (this.state.phase === 'shown') this.finish()
  }

  private finishJump(result: TreasureJumpResult) {
    const { multi, tile } = this.state
    const steps = result.TotalJumpStep * multi
    BalanceController.showBalance()
    this.set({ tile: tile + steps, treasure: result.TreasureID, preview: result })
    this.emit('hints')
    this.finishSpin(`Thỏ đi ${steps} bước`, result.Carrot, arrivalOf(result))
  }

  private finishFight(result: TreasureFightResult) {
    const blood = Math.max(result.BloodMonster, 0)
    this.set({ blood })
    this.finishSpin(`Boss còn ${blood} HP`, result.Carrot, blood > 0 ? 'boss' : 'chest')
  }

  private finishSpin(outcome: string, carrots: number, place: Place) {
    if (!this.isOutdated) this.set({ carrots })
    announce(`${outcome}. Còn ${this.state.carrots} cà rốt`)
    if (this.catchUp()) return
    const { place: before } = this.state
    if (place === before) {
      this.set({ phase: 'idle' })
      return this.goOn()
    }
    this.set({ phase: 'resting', place, isAutoSpin: false })
    if (place === 'chest') after(this, before === 'boss' ? pauses.beaten : pauses.chest, () => this.openChest())
    if (place === 'gift' || place === 'boss') after(this, pauses.boss, this.ask)
    this.emit('arrival')
  }

  // Treasures

  /** Opens the chest that the player has just reached. If no chest comes, the server is asked for the state. */
  private openChest() {
    const id = this.connection.call(
      hub => hub.treasureUserGetTreasure(),
      ({ is }) => {
        if (is === 'refused' || is === 'silent') this.ask()
      },
    )
    if (id !== null) this.connection.expect(() => this.state.place === 'chest' && this.state.phase === 'resting')
  }

  /** If it fails, the next spin asks for the state again. */
  private async openOldChest() {
    if (this.isLoadingChest) return
    this.isLoadingChest = true
    const answer = await this.loadChest()
    this.isLoadingChest = false
    if (answer.ok) return this.onChest(answer.data)
    PopupController.showMessageError(answer.message, answer.code)
    // The prize may have been paid although no answer came.
    LobbyController.refreshAccountInfo()
  }

  onChest(prize: TreasureChestPrize) {
    // After a lost connection both the hub and the portal can answer. The chest must open only once.
    if (this.state.phase === 'chest') return
    cancelTimers(this)
    this.set({ phase: 'chest' })
    this.emit('chest', prize)
    const { treasure } = this.state
    DDNA.logEventTreasureOpenChest(prize.PrizeValue, DDNARewardType.COIN, treasure)
    DDNA.logEventTreasureOpenChest(prize.CarrotValue, DDNARewardType.CARROT, treasure)
  }

  /** Called when the player has seen everything from the chest. */
  chestOpened = ({ CarrotValue }: TreasureChestPrize) => {
    const { carrots, tile, treasure: opened } = this.state
    LobbyController.refreshAccountInfo()
    if (this.catchUp()) return
    const treasure = opened + 1
    const isOver = !isTreasure(treasure)
    this.set({
      phase: 'idle',
      place: isOver ? 'over' : 'road',
      treasure,
      // In the next part of the road the steps are counted from its beginning.
      tile: legOf(treasure) === legOf(opened) ? tile : 0,
      carrots: (carrots ?? 0) + CarrotValue,
    })
    // Now a new part of the road begins, or the hunt is over.
    if (!isGolden(opened)) return
    this.set({ phase: 'resting' })
    this.ask()
  }

  private set(change: Partial<HuntState>) {
    this.current = { ...this.current, ...change }
    this.emit('change')
  }
}
