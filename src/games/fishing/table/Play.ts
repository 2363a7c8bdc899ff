/*
 * Connects a visit and its table with the layout on the screen. Buttons and touches go to the
 * visit, the table or the gunner, and the table answers with events that start pictures, sounds
 * and banners here. The phase of the visit decides what is visible and when the water is emptied.
 * In each frame the visit is updated first, and then the guns, the marker and the water are drawn
 * from its state.
 */
import { numberTo } from '#core/kit/TweenCommon'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import type { Timer } from '#engine/timers'
import { onTouch } from '#engine/touch'
import { stopTweens, tween } from '#engine/tween'
import { now } from '#engine/wallclock'
import { AudioManager } from '../AudioManager'
import type { Visit } from '../game/Visit'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import type { Fish } from '../water/Fish'
import type { Point, Seat } from '../water/field'
import { PopupGuide } from './PopupGuide'
import { playLayout } from './playLayout'

/** When one of these fish dies, all players at the table see it. */
const isMega = (type: number) => type >= 15 && type <= 21
const isBig = (type: number) => type >= 22 && type <= 24

/**
 * Seconds. The busy overlay catches all touches before it can be seen. So while a table is loaded again, it comes only
 * when the player would see it: usually the table is there before, and he could leave all the time.
 */
const reloadPatience = 0.25

/** Shows a table: the water and the players around it. Each player sees himself at the lower left. */
export class Play extends Component {
  private readonly ui
  private waiting: Timer | null = null
  private drawnAt = 0

  constructor(private readonly visit: Visit) {
    super()
    this.ui = playLayout(visit.table)
    this.ui.node.attach(this)
    visit.on('phase', () => this.onPhase())
  }

  protected override onLoad() {
    const { ui, visit } = this
    const { table } = visit
    const { gunner } = table
    ui.back.onPress = () => void visit.back()
    ui.menuButton.onPress = () => ui.menu.toggleShow()
    ui.menu.guide.onPress = () => this.showGuide()
    ui.menu.refresh.onPress = () => visit.reload()
    ui.betUp.onPress = () => table.changeBet(table.me.type + 1)
    ui.betDown.onPress = () => table.changeBet(table.me.type - 1)
    ui.auto.button.onPress = () => gunner.setAuto(!gunner.isAuto)
    // A cancelled touch must let go of the gun just as a lifted finger does.
    const release = () => gunner.release()
    this.addCleanup(
      onTouch(ui.touchPad, {
        start: (x, y) => gunner.touch({ x, y }),
        move: (_, __, x, y) => gunner.point({ x, y }),
        end: release,
        cancel: release,
      }),
    )
    table.on('loaded', () => this.onLoaded())
    table.on('guest', place => this.showGuest(place))
    table.on('jackpot', () => numberTo(ui.lblJackpot, table.jackpot, 0.3))
    table.on('shot', (place, angle, start) => this.onShot(place, angle, start))
    table.on('killed', (fish, value, killer) => this.onKilled(fish, value, killer))
    table.on('jackpotWon', (nickname, value) => this.onJackpotWon(nickname, value))
    table.on('wave', () => this.showWave())
  }

  /**
   * The overlay belongs to this view, so it must not stay when the view is switched off while
   * leaving or reloading.
   */
  protected override onDisable() {
    PopupController.hideBusy(this)
  }

  protected override update(seconds: number) {
    const { ui, visit } = this
    const { gunner } = visit.table
    // Set before the visit is updated, so that events raised during that update count as seen,
    // even in the first frame after a long pause.
    this.drawnAt = now()
    visit.update(seconds)
    const { PING, MIN_PING, TIME_DISTANCE } = client.clock
    ui.lblPing.text = `${PING}ms`
    if (ui.lblServerTime.activeInTree) ui.lblServerTime.text = `t: ${now()} d: ${TIME_DISTANCE} mp: ${MIN_PING}`
    ui.players[0]!.turnTo(gunner.angle)
    ui.auto.show(gunner.isAuto)
    ui.snipe.node.active = !gunner.isAuto
    ui.view.marker = gunner.targetFish?.head ?? null
    // The view finds the age of an effect by subtraction, so `flash`, `killFish` and `throwCoin`
    // need the same server clock as this call. A flash added at 5000 is gone at 5220.
    ui.view.draw(client.serverCurrentTimeMillis())
  }

  private get banners() {
    const { jackpotBanner, bigWin, megaWin } = this.ui
    return [jackpotBanner, bigWin, megaWin]
  }

  /** True while the page is hidden. Shots and coins would pile up, and when it returns the table is loaded again. */
  private get isUnseen() {
    // `update` sets `drawnAt` in each frame. When no frame has come for more than 1000 ms, shots
    // and kills are ignored.
    return now() - this.drawnAt > 1000
  }

