import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { iconButton } from '#engine/widgets/iconButton'
import { type Label, label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { type DrawResult, LodeGetSessionResultCommand } from './commands'
import { daysAfter, requestDay } from './dates'
import type { LodeController } from './LodeController'

const size = { width: 670, height: 574 }

interface Prize {
  data: keyof DrawResult
  numbers: number
  lines?: number
}

/** The prizes of the northern lottery, in the order of its printed results. */
const prizes: readonly Prize[] = [
  { data: 'SpecialPrizeData', numbers: 1 },
  { data: 'FirstPrizeData', numbers: 1 },
  { data: 'SecondPrizeData', numbers: 2 },
  { data: 'ThirdPrizeData', numbers: 6, lines: 2 },
  { data: 'FourthPrizeData', numbers: 4 },
  { data: 'FifthPrizeData', numbers: 6, lines: 2 },
  { data: 'SixthPrizeData', numbers: 3 },
  { data: 'SeventhPrizeData', numbers: 4 },
]
const sheet = { top: 72, special: 74, line: 41, gap: 7, left: 84, right: 16 }

/** The player can look at the results of these days, counted from the last draw. */
const range = { first: -7, last: 1 }
/** New numbers appear one prize after another, beginning with the seventh. */
const roll = { pause: 0.08, seconds: 0.16, drop: 14 }

/** Creates the labels for the numbers of a prize. `top` is their distance from the upper edge. */
function prizeNode({ numbers, lines = 1 }: Prize, top: number, height: number, isSpecial: boolean) {
  const each = numbers / lines
  const step = (size.width - sheet.left - sheet.right) / each
  const labels = Array.from({ length: numbers }, (_, i) =>
    label({
      style: 'tag',
      size: isSpecial ? 54 : 31,
      colour: isSpecial ? '#d4202f' : '#1a1d4d',
      x: sheet.left + step * ((i % each) + 0.5) - size.width / 2,
      y: size.height / 2 - top - (height / lines) * (Math.floor(i / each) + 0.5),
    }),
  )
  return { labels, node: new Node({ children: labels }) }
}

/** Shows the results of a draw like a printed sheet. With two arrows the player sees other days. */
export class LodeResultView extends Component {
  private readonly lbTitle = label({ style: 'heading', size: 34, colour: '#fff6dc', y: size.height / 2 - 33 })
  private readonly rows: readonly { labels: readonly Label[]; node: Node }[]
  private readonly btnPrevResult = iconButton({
    face: 'lottery-earlier',
    width: 48,
    caption: 'Ngày trước',
    x: 44 - size.width / 2,
    y: size.height / 2 - 32,
    press: () => this.browse(-1),
  })
  private readonly btnNextResult = iconButton({
    face: 'lottery-later',
    width: 48,
    caption: 'Ngày sau',
    x: size.width / 2 - 44,
    y: size.height / 2 - 32,
    press: () => this.browse(1),
  })
  /** How many days after the last draw the shown day is. It is negative for older draws. */
  private dayAgo = 0
  private lastDraw: number | undefined
  /** Counts the requests. Only the answer to the newest one is shown. */
  private asked = 0

  constructor(
    private readonly lode: LodeController,
    props: NodeProps = {},
  ) {
    super()
    let top = sheet.top
    this.rows = prizes.map((prize, i) => {
      const height = i === 0 ? sheet.special : (prize.lines ?? 1) * sheet.line + sheet.gap
      top += height
      return prizeNode(prize, top - height, height, i === 0)
    })
    new Node({
      ...props,
      ...size,
      children: [
        picture('lottery-sheet'),
        this.lbTitle,
        this.btnPrevResult,
        this.btnNextResult,
        ...this.rows.map(row => row.node),
      ],
    }).attach(this)
    this.addCleanup(
      lode.on('session', () => {
        // The server repeats the last draw now and then. The player can go on reading about another day.
        if (this.dayAgo === 0 || lode.resultDate?.getTime() !== this.lastDraw) this.showLast()
      }),
    )
  }

  protected override onEnable() {
    this.showLast()
  }

  /** Shows the last draw. This happens also when a new draw arrives while the player looks at another day. */
  private showLast() {
    const { result, resultDate } = this.lode
    this.asked++
    this.dayAgo = 0
    this.lastDraw = resultDate?.getTime()
    this.showArrows()
    this.title = result?.DateResult || (resultDate && Tool.formatDate(resultDate))
    this.setResultUI(result)
  }

  private browse(days: number) {
    const { resultDate } = this.lode
    if (!resultDate) return
    this.dayAgo = Math.min(Math.max(this.dayAgo + days, range.first), range.last)
    this.showArrows()
    const day = daysAfter(resultDate, this.dayAgo)
    this.title = Tool.formatDate(day)
    this.setResultUI(null)
    void this.fetch(day)
  }

  private async fetch(day: Date) {
    const asked = ++this.asked
    const answer = await this.whileAlive(LodeGetSessionResultCommand.execute({ openDate: requestDay(day) }))
    if (asked !== this.asked) return
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    if (answer.data?.DateResult) this.title = answer.data.DateResult
    this.setResultUI(answer.data)
  }

  private showArrows() {
    const canBrowse = this.lode.resultDate !== null
    this.btnPrevResult.interactable = canBrowse && this.dayAgo > range.first
    this.btnNextResult.interactable = canBrowse && this.dayAgo < range.last
  }

  private set title(day: string | null) {
    this.lbTitle.text = day ? `XSMB ${day}` : 'XSMB'
  }

  /** Without a result the sheet stays empty. */
  private setResultUI(result: DrawResult | null) {
    this.rows.forEach(({ labels, node }, i) => {
      const numbers = (result?.[prizes[i]!.data] ?? '').split(',')
      const isNew = labels.some((one, k) => one.text !== (numbers[k] ?? '').trim())
      labels.forEach((one, k) => {
        one.text = (numbers[k] ?? '').trim()
      })
      if (isNew && result) this.rollIn(node, prizes.length - 1 - i)
    })
  }

  private rollIn(node: Node, turn: number) {
    stopTweens(node)
    Object.assign(node, { opacity: 0, y: roll.drop })
    tween(node)
      .wait(turn * roll.pause)
      .to({ opacity: 255, y: 0 }, roll.seconds)
  }
}
