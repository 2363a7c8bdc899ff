import { DDNA } from '#core/analytics'
import { DDNARewardType } from '#core/analytics/names'
import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { TreasureController, type TreasureHunt } from '#core/controllers/TreasureController'
import { GameConnection } from '#core/kit/play/GameConnection'
import { textOf, usualPushes } from '#core/kit/play/usualPushes'
import { noAnswerText } from '#core/net/answer'
import type { CallEnd } from '#core/net/Calls'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { AudioSource } from '#engine/sound/AudioSource'
import type { Timer } from '#engine/timers'
import { TreasureCarrotUserGetTreasureCommand } from './commands'
import { arrivalOf, isGolden, isTreasure, legOf, type Place, placeOf, treasureCount } from './course'
import { damageOf, hintsOf, hopOf, hopsOf } from './hops'
import { treasureLayout } from './layout'
import type { Preview, TreasureChestPrize, TreasureFightResult, TreasureJumpResult, TreasureUserInfo } from './records'
import { standing } from './road/TreasureBGLoop'
import { getMultiProcess, type Multi, spinFastID } from './wheel'
import { TreasureChestType } from './windows/TreasureChestView'

/** Seconds between the arrival at a place and what happens there. */
const pauses = { chest: 1, boss: 2.5, beaten: 1.5 }

/**
 * The steps of a spin. sent: the call was sent. owed: the server has it, but the result has not arrived. shown: the
 * player sees the result. While it is shown, other news about the hunt wait. resting: the player cannot spin now, for
 * example because a chest opens in a moment.
 */
type Phase = 'idle' | 'sent' | 'owed' | 'shown' | 'resting'

/** The carrot hunt. With each spin the bunny moves along the road or fights a boss, which guards a golden chest. */
export class TreasureView extends Component implements TreasureHunt {
  private readonly ui = treasureLayout(() => this.closeClicked())
  private readonly connection: GameConnection
  private readonly animation = new Animation()
  private readonly music = new AudioSource({ clip: 'riverFair', loop: true })
  private phase: Phase = 'resting'
  private place: Place = 'road'
  private treasureId = 0
  private multi: Multi = 1
  private isAutoSpin = false
  private preview: Preview | null = null
  /** News that arrived while a spin or a chest was shown. */
  private later: TreasureUserInfo | null = null
  private isAsking = false
  private rest: Timer | null = null
  private leaving: Timer | null = null

  constructor() {
    super()
    const { ui } = this
    ui.node.attach(this)
    ui.node.attach(this.animation)
    ui.node.attach(this.music)
    const usual = usualPushes(GameId.EVENT_TREASURE)
    this.connection = new GameConnection({
      hub: HubName.TreasureHub,
      busy: true,
      newestFirst: true,
      pushes: {
        ...usual,
        [MethodHubOnName.MESSAGE]: (told: unknown) => this.onMessage(textOf(told)),
        [MethodHubOnName.TREASURE_GET_CARROT_USER_INFO_SUCCESS]: (info: TreasureUserInfo) => this.onInfo(info),
        [MethodHubOnName.TREASURE_CARROT_JUMP_SPIN_CREATE_SUCCESS]: (result: TreasureJumpResult) => this.onJump(result),
        [MethodHubOnName.TREASURE_CARROT_FIGHT_SPIN_CREATE_SUCCESS]: (result: TreasureFightResult) =>
          this.onFight(result),
        [MethodHubOnName.TREASURE_CARROT_USER_GET_TREASURE_SUCCESS]: (prize: TreasureChestPrize) => this.onChest(prize),
      },
      onOpen: () => this.getUserInfo(),
    })
    ui.node.attach(this.connection)
  }

