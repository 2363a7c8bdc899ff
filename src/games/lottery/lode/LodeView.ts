/*
 * Runs the Lô Đề screen between one hub connection and the nodes of the layout. Server pushes
 * reach the controller, its 'session' event makes the view write the phase, colours and
 * multipliers again, and a tick each second moves the time on. Presses go the other way: a gate
 * opens a choose view in the layout's popup stack, and three buttons at the top open windows
 * through the popup host. The connection is opened last in `onLoad`, when the listeners and press
 * handlers are in place.
 */
import { LobbyController } from '#core/controllers/LobbyController'
import { FullScreen } from '#core/kit/play/FullScreen'
import { GameConnection } from '#core/kit/play/GameConnection'
import { textOf } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { AudioPool } from '#core/sound/AudioPool'
import { AudioPoolLobby } from '#core/sound/pools'
import { Component } from '#engine/component'
import { loop } from '#engine/loop'
import { LodeChooseView } from './LodeChooseView'
import { LodeController } from './LodeController'
import { lodeLayout } from './layout'
import { LodePharse } from './phases'
import { helpPopup, historyPopup, LodePopupController, topPopup } from './popups'
import type { LodeType } from './rules'

export const sheets = ['lottery'] as const

const phases = {
  waiting: { text: 'Thời gian chờ:', colour: '#ffe08a' },
  betting: { text: 'Thời gian còn lại:', colour: '#8af5c8' },
}

/**
 * Only fills up and never cuts, so 7 becomes "07" and 100 hours stay "100".
 */
const two = (value: number) => String(value).padStart(2, '0')

/** Formats a time like "02 : 14 : 09". There can be more than 24 hours. */
export const clockText = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(two).join(' : ')

/** The screen of the lottery Lô Đề: bets on the numbers of the daily northern draw. */
export class LodeView extends Component {
  private readonly connection: GameConnection
  private readonly lode: LodeController
  private readonly ui
  private readonly pushes: Pushes = {
    // While the page is hidden nobody reads it, and later it would be too old.
    [MethodHubOnName.MESSAGE]: (told: unknown) => {
      const text = textOf(told)
      if (text && !loop.paused) PopupController.showMessageError(text)
    },
  }

  constructor() {
    super()
    this.connection = new GameConnection({
      hub: HubName.LodeHub,
      busy: true,
      saysGoodbye: true,
      pushes: this.pushes,
    })
    this.lode = new LodeController(this.connection)
    // The controller needs the connection, so its handlers exist only after `pushes` has been
    // handed over. They are added to that same object, before `onLoad` opens the connection.
    Object.assign(this.pushes, this.lode.pushes)
    this.ui = lodeLayout(this.lode)
    this.ui.node.attach(this)
    this.node.attach(this.connection)
    this.node.attach(new FullScreen(sheets))
    this.node.attach(new AudioPool(AudioPoolLobby))
    this.addCleanup(this.lode.on('session', () => this.showSession()))
  }

  protected override onLoad() {
    const { ui } = this
    LodePopupController.setPopupView(ui.popups, {
      help: helpPopup,
      history: historyPopup,
      // Evaluated when the window is made, so it uses the open date known then. Today stands in
      // while there is none.
      top: () => topPopup(this.lode.openDate ?? new Date()),
    })
    ui.back.onPress = () => LobbyController.destroyDynamicView()
    ui.top.onPress = LodePopupController.createTopView
    ui.history.onPress = LodePopupController.createHistoryView
    ui.help.onPress = LodePopupController.createHelpView
    for (const { type, gate } of ui.gates) gate.onPress = () => this.onOpenChooseView(type)
    this.every(1, () => this.showTime())
    this.connection.open()
  }

  private onOpenChooseView(type: LodeType) {
    // Checked at the press, because the gates stay pressable in both phases.
    if (this.lode.canBet()) this.ui.popups.add(new LodeChooseView(this.lode, type))
  }

  private showSession() {
    const { lode, ui } = this
    // Everything but WAITING gets the betting look, also null, the phase before the first session.
    const { text, colour } = lode.currPharse === LodePharse.WAITING ? phases.waiting : phases.betting
    ui.phase.text = text
    ui.phase.colour = colour
    ui.time.colour = colour
    for (const { type, pays } of ui.gates) {
      const multiplier = lode.multipliers.get(type)
      // A gate without a multiplier keeps its text. A multiplier of 70 would read "1 X 70".
      if (multiplier !== undefined) pays.text = `1 X ${multiplier}`
    }
    this.showTime()
  }

  private showTime() {
    // Compared with null because WAITING is 0 and would count as false.
    if (this.lode.currPharse !== null) this.ui.time.text = clockText(this.lode.countdown.seconds)
  }
}
