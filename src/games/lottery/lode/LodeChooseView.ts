/*
 * Lets a player collect numbers by pressing cells or typing digits, then sends them with a stake
 * after a second confirmation. Both ways of choosing end in onChoose, which keeps numberChoose,
 * the cells and the row of balls in step. Opening the confirmation freezes numbers and stake into
 * a Bet, and that same object goes to the controller. While confirmBox is set no second question
 * opens, so whatever removes the box must also reset the field. A change of draw removes the
 * question but keeps the choice.
 */
import { balanceFor } from '#core/balance/funds'
import { passes } from '#core/kit/form'
import { moneyBox } from '#core/kit/moneyBox'
import { type PopupWindow, popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { column, row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { tween } from '#engine/tween'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { editBox } from '#engine/widgets/editBox'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { LodeController } from './LodeController'
import { LodeItemNumber } from './LodeItemNumber'
import { type Bet, checksOf, digitsOf, type LodeType, totalOf, waysToBet, writeNumber, writeNumbers } from './rules'

const width = 1264
/** The place of the numbers, and the space above and below it. */
const board = { top: 134, below: 142, heights: { 10: 174, 100: 412 } } as const
const ball = { size: 66, step: 70, frames: [1, 2, 3, 4, 5] as const }
/**
 * Twenty columns span 19 * 59 + 12 + 54 = 1187, which fits the well's width of 1264 - 52 = 1212. A
 * wider step or gap has to stay within that.
 */
const grid = { width: 54, height: 73, across: 59, down: 78, gap: 12 }
const digits = { width: 66, height: 110, across: 70 }

/**
 * The place of a number, counted from the centre of the board. A hundred numbers stand in two blocks of ten columns, ten
 * numbers in one line.
 */
function placeOf(number: number, count: 10 | 100) {
  // Number 0 stands at x = -4.5 * 70 = -315 and number 9 at 315, so the line is centred.
  if (count === 10) {
    const { across, ...cell } = digits
    return { ...cell, x: (number - 4.5) * across, y: 0 }
  }
  const [at, line] = [number % 20, Math.floor(number / 20)]
  const { across, down, gap, ...cell } = grid
  return { ...cell, x: (at - 9.5) * across + (at > 9 ? gap / 2 : -gap / 2), y: (2 - line) * down }
}

/** The window for a bet: the player chooses numbers, types a stake and confirms both. */
export class LodeChooseView extends Component {
  /**
   * Kept in the order of choosing, not sorted. The balls and the bet follow this order.
   */
  private readonly numberChoose: number[] = []
  private readonly cells: readonly LodeItemNumber[]
  private readonly balls = new Node()
  private readonly hint = label({ style: 'body', colour: colour.mist, align: 'left', anchor: [0, 0.5] })
  private readonly edbNumber
  private readonly edbBetValue = moneyBox({
    placeholder: 'Tiền cược',
    icon: 'coin',
    width: 740,
    height: 78,
    large: true,
  })
  private readonly window: PopupWindow
  private readonly title: string
  private confirmBox: PopupWindow | null = null

  constructor(
    private readonly lode: LodeController,
    private readonly typeBet: LodeType,
  ) {
    super()
    const { title, numbers, most, together } = waysToBet[typeBet]
    const boardHeight = board.heights[numbers]
    const height = board.top + boardHeight + board.below
    this.title = `Đặt ${title}:`
    // A cell's index equals its number. onChoose relies on that when it looks up the cell to mark.
    this.cells = Array.from(
      { length: numbers },
      (_, number) =>
        new LodeItemNumber({
          ...placeOf(number, numbers),
          number: writeNumber(typeBet, number),
          press: () => this.onChoose(number),
        }),
    )
    this.hint.text = together ? `Chọn ${most} số` : `Chọn 1 đến ${most} số`
    this.edbNumber = editBox({
      placeholder: 'Nhập số',
      numeric: true,
      width: 190,
      height: 62,
      x: width / 2 - 135,
      y: height / 2 - 90,
    })
    this.edbNumber.onChange = typed => this.type(typed)
    this.balls.y = height / 2 - 88
    const name = text(this.title, 'heading', { size: 34, x: 38 - width / 2, y: this.balls.y, anchor: [0, 0.5] })
    // The balls start 16 to the right of the title, whose width depends on the way to bet, so the
    // title has to be created first.
    this.balls.x = 38 - width / 2 + name.node.width + 16
    this.balls.add(this.hint)
    const bet = button({ text: 'ĐẶT CƯỢC', height: 84, width: 404, press: () => this.openConfirmBet() })
    this.edbBetValue.onReturn = () => this.openConfirmBet()
    const well = new Node({
      width: width - 52,
      height: boardHeight,
      y: (height - boardHeight) / 2 - board.top,
      children: [picture('well', { pin: everywhere }), ...this.cells],
    })
    const foot = row({ width: width - 64, height: 84, y: 62 - height / 2, justify: 'between' }, [this.edbBetValue, bet])
    this.window = popupWindow({
      title: title.toUpperCase(),
      size: [width, height],
      content: new Node({ width, height, children: [name, this.balls, this.edbNumber, well, foot] }),
    })
    this.window.node.attach(this)
    // The bet would now belong to another draw, so the player has to confirm it again.
    this.addCleanup(
      lode.on('nextDraw', () => {
        // Without an open question there is nothing to confirm again, so the player gets no note.
        // The chosen numbers and the stake stay in either case.
        if (!this.confirmBox) return
        this.chooseAgain()
        PopupController.showNote('Đã sang kỳ quay mới. Vui lòng xác nhận lại!')
      }),
    )
  }

  /**
   * Toggles a number. When the maximum is reached a further number is ignored, and neither the
   * cell nor the balls change. Removing one still works then.
   */
  private onChoose(number: number) {
    const { numberChoose } = this
    const at = numberChoose.indexOf(number)
    if (at >= 0) numberChoose.splice(at, 1)
    else if (numberChoose.length < waysToBet[this.typeBet].most) numberChoose.push(number)
    else return
    // `at` was found before the list changed, so a negative value means that the number has just
    // been added.
    this.cells[number]!.isChoose = at < 0
    this.showTitleChooseNumber(at < 0)
  }

  /** Chooses a number as soon as the player has typed its last digit. */
  private type(typed: string) {
    const length = digitsOf(this.typeBet)
    // Takes whole numbers off the front and leaves an unfinished one. With two digits to a number,
    // "053" chooses 5 and leaves "3" in the box.
    let rest = typed.replace(/\D/g, '')
    for (; rest.length >= length; rest = rest.slice(length)) {
      const number = Number(rest.slice(0, length))
      // onChoose would remove a number that is already chosen, so typing it again must not get
      // there.
      if (!this.numberChoose.includes(number)) this.onChoose(number)
    }
    this.edbNumber.text = rest
  }

  /**
   * Rebuilds the whole row from numberChoose, so the balls close up after a removal. `dropsLast`
   * is true when a number was added, and lets just the newest ball fall into place.
   */
  private showTitleChooseNumber(dropsLast: boolean) {
    const { balls, numberChoose, typeBet } = this
    // Goes through a copy, so that destroying a ball cannot disturb the loop. The hint is spared
    // because it is shown again once the list is empty.
    for (const node of [...balls.children]) if (node !== this.hint.node) node.destroy()
    this.hint.node.active = numberChoose.length === 0
    announce(`${this.title} ${writeNumbers({ type: typeBet, numbers: numberChoose })}`)
    numberChoose.forEach((number, i) => {
      // The centres lie at 33, 103, 173 and so on. The sixth ball takes the first picture again.
      const node = new Node({
        x: ball.size / 2 + i * ball.step,
        children: [
          picture(`lottery-ball-${ball.frames[i % ball.frames.length]!}`, { width: ball.size, height: ball.size }),
          text(writeNumber(typeBet, number), 'tag', { size: 22, colour: '#1a1d4d' }),
        ],
      })
      balls.add(node)
      if (!dropsLast || i < numberChoose.length - 1) return
      node.y = 60
      tween(node).to({ y: 0 }, 0.25, backOut)
    })
  }

  /**
   * Reached from the button and from the return key of the stake box, so it has to refuse a second
   * question itself.
   */
  private openConfirmBet() {
    if (this.confirmBox) return
    const { typeBet, edbBetValue } = this
    // A copy, because numberChoose is changed in place and the bet must stay what the player was
    // asked about.
    const numbers = [...this.numberChoose]
    const stake = edbBetValue.amount
    // canBet comes first: between draws it shows its own message, and the checks of the bet are
    // then skipped. An absent stake counts as 0 for the balance, but the checks receive it as it
    // is.
    if (!this.lode.canBet() || !passes(checksOf(typeBet, numbers, stake, balanceFor(stake ?? 0)))) return
    edbBetValue.blur()
    const bet: Bet = { type: typeBet, numbers, stake: stake ?? 0 }
    this.confirmBox = confirmWindow(this.title, bet, {
      back: () => this.chooseAgain(),
      confirm: () => this.confirmBet(bet),
    })
    this.node.add(this.confirmBox)
  }

  /**
   * Also fine without an open box. Resetting the field is what allows openConfirmBet to ask again.
   */
  private chooseAgain() {
    this.confirmBox?.node.destroy()
    this.confirmBox = null
  }

  /** Closes the box first, so that a second press sends nothing. Without a connection the window stays open. */
  private confirmBet(bet: Bet) {
    this.chooseAgain()
    if (this.lode.bet(bet)) this.window.close()
  }
}

/** The box that asks to confirm a bet. It covers the numbers, so that they cannot change meanwhile. */
function confirmWindow(title: string, bet: Bet, { back, confirm }: { back: () => void; confirm: () => void }) {
  const line = (name: string, value: string, tint: string) =>
    richText({ size: 26, pieces: [{ text: `${name} ` }, { text: value, colour: tint, bold: true }] })
  // Not closable, so that the player leaves through one of the two buttons. Both reset confirmBox;
  // a box that closed by itself would leave it set and block the next question.
  return popupWindow({
    title: 'XÁC NHẬN',
    size: 'fit',
    closable: false,
    content: column({ gap: 16, width: 620 }, [
      line(title, writeNumbers(bet).replaceAll(',', ', '), colour.azure300),
      line('Số tiền:', Tool.formatNumber(bet.stake), colour.gold300),
      line('Tổng tiền:', Tool.formatNumber(totalOf(bet)), colour.gold300),
      row({ gap: 20, padding: [10, 0, 0, 0] }, [
        button({ kind: 'red', text: 'CHỌN LẠI', width: 250, press: back }),
        button({ kind: 'azure', text: 'XÁC NHẬN', width: 250, press: confirm }),
      ]),
    ]),
  })
}
