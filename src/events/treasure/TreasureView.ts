/*
 * Connects the server, the rules and the picture of the hunt. Pushes from the hub go to
 * `HuntGame`, which changes its state and emits events, and the handlers here turn these into
 * animations. The way back is by callbacks: the wheel and the boost send the player's choices, and
 * `game.seen` and `game.chestOpened` tell that an animation has ended. The game waits for these
 * two, so an animation that never calls back would stop the hunt. Everything is wired before the
 * connection opens.
 */
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { TreasureController, type TreasureHunt } from '#core/controllers/TreasureController'
import { GameConnection } from '#core/kit/play/GameConnection'
import { textOf, usualPushes } from '#core/kit/play/usualPushes'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { AudioSource } from '#engine/sound/AudioSource'
import type { Timer } from '#engine/timers'
import { TreasureCarrotUserGetTreasureCommand } from './commands'
import { isGolden, legOf } from './course'
import { HuntGame } from './HuntGame'
import { damageOf, hintsOf, hopsOf } from './hops'
import { treasureLayout } from './layout'
import type { TreasureChestPrize, TreasureFightResult, TreasureJumpResult, TreasureUserInfo } from './records'
import { standing } from './road/TreasureBGLoop'
import { getMultiProcess } from './wheel'
import { TreasureChestType } from './windows/TreasureChestView'

/** The carrot hunt. With each spin the bunny moves along the road or fights a boss, which guards a golden chest. */
export class TreasureView extends Component implements TreasureHunt {
  private readonly ui = treasureLayout(() => this.closeClicked())
  private readonly game: HuntGame
  private readonly connection: GameConnection
  private readonly animation = new Animation()
  private readonly music = new AudioSource({ clip: 'riverFair', loop: true })
  /**
   * While this timer is pending, the window is closing but can still be kept by `reopened`.
   */
  private leaving: Timer | null = null

  constructor() {
    super()
    const { ui } = this
    ui.node.attach(this)
    ui.node.attach(this.animation)
    ui.node.attach(this.music)
    // The connection and the game need each other. The handlers name `game` before it is declared,
    // which works because they read it only when called. So the connection must not open inside
    // this constructor.
    this.connection = new GameConnection({
      hub: HubName.TreasureHub,
      busy: true,
      newestFirst: true,
      pushes: {
        ...usualPushes(GameId.EVENT_TREASURE),
        // This stands after the spread, so it replaces an entry with the same key. The game must
        // see messages, as one that arrives during a spin counts as a refusal.
        [MethodHubOnName.MESSAGE]: (told: unknown) => game.onMessage(textOf(told)),
        [MethodHubOnName.TREASURE_GET_CARROT_USER_INFO_SUCCESS]: (info: TreasureUserInfo) => game.onInfo(info),
        [MethodHubOnName.TREASURE_CARROT_JUMP_SPIN_CREATE_SUCCESS]: (result: TreasureJumpResult) => game.onJump(result),
        [MethodHubOnName.TREASURE_CARROT_FIGHT_SPIN_CREATE_SUCCESS]: (result: TreasureFightResult) =>
          game.onFight(result),
        [MethodHubOnName.TREASURE_CARROT_USER_GET_TREASURE_SUCCESS]: (prize: TreasureChestPrize) => game.onChest(prize),
      },
      // The game starts in the resting phase, so no spin is possible until the answer to this
      // request has arrived.
      onOpen: () => game.ask(),
    })
    // This request is for a chest that the player had already reached when the state arrived. A
    // chest reached by a spin comes as a push instead. Both end in `game.onChest`.
    const game = new HuntGame(this.connection, () =>
      this.whileAlive(PopupController.busyWhile(TreasureCarrotUserGetTreasureCommand.execute())),
    )
    this.game = game
    ui.node.attach(this.connection)
  }

  protected override onLoad() {
    const { game, ui } = this
    TreasureController.setTreasureView(this)
    ui.wheel.onSpin = game.spinClicked
    ui.wheel.onHold = game.startAuto
    ui.boost.onStop = game.stopAuto
    ui.boost.onChange = game.chooseMulti
    ui.chest.onOpened = game.chestOpened
    game.on('change', () => this.show())
    game.on('place', () => this.showPlace())
    game.on('hints', () => this.showHints())
    game.on('jump', result => this.showJump(result))
    game.on('fight', result => this.showFight(result))
    game.on('arrival', () => this.showArrival())
    game.on('chest', prize => {
      // `treasure` is still the number of the chest being opened, because `chestOpened` raises it
      // only afterwards. Number 8 gives a golden chest, 7 a plain one.
      const type = isGolden(game.state.treasure) ? TreasureChestType.GOLDEN_CHEST : TreasureChestType.CHEST
      ui.chest.playFx(type, prize)
    })
    this.show()
    LobbyController.activeNodeLobby(false)
    // This comes last, so that no answer can arrive before the listeners above exist.
    this.connection.open()
  }

