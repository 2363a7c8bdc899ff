import { balanceFor } from '#core/balance/funds'
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { TaiXiuState } from '#core/config/taixiu'
import { noAnswerText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Animation, type Clip } from '#engine/clips'
import { Component } from '#engine/component'
import { backOut, quadIn } from '#engine/ease'
import { Node } from '#engine/node'
import { now } from '#engine/wallclock'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { isCovered } from '#engine/widgets/pressable'
import { ChipLayer } from '#games/kit/ChipLayer'
import { type SessionInfo, TaiXiuBetSide } from '../records'
import type { Stakes } from '../session'
import { nameOfSide } from '../sides'
import type { DiceController, DiceView } from '../TaiXiuController'
import { BetEntry, smallestBet } from './BetEntry'
import { betTray, trayChipFrame } from './betTray'
import { at, sideX } from './places'

const rest = at(699, 685).y
const clips: Record<string, Clip> = {
  openBetInput: {
    seconds: 0.24,
    tracks: [
      {
        property: 'y',
        keys: [
          [0, rest - 90],
          [0.24, rest, backOut],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 0],
          [0.1, 255],
        ],
      },
    ],
  },
  closeBetInput: {
    seconds: 0.14,
    tracks: [
      {
        property: 'y',
        keys: [
          [0, rest],
          [0.14, rest - 60, quadIn],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 255],
          [0.14, 0],
        ],
      },
    ],
  },
}

/** Milliseconds. */
const doublePress = 600

/** More than anybody has: so the account is always read. */
const everything = Number.POSITIVE_INFINITY

/** Seconds. */
const flight = 0.3

const amountY = 467

/** The button of a side. While the player enters a bet on this side, the amount stands there instead. */
function sideButtons(side: TaiXiuBetSide, press: () => void) {
  const size = { ...at(sideX[side], amountY), width: 280 }
  const name = nameOfSide(side)
  const amount = label({ style: 'buttonGold', size: 34, text: '0', y: 3, maxWidth: 250 })
  const chosen = button({ ...size, kind: 'gold', caption: `Số tiền đặt ${name}`, press, active: false })
  const well = picture('pill-64', { width: size.width, height: 64, active: false }).node
  chosen.node.add(well)
  chosen.node.add(amount)
  const look = { kind: 'night', text: 'Đặt cược', width: size.width } as const
  const usual = button({ ...look, caption: `Đặt ${name}`, press })
  // Phases change all the time. To draw the words of one button anew each time would cost more than a second button.
  const closed = button({ ...look, active: false })
  closed.interactable = false
  const choose = new Node({ ...size, children: [usual, closed] })
  const setOpen = (isOpen: boolean) => {
    usual.node.active = isOpen
    closed.node.active = !isOpen
    well.active = !isOpen
    amount.colour = isOpen ? colour.onGold : colour.mist
    amount.hasShadow = isOpen
  }
  return { choose, usual, chosen, count: new LabelIncrement(amount), setOpen }
}

/** Here the player chooses a side, enters a stake and sends it. */
export class TaiXiuInputBetView extends Component implements DiceView {
  /** Called when the tray opens or closes. */
  onTray: (isOpen: boolean) => void = () => {}
  /** If two tables are open, only the front one gets the keys. */
  hasKeyboard = true
  private sentAt = 0
  private readonly entry = new BetEntry()
  private readonly animation = new Animation(clips)
  private readonly sides = [TaiXiuBetSide.TAI, TaiXiuBetSide.XIU].map(side => ({
    side,
    ...sideButtons(side, () => this.change(() => this.entry.choose(side))),
  }))
  private readonly flying = new ChipLayer(56, {}, trayChipFrame)
  private readonly tray = betTray({
    betValueClicked: value => this.chipClicked(value),
    addValueClicked: digit => this.change(() => this.entry.addDigit(digit)),
    deleteClicked: () => this.change(() => this.entry.deleteDigit()),
    allInClick: () => this.setAmount(balanceFor(everything)),
    otherClicked: () => this.otherClicked(),
    cancelClicked: () => this.close(),
    confirmClicked: () => this.confirmClicked(),
  })

