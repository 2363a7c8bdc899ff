import { numberTo } from '#core/kit/TweenCommon'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { onTouch } from '#engine/touch'
import { stopTweens, tween } from '#engine/tween'
import { type Data, dataOf, numberOf, textOf } from '../net/data'
import {
  betsOf,
  type FishConfigs,
  jackpotsOf,
  type PlayerRecord,
  readAll,
  readConfig,
  readFish,
  readPlayer,
} from '../net/records'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { AudioManager } from '../shared/AudioManager'
import { Configs } from '../shared/Configs'
import { busyText } from '../texts'
import type { Fish } from '../water/Fish'
import { mirroredAngle, type Point, type Seat, seenFrom } from '../water/field'
import { gunPivot, muzzle } from '../water/guns'
import { Water } from '../water/Water'
import { Gunner } from './Gunner'
import type { Player } from './Player'
import { PopupGuide } from './PopupGuide'
import { playLayout } from './playLayout'

/**
 * Milliseconds. After a longer pause between two frames, the table is loaded again. The value is so high because a slow
 * device must not do that all the time.
 */
const longestGap = 500
const leastPause = 5000

/** When one of these fish dies, all players at the table see it. */
const isMega = (type: number) => type >= 15 && type <= 21
const isBig = (type: number) => type >= 22 && type <= 24

const jackpotWon = 2
const nextWave = 3
const idle = 1
const refusals: Record<number, (code: number) => string> = {
  4: () => 'Số dư không đủ vui lòng nạp thêm.',
  1: code => `Lỗi ${code}, vui lòng thử lại.`,
}

/**
 * A table of the fishing game: the water, the players around it, and the player's own gun. Each player sees himself at
 * the lower left.
 */
export class Play extends Component {
  /** Called when the player has left the table. Then the rooms are shown. */
  onLeft: () => void = () => {}
  private readonly water = new Water()
  private readonly gunner = new Gunner(this.water, {
    cash: () => Configs.Login.CoinFish,
    bet: () => this.bet,
    fire: (angle, target) => this.fire(angle, target),
    onPoor: () => this.onPoor(),
  })
  private readonly ui = playLayout(this.water)
  private config: FishConfigs | null = null
  private roomId = 1
  private listBet: readonly number[] = []
  private listJackpot: readonly number[] = []
  private betIdx = 0
  /** The player's seat, as the server numbers it. */
  private ownSeat: Seat = 0
  private isStateGeted = false
  private lastUpdateTime = -1
  private loadedAt = 0
  /** Grows with each request for the table. An answer that belongs to an older one is ignored. */
  private visit = 0