  protected override onLoad() {
    TreasureController.setTreasureView(this)
    const { ui } = this
    ui.wheel.onSpin = () => this.spinClicked()
    ui.wheel.onHold = () => this.activeAutoSpin()
    ui.boost.onStop = () => this.stopAutoSpin()
    ui.boost.onChange = multi => this.activateX(multi)
    ui.chest.onOpened = prize => this.onChestOpened(prize)
    TreasureController.updateCarrot(null)
    this.activeButtonSpin(false)
    LobbyController.activeNodeLobby(false)
    this.connection.open()
  }

  protected override onEnable() {
    this.animation.play('openPopup')
    if (Tool.getItem('@Music') === 'true') this.music.play()
  }

  protected override onDestroy() {
    LobbyController.activeNodeLobby(true)
    // The last win may not have been added to the shown balance.
    LobbyController.refreshAccountInfo()
  }

  // The state of the hunt

  getUserInfo() {
    this.isAsking = true
    this.connection.insist(hub => hub.treasureGetCarrotUserInfo())
    this.connection.expect(() => this.isAsking)
  }

  private onInfo(info: TreasureUserInfo) {
    this.isAsking = false
    // This answer was requested before the spin, so it is out of date.
    if (this.phase === 'sent') return
    if (this.phase === 'shown' || this.ui.chest.isShown) this.later = info
    else this.apply(info)
  }

  /** Shows the state that the server has sent. */
  private apply({ CarrotUserInfo, CarrotUserStages, CarrotTreasurePrize, CurrentTile }: TreasureUserInfo) {
    const { ui } = this
    this.rest?.cancel()
    this.later = null
    this.treasureId = CarrotUserInfo.TreasureID
    this.place = placeOf(CarrotUserInfo)
    TreasureController.updateCarrot(CarrotUserInfo.CurrentCarrot)
    ui.progress.initProgress(CarrotUserStages, this.treasureId, CurrentTile)
    ui.progress.setBoss(CarrotUserInfo.BloodMonster, CarrotUserInfo.InitBloodMonster)
    ui.prize.initPrize(CarrotTreasurePrize, CarrotUserInfo.GiftID)
    TreasureController.treasureCoins = CarrotTreasurePrize?.PrizeValue ?? 0
    this.showScene()
    this.setPrizeToMushroom(CarrotUserInfo)
    if (this.place === 'over') {
      ui.prize.hidePrize()
      this.stopAutoSpin()
      PopupController.showMessage(`Bạn đã mở hết ${treasureCount} kho báu!`)
      return this.rests()
    }
    this.ready()
    if (this.place === 'gift') LobbyController.createTreasureGiftView()
    if (this.place === 'chest') void this.getTreasure()
  }

  private showScene() {
    const { ui } = this
    const isFight = this.place === 'boss'
    const wasFight = ui.fight.node.active
    ui.bossDemo.node.active = false
    ui.fight.node.active = isFight
    ui.road.node.active = !isFight
    ui.progress.fight = isFight
    ui.wheel.updateVQMM(!isFight)
    if (isFight && !wasFight) ui.fight.showBoss(legOf(this.treasureId))
  }

  private setPrizeToMushroom(preview: Preview) {
    this.preview = preview
    const { MNextJumpsData, NextTreasureData } = preview
    this.ui.road.setHints(hintsOf(MNextJumpsData ?? '', NextTreasureData ?? '', getMultiProcess(this.multi)))
  }

  private activateX(multi: Multi) {
    this.multi = multi
    this.ui.wheel.showMulti(multi)
    this.ui.boost.showMulti(multi)
    if (this.preview) this.setPrizeToMushroom(this.preview)
  }

  // Spinning

  private ready() {
    this.phase = 'idle'
    this.activeButtonSpin(true)
    if (this.isAutoSpin) this.callSpin()
  }

  /** Blocks the wheel until something else has happened. */
  private rests() {
    this.phase = 'resting'
    this.activeButtonSpin(false)
  }

  private activeButtonSpin(enabled: boolean) {
    const { wheel, boost, bar } = this.ui
    wheel.interactable = enabled
    boost.interactable = enabled
    bar.interactable = enabled
  }