  constructor(private readonly controller: DiceController) {
    super()
    const { node } = this.tray
    node.attach(this.animation)
    this.animation.onEnd = name => {
      if (name === 'closeBetInput') node.active = false
    }
    new Node({ children: [...this.sides.flatMap(({ choose, chosen }) => [choose, chosen]), node, this.flying] }).attach(
      this,
    )
    for (const { count } of this.sides) this.node.attach(count)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  updateInfo({ CurrentState }: SessionInfo) {
    const isOpen = CurrentState === TaiXiuState.BETTING
    for (const part of [...this.sides, this.tray]) part.setOpen(isOpen)
  }

  /** Tells screen readers the player's stakes. */
  updateStakes({ own }: Stakes) {
    for (const { usual, side } of this.sides) {
      const staked = own[side] ? `: đã đặt ${Tool.formatNumber(own[side])}` : ''
      usual.caption = `Đặt ${nameOfSide(side)}${staked}`
    }
  }

  protected override onEnable() {
    document.addEventListener('keydown', this.onKey)
  }

  protected override onDisable() {
    document.removeEventListener('keydown', this.onKey)
  }

  /** If the bet could not be sent, the amount stays in the entry. */
  private confirmClicked() {
    const { betValue, betSide } = this.entry
    const isSecondPress = betValue === 0 && now() - this.sentAt < doublePress
    if (betSide === null || isSecondPress) return
    if (betValue < smallestBet)
      return PopupController.showMessageError(`Đặt tối thiểu ${Tool.formatNumber(smallestBet)}`)
    if (!this.controller.bet(betValue, betSide)) return PopupController.showMessageError(noAnswerText)
    this.sentAt = now()
    this.setAmount(0)
  }

  /** A copy of the chip flies to the amount, which then counts. */
  private chipClicked(value: number) {
    const { betValue: before, betSide } = this.entry
    this.change(() => this.entry.addChip(value, balanceFor(before + value)))
    const chip = this.tray.raise(value)
    const { betValue } = this.entry
    if (betSide === null || !chip || betValue === before) return
    this.sides[betSide]!.count.tweenValue(before, betValue, flight)
    const home = this.flying.node.fromWorld(chip.toWorld())
    this.flying.send(this.flying.lay(value, home, home), at(sideX[betSide], amountY), { seconds: flight })
  }

  /** Switches between chips and number keys. The amount starts again at 0. */
  private otherClicked() {
    this.showChips(!this.tray.nodeInputValue.active)
    this.setAmount(0)
  }

  private showChips(shown: boolean) {
    const { nodeInputValue, keys, other } = this.tray
    nodeInputValue.active = shown
    keys.active = !shown
    other.text = shown ? 'Số khác' : 'Phỉnh'
  }

  /** Closes the tray. The amount that was not sent is lost. */
  close() {
    this.change(() => this.entry.close())
  }

  private openTray() {
    this.showChips(true)
    this.tray.node.active = true
  }

  private setAmount(value: number) {
    this.change(() => {
      this.entry.betValue = value
    })
  }

  private change(act: () => void) {
    const wasOpen = this.entry.betSide !== null
    act()
    const { betSide, betValue } = this.entry
    if (betValue === 0) this.tray.raise(null)
    for (const { count, choose, chosen, side } of this.sides) {
      choose.active = side !== betSide
      chosen.node.active = side === betSide
      count.setValue(betValue)
    }
    const isOpen = betSide !== null
    if (isOpen === wasOpen) return
    if (isOpen) this.openTray()
    this.onTray(isOpen)
    this.animation.play(isOpen ? 'openBetInput' : 'closeBetInput')
  }

  /** With a keyboard the player can type the amount. */
  private readonly onKey = (event: KeyboardEvent) => {
    const isElsewhere = document.activeElement instanceof HTMLInputElement || isCovered(this.tray.other.node)
    if (
      !this.hasKeyboard ||
      this.entry.betSide === null ||
      isElsewhere ||
      event.ctrlKey ||
      event.metaKey ||
      event.altKey
    )
      return
    if (/^\d$/.test(event.key)) this.change(() => this.entry.addDigit(Number(event.key)))
    else if (event.key === 'Backspace') this.change(() => this.entry.deleteDigit())
    else if (event.key === 'Escape') this.close()
    // If a button has the focus, the return key presses that button and does not send the bet.
    else if (event.key === 'Enter' && !event.repeat && !(document.activeElement instanceof HTMLButtonElement))
      this.confirmClicked()
  }
}