  constructor() {
    super()
    this.ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui, gunner } = this
    ui.back.onPress = () => void this.back()
    ui.menuButton.onPress = () => ui.menu.toggleShow()
    ui.menu.guide.onPress = () => this.showGuide()
    ui.menu.refresh.onPress = () => void this.getState(false)
    ui.betUp.onPress = () => this.changeBet(this.betIdx + 1)
    ui.betDown.onPress = () => this.changeBet(this.betIdx - 1)
    ui.auto.button.onPress = () => this.setAuto(!gunner.isAuto)
    ui.fast.onStart = () => {
      gunner.isFastShoot = true
    }
    ui.fast.onEnd = () => {
      gunner.isFastShoot = false
    }
    ui.snipe.onStart = () => {
      gunner.isTargetFish = gunner.isShoot = true
    }
    ui.snipe.onEnd = () => this.endSnipe()
    const aim = (x: number, y: number) => this.onAim({ x, y })
    const release = () => {
      if (!gunner.isAuto && !gunner.isTargetFish) gunner.isShoot = false
    }
    this.addCleanup(
      onTouch(ui.touchPad, { start: aim, move: (_, __, x, y) => aim(x, y), end: release, cancel: release }),
    )
    this.addCleanup(client.addListener((route, data) => this.onPush(route, data)))
    this.addCleanup(client.addOnClose(() => this.onClose()))
  }

  protected override onDisable() {
    this.visit++
    PopupController.hideBusy(this)
  }

  // Entering and leaving

  /** Opens a table in room 1, 2 or 3. */
  show(room: number) {
    this.config = readConfig(Configs.Login.FishConfigs)
    if (!this.config) {
      PopupController.showMessageError('Bạn chưa đăng nhập.')
      return this.onLeft()
    }
    const { config, gunner, ui } = this
    this.node.active = true
    this.roomId = room
    this.listBet = betsOf(config, room)
    gunner.shootInterval = 1 / config.FIRE_RATE
    gunner.fastShootInterval = gunner.shootInterval / config.FastFireRate
    ui.fast.setTimes(config.FastFireDuration, config.FastFireCoolDownS)
    ui.snipe.setTimes(config.SnipeDurationS, config.SnipeCoolDownS)
    ui.menu.show(false)
    void this.play()
  }

  /** Called when the connection is back and the server has signed the player in again. */
  resume(ok: boolean) {
    if (!this.node.active) return
    if (ok) this.show(this.roomId)
    else this.close()
  }

  async back() {
    this.visit++
    this.isStateGeted = false
    this.endModes()
    await PopupController.busyWhile(client.request('quit'))
    if (this.alive) this.close()
  }

  private close() {
    this.isStateGeted = false
    this.endModes()
    this.resetView()
    this.forget()
    this.ui.popups.destroyChildren()
    this.node.active = false
    this.onLeft()
  }

  private async play() {
    const visit = ++this.visit
    this.isStateGeted = false
    this.ui.loading.active = true
    this.endModes()
    this.resetView()
    this.forget()
    // The clock must be measured before the first fish is shown.
    for (let i = 0; i < 3; i++) await client.ping()
    if (visit !== this.visit) return
    const { UsernameFish, PasswordFish, Token } = Configs.Login
    const reply = await client.request('play', {
      playerId: UsernameFish,
      password: PasswordFish,
      index: this.roomId,
      access_token: Token,
    })
    if (visit !== this.visit) return
    if (reply?.ok) return this.getState(true)
    // If the connection is lost, the next sign-in continues from here.
    if (reply || client.isConnected()) this.onRefused(reply && numberOf(reply.err))
  }

  private onRefused(code: number | null) {
    // The server may have given him a seat although this answer says no.
    if (code === null || code === 1) void client.request('quit')
    const tell = code === null ? () => busyText : (refusals[code] ?? (() => `Lỗi ${code}, không xác định.`))
    PopupController.showMessageError(tell(code ?? 0))
    this.close()
  }

  /** The connection is lost, so the player cannot do anything now. */
  private onClose() {
    if (!this.node.active) return
    this.visit++
    this.isStateGeted = false
    this.endModes()
    this.ui.loading.active = true
  }

  /** Who shoots by himself goes on afterwards. */
  private async getState(silent: boolean) {
    const visit = ++this.visit
    this.isStateGeted = false
    this.endTimedModes()
    const asked = client.request('state')
    const state = await (silent ? asked : PopupController.busyWhile(asked))
    if (visit !== this.visit) return
    if (state) this.onState(state)
    else if (client.isConnected()) this.onRefused(null)
  }

  private onState(state: Data) {
    const { ui, config } = this
    const players = readAll(state.players, readPlayer)
    const own = players.find(({ playerId }) => playerId === Configs.Login.UsernameFish)
    // The player has no seat at this table any more.
    if (!own) return this.onRefused(null)
    this.resetView()
    this.ownSeat = own.posIndex
    this.gunner.angle = Math.PI / 2
    Configs.Login.CoinFish = own.cash
    for (const player of players) this.seat(player)
    const fishs = [...readAll(state.objects, readFish), ...readAll(state.sobjects, readFish)]
    this.water.load(fishs, this.ownSeat, client.serverCurrentTimeMillis())
    const time = numberOf(state.time)
    const rest = (coolDown = 0, used: number) => coolDown - (time - used) / 1000
    ui.fast.reset(rest(config?.FastFireCoolDownS, own.rfire))
    ui.snipe.reset(rest(config?.SnipeCoolDownS, own.snipe))
    this.isStateGeted = true
    this.loadedAt = client.systemCurrentTimeMillis()
    ui.loading.active = false
    announce(`Phòng ${this.roomId}, số dư ${Tool.formatNumber(own.cash)}`)
    void this.getJackpot()
  }

  private async getJackpot() {
    const reply = await this.whileAlive(client.request('getJackpot'))
    if (reply?.ok) this.onJackpots(dataOf(reply.data))
  }

  private onJackpots(data: Data) {
    this.listJackpot = jackpotsOf(data, this.roomId)
    this.showJackpot()
  }

  private showJackpot() {
    numberTo(this.ui.lblJackpot, this.listJackpot[this.betIdx] ?? 0, 0.3)
  }

  private resetView() {
    const { ui } = this
    for (const player of ui.players) player.leave()
    this.water.clear()
    ui.view.clear()
    ui.prizes.clear()
    stopTweens(ui.waveNode)
    ui.waveNode.active = false
  }

  /**
   * Not when a table is only loaded again. A slow device does that often, and the player must keep the bet that he has
   * chosen, and see what he has won.
   */
  private forget() {
    const { jackpotBanner, bigWin, megaWin } = this.ui
    this.betIdx = 0
    for (const banner of [jackpotBanner, bigWin, megaWin]) banner.hide()
  }

  // Every frame

  protected override update(seconds: number) {
    const { ui, gunner, me } = this
    const local = client.systemCurrentTimeMillis()
    const gap = this.lastUpdateTime < 0 ? 0 : local - this.lastUpdateTime
    this.lastUpdateTime = local
    if (this.isStateGeted && gap > longestGap && local - this.loadedAt > leastPause) void this.getState(false)
    const { PING, MIN_PING, TIME_DISTANCE } = client.clock
    ui.lblPing.text = `${PING}ms`
    if (ui.lblServerTime.activeInTree) ui.lblServerTime.text = `t: ${local} d: ${TIME_DISTANCE} mp: ${MIN_PING}`
    const time = client.serverCurrentTimeMillis()
    if (this.isStateGeted) {
      this.water.moveTo(time)
      gunner.update(seconds)
      me.turnTo(gunner.angle)
    }
    ui.view.marker = gunner.targetFish?.head ?? null
    ui.view.draw(time)
  }

  // The player's gun

  private get me() {
    return this.ui.players[0]!
  }

  private get bet() {
    return this.listBet[this.betIdx] ?? 0
  }

  private onAim(point: Point) {
    const { gunner, water } = this
    if (!this.isStateGeted || gunner.isAuto) return
    if (gunner.isTargetFish) {
      // A finger is larger than a small fish, so fish near it count, too. The smallest one is in front.
      const touched = water.fishs.filter(fish => !fish.isDie && fish.meets(point.x, point.y, 30))
      const [fish] = touched.sort((a, b) => a.length - b.length)
      if (fish) gunner.targetFish = fish
      return
    }
    gunner.aimAt(point)
    gunner.isShoot = true
  }

  private setAuto(on: boolean) {
    const { gunner, ui } = this
    ui.snipe.node.active = !on
    ui.auto.show(on)
    if (!on) return gunner.stopAutoShoot()
    gunner.isAuto = gunner.isShoot = true
    gunner.findTargetFishInWorld()
  }

  private endSnipe() {
    const { gunner } = this
    gunner.isTargetFish = false
    gunner.targetFish = null
    gunner.isShoot = gunner.isAuto
  }

  private endModes() {
    this.endTimedModes()
    this.setAuto(false)
  }

  private endTimedModes() {
    const { gunner, ui } = this
    gunner.isFastShoot = false
    if (gunner.isTargetFish) this.endSnipe()
    gunner.targetFish = null
    ui.fast.reset()
    ui.snipe.reset()
  }

  private onPoor() {
    this.setAuto(false)
    PopupController.showMessageError('Số dư không đủ, vui lòng nạp thêm.')
  }

  private fire(angle: number, target: number) {
    const { me, bet, gunner } = this
    const rad = mirroredAngle(this.ownSeat, angle)
    const shot = { rad, type: this.betIdx + 1, target, rapidFire: gunner.isFastShoot, auto: false }
    if (!client.notify('shoot', shot)) return
    Configs.Login.CoinFish = Math.max(Configs.Login.CoinFish - bet, 0)
    this.setCash(me, Configs.Login.CoinFish)
    this.showShot(me, angle, this.betIdx + 1, target)
  }

  private showShot(player: Player, angle: number, type: number, target: number) {
    const time = client.serverCurrentTimeMillis()
    const start = muzzle(gunPivot(player.localPos), angle)
    const { BulletSpeed: speed, BulletRadius: radius } = this.config!
    this.water.fire({ ...start, angle, born: time, speed, radius, type, target })
    this.ui.view.flash(start, time)
    player.turnTo(angle)
    player.shoot()
    AudioManager.playEffect('shot', player === this.me ? 0.8 : 0.25)
  }

  private changeBet(index: number) {
    if (!this.listBet[index] || index === this.betIdx) return
    this.betIdx = index
    this.me.bet = this.bet
    this.me.setGun(index)
    this.showJackpot()
  }

  // Those at the table

  private seat(record: PlayerRecord) {
    const player = this.ui.players[seenFrom(this.ownSeat, record.posIndex)]!
    const index = player === this.me ? this.betIdx : 0
    player.set(record)
    player.bet = this.listBet[index] ?? 0
    player.setGun(index)
  }

  private playerOf(username: string) {
    return username ? this.ui.players.find(player => player.username === username) : undefined
  }

  private setCash(player: Player, cash: number) {
    player.coin = cash
    player.updateCash(cash)
  }

  private showGuide() {
    this.ui.menu.show(false)
    this.ui.popups.destroyChildren()
    this.ui.popups.add(new PopupGuide())
  }

  // What the server sends

  private onPush(route: string, data: Data) {
    if (this.isStateGeted && this.node.active) this.pushes[route]?.(data)
  }

  private readonly pushes: Readonly<Record<string, (data: Data) => void>> = {
    OnUpdateJackpot: data => this.onJackpots(data),
    OnEnterPlayer: ({ data }) => {
      const player = readPlayer(data)
      if (player) this.seat(player)
    },
    OnLeavePlayer: ({ playerId, reason }) => this.onLeavePlayer(textOf(playerId), numberOf(reason)),
    OnUpdateObject: data => {
      const record = readFish(data)
      if (record) this.water.fish(record.id)?.setData(record, this.ownSeat, client.serverCurrentTimeMillis())
    },
    OnUpdateCash: data => this.onUpdateCash(textOf(data.playerId), numberOf(data.cash), data.scr === jackpotWon),
    OnObjectDie: ({ id, value, playerId }) => {
      const fish = this.water.fish(numberOf(id))
      if (fish) this.onObjectDie(fish, numberOf(value), this.playerOf(textOf(playerId)))
    },
    OnShoot: data => this.onShoot(data),
    OnNewState: ({ state }) => {
      if (state === nextWave) this.showWave()
    },
  }

  private onLeavePlayer(playerId: string, reason: number) {
    if (playerId !== Configs.Login.UsernameFish) return this.playerOf(playerId)?.leave()
    if (reason === idle)
      PopupController.showMessageError('Bạn được mời ra khỏi phòng do không thao tác trong thời gian dài.')
    void this.back()
  }

  private onUpdateCash(playerId: string, cash: number, isJackpot: boolean) {
    const player = this.playerOf(playerId)
    // The label still shows the old balance, so the difference is what he has won.
    const won = player ? cash - player.coin : 0
    if (playerId === Configs.Login.UsernameFish) Configs.Login.CoinFish = cash
    if (player) this.setCash(player, cash)
    if (!isJackpot || !player || won <= 0) return
    const { jackpotBanner, bigWin, megaWin } = this.ui
    bigWin.hide()
    megaWin.hide()
    jackpotBanner.show(player.nickname, won)
    AudioManager.playEffect('jackpot')
  }

  private onObjectDie(fish: Fish, value: number, killer: Player | undefined) {
    const { ui, gunner } = this
    const time = client.serverCurrentTimeMillis()
    // Its record may have said already that it is dead.
    if (!fish.isDie) ui.view.killFish(fish, time)
    fish.die()
    if (fish === gunner.targetFish) gunner.dropTarget()
    if (!killer) return
    const { x, y } = fish
    ui.prizes.run(value, fish)
    for (const wait of [0.4, 0.55, 0.7]) {
      const from = { x: x + (Math.random() - 0.5) * 160, y: y + (Math.random() - 0.5) * 160 }
      ui.view.throwCoin({ from, to: killer.purse, wait, size: 0.7 + Math.random() * 0.3 }, time)
    }
    AudioManager.playEffect('coin', killer === this.me ? 1 : 0.35)
    if (killer === this.me) announce(`Thắng ${Tool.formatNumber(value)}`)
    if (ui.jackpotBanner.node.active) return
    if (isMega(fish.type)) ui.megaWin.show(killer.nickname, value)
    if (isBig(fish.type)) ui.bigWin.show(killer.nickname, value)
  }

  private onShoot(data: Data) {
    const player = this.playerOf(textOf(data.playerId))
    if (!player || player === this.me) return
    const type = numberOf(data.type, 1)
    if (player.username.startsWith('#BOT')) this.setCash(player, numberOf(data.cash, player.coin))
    player.bet = this.listBet[type - 1] ?? this.bet
    player.setGun(type - 1)
    this.showShot(player, mirroredAngle(this.ownSeat, numberOf(data.rad)), type, numberOf(data.target, -1))
  }

  private showWave() {
    const { waveNode } = this.ui
    stopTweens(waveNode)
    Object.assign(waveNode, { active: true, x: 1400 })
    tween(waveNode)
      .to({ x: -1400 }, 1)
      .call(() => {
        waveNode.active = false
      })
  }
}