  private spinClicked() {
    if (this.phase === 'idle') this.callSpin()
  }

  private activeAutoSpin() {
    this.isAutoSpin = true
    this.ui.boost.isAutoSpin = true
    if (this.phase === 'idle') this.callSpin()
  }

  private stopAutoSpin() {
    this.isAutoSpin = false
    this.ui.boost.isAutoSpin = false
  }

  private callSpin() {
    const { multi, place } = this
    // The player has closed the gift window, or the chest could not be loaded. He must finish that first.
    if (place === 'gift' || place === 'chest') {
      this.stopAutoSpin()
      return place === 'gift' ? LobbyController.createTreasureGiftView() : this.getUserInfo()
    }
    if ((TreasureController.getCarrot() ?? 0) < multi) {
      this.stopAutoSpin()
      return PopupController.showMessageError('Cà rốt không đủ.')
    }
    const speed = spinFastID(multi)
    TreasureController.addCarrot(-multi)
    this.phase = 'sent'
    this.activeButtonSpin(false)
    const id = this.connection.call(
      hub => (place === 'boss' ? hub.treasureCarrotFightSpinCreate(speed) : hub.treasureCarrotJumpSpinCreate(speed)),
      end => this.onSpinEnd(end),
    )
    if (id === null) return this.loseSpin()
    this.connection.expect(() => this.isWaiting)
  }

  /** True while a spin has no result. */
  private get isWaiting() {
    return this.phase === 'sent' || this.phase === 'owed'
  }

  /**
   * If the spin was refused or got no answer, the server is asked for the present state. It has the right number of
   * carrots.
   */
  private onSpinEnd({ is }: CallEnd) {
    if (this.phase !== 'sent') return
    this.phase = 'owed'
    if (is === 'taken') return
    this.stopAutoSpin()
    if (is === 'silent') PopupController.showMessageError(noAnswerText)
    if (is !== 'cut') this.getUserInfo()
  }

  private loseSpin() {
    this.stopAutoSpin()
    TreasureController.addCarrot(this.multi)
    PopupController.showMessageError(noAnswerText)
    this.ready()
  }

  /** Some refusals arrive as a message. */
  private onMessage(text: string) {
    if (!this.isWaiting) {
      if (text) PopupController.showMessage(text)
      return
    }
    if (text) PopupController.showMessageError(text)
    this.stopAutoSpin()
    this.getUserInfo()
  }

  // The road

  private onJump(result: TreasureJumpResult) {
    if (!this.isWaiting) return
    this.phase = 'shown'
    const { ui, multi } = this
    const { coins, carrots } = hopOf(result.PrizesData ?? '')
    BalanceController.updateRealBalance(result.Balance)
    this.treasureId = result.TreasureID
    ui.wheel.spinVQMM(result.TotalJumpStep, () =>
      ui.road.jump(hopsOf(result.MJumpsData), getMultiProcess(multi), () => this.finishJump(result, multi)),
    )
    if (coins > 0) DDNA.logEventTreasureSpin(multi, coins, DDNARewardType.COIN)
    else if (carrots > 0) DDNA.logEventTreasureSpin(multi, carrots, DDNARewardType.CARROT)
    else DDNA.logEventTreasureSpin(multi)
  }

  private finishJump(result: TreasureJumpResult, multi: Multi) {
    const { ui } = this
    const steps = result.TotalJumpStep * multi
    TreasureController.updateCarrot(result.Carrot)
    BalanceController.updateBalance(result.Balance)
    ui.progress.addStep(steps)
    announce(`Thỏ đi ${steps} bước. Còn ${result.Carrot} cà rốt`)
    if (this.later) return this.apply(this.later)
    this.place = arrivalOf(result)
    this.setPrizeToMushroom(result)
    if (this.place === 'road') return this.ready()
    this.stopAutoSpin()
    this.rests()
    if (this.place === 'chest') {
      ui.items.show('chest', 1, standing.x, standing.y + 140)
      this.rest = this.after(pauses.chest, () => this.takeTreasure())
    }
    if (this.place === 'gift' || this.place === 'boss') {
      ui.bossDemo.index = legOf(this.treasureId)
      ui.bossDemo.arrive()
      this.rest = this.after(pauses.boss, () => this.getUserInfo())
    }
  }

