/*
 * Shows up to seven days with free carrots and lets the player claim those that are ready. Each
 * load passes the bonus flag to the controller, builds cards if there are too few, and writes the
 * days into them. A claim sends a request without a day, updates the hunt and the portal, and
 * loads the week again. The cards thus get their state from the server's list and do not change it
 * themselves.
 */
import { DDNA } from '#core/analytics'
import { DDNARewardType } from '#core/analytics/names'
import { TreasureController } from '#core/controllers/TreasureController'
import { submitOrder } from '#core/kit/form'
import { popupWindow } from '#core/kit/PopupWindow'
import { readUnasked } from '#core/kit/readUnasked'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { type Button, button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import {
  CarrotDailyBonusStatus,
  type CarrotDay,
  TreasureCarrotDailyCommand,
  TreasureGetCarrotNameKnownCommand,
} from '../commands'
import { carrotsFrame } from './BuyCarrotView'
import { shelf } from './shelf'

const [width, height] = [148, 306]
/**
 * Further entries in the answer are cut off.
 */
const dayCount = 7

type Press = (day: CarrotDay, button: Button) => void

/** One day of the week: its carrots, the points that the player needs, and a button to take them. */
class CarrotDailyBonusItem extends Component {
  private readonly spriteBG = picture('vip-tile', { pin: everywhere })
  private readonly glow = picture('glow', { width: 220, height: 190, tint: '#ffb24a', opacity: 150, active: false })
  private readonly spriteCarrot = picture('treasure-carrots-1', { width: 118, height: 93 })
  private readonly taken = picture('mark-success', { width: 56, height: 56, active: false })
  private readonly lbDay = text('', 'name', { size: 26, maxWidth: width - 20 })
  private readonly lbCarrot = text('', 'heading', { size: 34, colour: '#ffe08a' })
  private readonly lbVP = text('', 'caption')
  private readonly claim = button({ kind: 'jade', text: 'Nhận', height: 62, width: width - 20, textSize: 24 })

  constructor(press: Press) {
    super()
    const carrots = stack({ width: 118, height: 96 }, [this.glow, this.spriteCarrot, this.taken])
    column({ width, height, padding: [12, 10, 14, 10], gap: 6 }, [
      this.spriteBG,
      this.lbDay,
      carrots,
      this.lbCarrot,
      this.lbVP,
      this.claim,
    ]).attach(this)
    // A new card has no day yet, so its button stays off until `updateItem` finds the status that
    // allows a claim.
    this.claim.interactable = false
    this.claim.onPress = () => {
      // Reads the day at the time of the press. A card is used for several answers, and the press
      // must report the latest one.
      if (this.day) press(this.day, this.claim)
    }
  }

  private day: CarrotDay | null = null

  updateItem(day: CarrotDay) {
    // As a string, the status can be compared with the constants even if the server sends a
    // number.
    const status = String(day.Status)
    const isReady = status === CarrotDailyBonusStatus.ALLOW
    const isTaken = status === CarrotDailyBonusStatus.TAKEN
    this.day = day
    this.lbVP.text = `${day.ThresholdVP}VP`
    this.lbDay.text = day.DayInWeek
    this.lbCarrot.text = `X${day.CarrotValue}`
    // Chosen by the number of carrots. Amounts without a picture of their own share the largest
    // heap.
    this.spriteCarrot.frame = carrotsFrame(day.CarrotValue)
    this.spriteCarrot.node.opacity = isTaken ? 90 : 255
    // Three looks: ready, taken, and a plain one for a day that is neither.
    this.spriteBG.frame = isReady ? 'vip-tile-ready' : isTaken ? 'vip-tile-done' : 'vip-tile'
    this.glow.node.active = isReady
    this.taken.node.active = isTaken
    this.claim.interactable = isReady
    this.claim.text = isTaken ? 'Đã nhận' : 'Nhận'
    // Set after the text, because it is made from it: a taken day reads 'Đã nhận: ' and its name.
    this.claim.caption = `${this.claim.text}: ${day.DayInWeek}`
  }
}

function layout() {
  const days = shelf(1120, height, 'Tuần này không có cà rốt')
  return { window: popupWindow({ title: 'CÀ RỐT MỖI NGÀY', size: 'fit', content: days.node }), days }
}

/** Free carrots for every day of the week. Players need enough points for them. */
export class CarrotDailyBonusView extends Component {
  private readonly ui = layout()
  private days: readonly CarrotDailyBonusItem[] = []

  constructor() {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    void this.refreshDailyBonus()
  }

  private async refreshDailyBonus() {
    const request = PopupController.busyWhile(TreasureGetCarrotNameKnownCommand.execute())
    const answer = await readUnasked(this.whileAlive(request))
    // After a failed load the bonus flag of the controller keeps its value.
    if (!answer) return this.ui.days.fail()
    TreasureController.setIsDailyBonus(answer.data.IsInDay)
    const week = entriesOf(answer.data.List).slice(0, dayCount)
    // On the first load there are no cards, so seven days make seven new ones. The next load with
    // seven days keeps them and only changes their contents. An empty week also comes through
    // here, so that the shelf is told that it has nothing to show.
    if (week.length > this.days.length || !week.length) {
      this.days = week.map(() => new CarrotDailyBonusItem((day, button) => void this.getCarrotClicked(day, button)))
      this.ui.days.fill(this.days.map(({ node }) => node))
    }
    week.forEach((day, i) => {
      this.days[i]!.updateItem(day)
    })
  }

  /** The server decides which day is paid. */
  private async getCarrotClicked({ CarrotValue }: CarrotDay, button: Button) {
    // The request names no day. `CarrotValue` comes from the pressed card and is used just for the
    // analytics event below.
    const answer = await submitOrder({ button, checks: [], send: () => TreasureCarrotDailyCommand.execute() })
    if (answer) {
      PopupController.showMessage('Nhận thành công.')
      // Set at once, so the controller knows of the claim even if the window is closed before the
      // week is loaded again.
      TreasureController.setIsDailyBonus(true)
      // There may be no hunt, as the bonus can be claimed without one.
      TreasureController.getHunt()?.takeCarrots(answer.data.Carrot)
      DDNA.logEventTreasureDailyBonus(CarrotValue, DDNARewardType.CARROT)
    } else TreasureController.getHunt()?.refresh()
    // Also after a claim without an answer: the server may have paid it.
    TreasureController.refreshPortalTreasureInfo()
    // A closed window needs no new list, while the hunt and the portal were informed in either
    // case.
    if (this.alive) void this.refreshDailyBonus()
  }
}