  protected override onEnable() {
    this.animation.play('openPopup')
    // The hunt has no switches of its own. Players use those of the lobby, where they come from.
    if (LobbyController.checkOnAudioBg()) this.music.play()
  }

  protected override onDestroy() {
    // This drops the listeners and timers of the game, so a late answer cannot start an animation
    // in a destroyed window.
    this.game.end()
    LobbyController.activeNodeLobby(true)
    // The last win may not have been added to the shown balance.
    LobbyController.refreshAccountInfo()
  }

  // What the other windows of the hunt need

  get treasureCoins() {
    // The prize is null before the first answer and after the end of the hunt. Then this is 0.
    return this.game.state.prize?.PrizeValue ?? 0
  }
  takeCarrots = (count: number) => this.game.takeCarrots(count)
  refresh = () => this.game.refresh()

  // What the player sees

  private show() {
    const { game, ui } = this
    const { state } = game
    ui.wheel.interactable = state.phase === 'idle'
    ui.wheel.showMulti(state.multi)
    ui.boost.show(state)
    ui.bar.show(state)
    // The progress bar is told what is on the screen, because `place` can be ahead of it. When a
    // boss is beaten, `place` is already "chest" while the fight is still shown.
    ui.progress.show(state, ui.fight.node.active)
  }

  private showPlace() {
    const { game, ui } = this
    const { gift, place, prize, treasure } = game.state
    const isFight = place === 'boss'
    // Read before the node is switched below. So `showBoss` runs only when a fight begins, and not
    // for each new state during the fight.
    const wasFight = ui.fight.node.active
    ui.bossDemo.node.active = false
    ui.fight.node.active = isFight
    ui.road.node.active = !isFight
    ui.wheel.updateVQMM(!isFight)
    if (isFight && !wasFight) ui.fight.showBoss(legOf(treasure))
    ui.prize.initPrize(prize, gift)
    this.showHints()
    // The change event came before this one, when the fight node still had its old value. So the
    // progress bar must be drawn again.
    this.show()
  }

  private showHints() {
    // The game keeps the preview, so the hints can be drawn anew for another `multi` without
    // asking the server.
    const { multi, preview } = this.game.state
    const { MNextJumpsData, NextTreasureData } = preview
    this.ui.road.setHints(hintsOf(MNextJumpsData ?? '', NextTreasureData ?? '', getMultiProcess(multi)))
  }

  private showJump({ MJumpsData, TotalJumpStep }: TreasureJumpResult) {
    const { game, ui } = this
    const tiles = getMultiProcess(game.state.multi)
    // First the wheel turns, then the bunny hops, then `seen` lets the game count the steps. The
    // wheel gets the steps without `multi`, while the game multiplies them by it.
    ui.wheel.spinVQMM(TotalJumpStep, () => ui.road.jump(hopsOf(MJumpsData), tiles, game.seen))
  }

  private showFight({ BloodMonster, FightsData, Symbol: weapon }: TreasureFightResult) {
    const { game, ui } = this
    const damage = damageOf(FightsData)
    // The wheel shows the damage for one carrot, the boss takes all of it. Strength at or below 0
    // means beaten: for -20 the game shows 0 HP and goes on to the chest.
    ui.wheel.spinVQMM(damage / game.state.multi, () =>
      ui.fight.attackBoss(weapon, damage, BloodMonster <= 0, game.seen),
    )
  }

  private showArrival() {
    const { game, ui } = this
    const { place, treasure } = game.state
    // After a fight the road is hidden, so the chest is put on it only when the bunny came by
    // hopping.
    if (place === 'chest' && !ui.fight.node.active) ui.items.show('chest', 1, standing.x, standing.y + 140)
    if (place !== 'gift' && place !== 'boss') return
    ui.bossDemo.index = legOf(treasure)
    ui.bossDemo.arrive()
  }

  // The window

  private closeClicked() {
    // A second click must not start another closing timer.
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
