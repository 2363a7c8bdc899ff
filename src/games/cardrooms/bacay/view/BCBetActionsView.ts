/*
 * Shows the betting controls in the lower right corner and passes presses on as `BetActions`. It
 * decides nothing about the rules: `show` gets ready-made `Controls` and switches the parts on or
 * off. The slider reports its stake through a callback into `currBetValue`, which the bet button
 * sends later. The remembered room bet tells `show` when the slider and the labels of the side
 * bets have to be set up again.
 */
import { sliderInput } from '#core/kit/SliderInput'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type Controls, shortBet, stakeAt } from '../actions'
import { BCBetSide } from '../codes'

export interface BetActions {
  /**
   * Gets an amount of money, whereas `onBetSide` gets the size 1 or 2, which the receiver has to
   * multiply by the room bet.
   */
  onBet(stake: number): void
  /** Asks everybody for a side bet. */
  onBetSide(size: BCBetSide): void
  onFeedChicken(): void
  onActiveRecievBetSide(): void
}

/** What the player may bet: against the banker, against the others, and for the pot. */
export class BCBetActionsView extends Component {
  private currBetValue = 0
  private readonly sliderBetValue = sliderInput({
    width: 700,
    flat: true,
    amountAt: stakeAt,
    write: Tool.formatNumber,
    change: stake => {
      this.currBetValue = stake
    },
  })
  private readonly nodeBtnBet = button({ text: 'ĐẶT CƯỢC', height: 84, width: 300 })
  private readonly nodeBtnFedChicken = button({ text: 'Nuôi gà', kind: 'night', height: 84, width: 162 })
  private readonly nodeBtnBetSide1 = button({ text: '', kind: 'azure', height: 84, width: 164, textSize: 30 })
  private readonly nodeBtnBetSide2 = button({ text: '', kind: 'azure', height: 84, width: 164, textSize: 30 })
  private readonly nodeBtnReceivSide = button({ text: 'NHẬN BIÊN', height: 84, width: 234 })
  private readonly lbCurrentBet = numberLabel({ size: 36 })
  private readonly groupBet
  private readonly groupBien
  private readonly plate
  /**
   * The room bet for which the slider and labels were set up; 0 means not yet.
   */
  private room = 0

  constructor(actions: BetActions) {
    super()
    const { nodeBtnBet, nodeBtnBetSide1, nodeBtnBetSide2, nodeBtnFedChicken, nodeBtnReceivSide } = this
    const corner = { right: 24, bottom: 16 }
    // Both groups are pinned to the same corner. This one is switched as a whole, while in the
    // other the buttons and the plate are switched singly.
    this.groupBet = column({ gap: 12, pin: corner, align: 'end', active: false }, [
      stack({ width: 752, height: 84 }, [picture('menu', { pin: everywhere }), this.sliderBetValue]),
      nodeBtnBet,
    ])
    this.plate = row({ width: 480, height: 62, padding: [0, 30], active: false }, [
      picture('pill-62', { pin: everywhere }),
      text('Cược chương', 'strong', { colour: colour.mist }),
      space(),
      this.lbCurrentBet,
    ])
    this.groupBien = column({ gap: 26, pin: corner, align: 'end' }, [
      this.plate,
      row({ gap: 14, height: 84 }, [nodeBtnFedChicken, nodeBtnBetSide1, nodeBtnBetSide2, nodeBtnReceivSide]),
    ])
    stack({ pin: everywhere }, [this.groupBet, this.groupBien]).attach(this)
    nodeBtnBet.onPress = () => actions.onBet(this.currBetValue)
    nodeBtnBetSide1.onPress = () => actions.onBetSide(BCBetSide.MIN_BET)
    nodeBtnBetSide2.onPress = () => actions.onBetSide(BCBetSide.MAX_BET)
    nodeBtnFedChicken.onPress = () => actions.onFeedChicken()
    nodeBtnReceivSide.onPress = () => actions.onActiveRecievBetSide()
    // Has to come last, because `show` uses the groups built above. The room bet 0 equals the
    // initial `room`, so the slider is not set up yet.
    this.show({ stake: false, feed: false, askAll: false, receiveAll: false }, 0, 0)
  }

  /** `placed` is the own bet against the banker. The stake of one round is offered again in the next. */
  show(controls: Controls, room: number, placed: number) {
    // Runs only when the room bet changes, since setting up the slider on every push would disturb
    // a stake that the player is choosing. With a room bet of 10,000 the slider goes from 10,000
    // to 20,000, and the buttons offer the same two amounts.
    if (room !== this.room) {
      this.room = room
      this.sliderBetValue.init(room, 2 * room, 0)
      this.nodeBtnBetSide1.text = `Biên ${shortBet(room)}`
      this.nodeBtnBetSide2.text = `Biên ${shortBet(2 * room)}`
    }
    this.groupBet.active = controls.stake
    this.nodeBtnFedChicken.node.active = controls.feed
    this.nodeBtnBetSide1.node.active = controls.askAll
    this.nodeBtnBetSide2.node.active = controls.askAll
    this.nodeBtnReceivSide.node.active = controls.receiveAll
    this.plate.active = placed > 0
    this.lbCurrentBet.text = Tool.formatNumber(placed)
  }

  /**
   * Forgets the room bet but leaves the slider as it is. The next `show` with a stake above 0 sets
   * it up anew.
   */
  resetSliderBet() {
    this.room = 0
  }

  /** While a bet waits for its answer, the player cannot send another one. */
  set isWaiting(isWaiting: boolean) {
    // The buttons for side bets stay usable, because only the bet against the banker and the pot
    // are held back here.
    this.nodeBtnBet.interactable = !isWaiting
    this.nodeBtnFedChicken.interactable = !isWaiting
  }
}