  private onPhase() {
    const { ui, visit } = this
    const { phase } = visit
    // Each change of phase first takes back what the last one began. A table that is loaded again
    // within 0.25 seconds therefore never shows the overlay.
    this.waiting?.cancel()
    PopupController.hideBusy(this)
    if (phase === 'leaving') PopupController.showBusy(this)
    if (phase === 'reloading') this.waiting = this.after(reloadPatience, () => PopupController.showBusy(this))
    ui.loading.active = phase === 'entering'
    this.node.active = phase !== 'rooms'
    if (phase === 'rooms') ui.popups.destroyChildren()
    // In the other phases the old picture stays. During a reload the water is emptied only by
    // `onLoaded`, so the player does not look at an empty table in between.
    if (phase !== 'rooms' && phase !== 'entering') return
    ui.menu.show(false)
    this.clear()
    for (const banner of this.banners) banner.hide()
  }

  private onLoaded() {
    const { visit } = this
    this.clear()
    announce(`Phòng ${visit.room}, số dư ${Tool.formatNumber(visit.table.me.purse.coins)}`)
  }

  /** Shows who sits at the table, and removes all that moves. Banners stay: the player may still read what he has won. */
  private clear() {
    const { view, prizes, waveNode } = this.ui
    // All four places are shown again, also the empty ones, so a guest who has left disappears.
    for (const place of [0, 1, 2, 3] as const) this.showGuest(place)
    view.clear()
    prizes.clear()
    stopTweens(waveNode)
    waveNode.active = false
  }

  private showGuest(place: Seat) {
    const { ui, visit } = this
    const { table } = visit
    const guest = table.guests[place] ?? null
    ui.players[place]!.show(guest, guest ? table.betOf(guest.type) : 0)
    // The bet can be changed only while the player himself has a seat.
    if (place === 0) ui.betUp.node.active = ui.betDown.node.active = guest !== null
  }

  private showGuide() {
    this.ui.menu.show(false)
    // Removes a guide that is still open, so that pressing the button twice does not put two on
    // top of each other.
    this.ui.popups.destroyChildren()
    this.ui.popups.add(new PopupGuide())
  }

  private onShot(place: Seat, angle: number, start: Point) {
    if (this.isUnseen) return
    const player = this.ui.players[place]!
    this.ui.view.flash(start, client.serverCurrentTimeMillis())
    player.turnTo(angle)
    player.shoot()
    // The player's own shots are louder than those of the others, here 0.8 against 0.25.
    AudioManager.playEffect('shot', place === 0 ? 0.8 : 0.25)
  }

  private onKilled(fish: Fish, value: number, killer: Seat | null) {
    if (this.isUnseen) return
    const { ui, visit } = this
    const time = client.serverCurrentTimeMillis()
    // Its record may have said already that it is dead.
    if (!fish.isDie) ui.view.killFish(fish, time)
    // Without a killer the fish just dies: no prize, no coins and no banner.
    if (killer === null) return
    const { x, y } = fish
    ui.prizes.run(value, fish)
    for (const wait of [0.4, 0.55, 0.7]) {
      // Each coin starts up to 80 to either side of the fish, and the different waits let the
      // three fly one after another.
      const from = { x: x + (Math.random() - 0.5) * 160, y: y + (Math.random() - 0.5) * 160 }
      ui.view.throwCoin({ from, to: ui.players[killer]!.purse, wait, size: 0.7 + Math.random() * 0.3 }, time)
    }
    AudioManager.playEffect('coin', killer === 0 ? 1 : 0.35)
    if (killer === 0) announce(`Thắng ${Tool.formatNumber(value)}`)
    // A jackpot banner is not disturbed by smaller wins. The ranges of `isMega` and `isBig` do not
    // overlap, so one fish opens at most one banner.
    if (ui.jackpotBanner.node.active) return
    const { nickname } = visit.table.guests[killer]!
    if (isMega(fish.type)) ui.megaWin.show(nickname, value)
    if (isBig(fish.type)) ui.bigWin.show(nickname, value)
  }

  private onJackpotWon(nickname: string, value: number) {
    // The jackpot takes the place of all banners, including an earlier jackpot.
    for (const banner of this.banners) banner.hide()
    this.ui.jackpotBanner.show(nickname, value)
    AudioManager.playEffect('jackpot')
  }

  private showWave() {
    const { waveNode } = this.ui
    const isBannerShown = this.banners.some(({ node }) => node.active)
    // A new wave starts again from the right, even if the last one is still moving. It crosses
    // 2800 in one second, and is placed at 225 instead of 0 while a banner is visible.
    stopTweens(waveNode)
    Object.assign(waveNode, { active: true, x: 1400, y: isBannerShown ? 225 : 0 })
    tween(waveNode)
      .to({ x: -1400 }, 1)
      .call(() => {
        waveNode.active = false
      })
  }
}