  // The fight

  private onFight(result: TreasureFightResult) {
    if (!this.isWaiting) return
    this.phase = 'shown'
    const { ui, multi } = this
    const damage = damageOf(result.FightsData)
    const isLast = result.BloodMonster <= 0
    ui.wheel.spinVQMM(damage / multi, () =>
      ui.fight.attackBoss(result.Symbol, damage, isLast, () => this.finishFight(result)),
    )
    DDNA.logEventTreasureSpin(multi)
  }

  private finishFight({ BloodMonster, Carrot }: TreasureFightResult) {
    TreasureController.updateCarrot(Carrot)
    this.ui.progress.setBoss(BloodMonster)
    announce(`Boss còn ${Math.max(BloodMonster, 0)} HP. Còn ${Carrot} cà rốt`)
    if (this.later) return this.apply(this.later)
    if (BloodMonster > 0) return this.ready()
    this.place = 'chest'
    this.stopAutoSpin()
    this.rests()
    this.rest = this.after(pauses.beaten, () => this.takeTreasure())
  }

  // Treasures

  /** Opens the chest over the hub. If no chest comes, the state of the hunt is requested. */
  private takeTreasure() {
    const id = this.connection.call(
      hub => hub.treasureUserGetTreasure(),
      ({ is }) => {
        if (is === 'refused' || is === 'silent') this.getUserInfo()
      },
    )
    if (id !== null) this.connection.expect(() => this.place === 'chest' && !this.ui.chest.isShown)
  }

  /** Opens a chest that the player reached earlier. If that fails, the next spin asks for the state again. */
  private async getTreasure() {
    if (this.ui.chest.isShown) return
    const answer = await this.whileAlive(PopupController.busyWhile(TreasureCarrotUserGetTreasureCommand.execute()))
    if (answer.ok) return this.onChest(answer.data)
    PopupController.showMessageError(answer.message, answer.code)
    // The prize may have been paid although no answer came.
    LobbyController.refreshAccountInfo()
  }

  private onChest(prize: TreasureChestPrize) {
    const { chest } = this.ui
    // After a lost connection both the hub and the portal can answer. The chest must open only once.
    if (chest.isShown) return
    const { treasureId } = this
    chest.playFx(isGolden(treasureId) ? TreasureChestType.GOLDEN_CHEST : TreasureChestType.CHEST, prize)
    DDNA.logEventTreasureOpenChest(prize.PrizeValue, DDNARewardType.COIN, treasureId)
    DDNA.logEventTreasureOpenChest(prize.CarrotValue, DDNARewardType.CARROT, treasureId)
  }

  private onChestOpened({ CarrotValue }: TreasureChestPrize) {
    LobbyController.refreshAccountInfo()
    if (this.later) return this.apply(this.later)
    const opened = this.treasureId
    TreasureController.addCarrot(CarrotValue)
    this.treasureId = opened + 1
    this.ui.progress.treasureId = this.treasureId
    this.place = isTreasure(this.treasureId) ? 'road' : 'over'
    // Now a new part of the road begins, or the hunt is over.
    if (isGolden(opened)) {
      this.rests()
      return this.getUserInfo()
    }
    this.ready()
  }

  // The window

  private closeClicked() {
    if (this.leaving?.pending) return
    TreasureController.refreshPortalTreasureInfo()
    this.animation.play('closePopup')
    this.leaving = this.after(closingTime, () => LobbyController.destroyTreasureView())
  }

  /** Called when the window is opened again. If it is closing, it stays open. */
  reopened() {
    if (!this.leaving?.pending) return
    this.leaving.cancel()
    this.animation.play('openPopup')
  }
}
