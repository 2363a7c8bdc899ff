/*
 * Keeps an animated list of bets in which each player owns one row. An update gives the rows new
 * slots, creates rows for new players, and then moves every row to its place, while rows without a
 * bet slide out and are destroyed. Rows are found by nickname, so a player who stays keeps his row
 * and glides to the new slot. When a new session is being prepared, the list is emptied in the
 * same way.
 */
import { TaiXiuState } from '#core/config/taixiu'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { SoftEdges } from '#engine/widgets/softEdges'
import type { SessionInfo } from '../records'
import type { DiceController, DiceView } from '../TaiXiuController'

export interface BigBet {
  NickName: string
  /** Can contain dots. */
  Amount: string
  /**
   * Compared with 'Xỉu' exactly; any other value shows the mark of the other side.
   */
  Side: string
}

/**
 * With rows 55 high, seven fit into the height of 385.
 */
const size = { width: 420, height: 385 }
const rowHeight = 55
/** Rows that are no longer in the list move to this slot, where they cannot be seen. */
const leaving = 21
/**
 * A name with fewer characters than this stays whole; 'minhquan_68' is cut to 'minhquan_6...'.
 */
const longest = 10

/**
 * The centre of a row, measured from the middle of the list with y pointing up. Slot 0 is at 192.5
 * - 27.5 = 165, slot 21 at -990.
 */
const placeOf = (slot: number) => size.height / 2 - rowHeight * (slot + 0.5)

/** One player with his stake and his side. */
class TaiXiuDaiGiaItem {
  private readonly stripe = picture('row-light', { pin: { left: 6, right: 6, top: 2, bottom: 2 } })
  private readonly lbName = richText({ width: 230, lines: 1, x: -70 })
  private readonly lbBalance = richText({ width: 90, lines: 1, align: 'right', x: 100, colour: colour.gold300 })
  private readonly side = picture('taixiu-mark-tai', { width: 34, height: 34, x: 176 })
  readonly node: Node
  slot = 0

  /**
   * The slot passed in sets only the starting place. The row starts invisible and is faded in by
   * updateContent.
   */
  constructor(slot: number) {
    const children = [this.stripe, this.lbName, this.lbBalance, this.side]
    this.node = new Node({ width: size.width, height: rowHeight, y: placeOf(slot), opacity: 0, children })
  }

  /**
   * Reads the slot for the rank and for the stripe on every second row, so the slot must be set
   * before this call.
   */
  setData({ Amount, NickName, Side }: BigBet) {
    const name = NickName.length < longest ? NickName : `${NickName.slice(0, longest)}...`
    this.lbName.text = `${this.slot + 1}. ${name} vào`
    this.lbBalance.text = Tool.formatNumberM(Tool.removeDot(Amount))
    this.side.frame = Side === 'Xỉu' ? 'taixiu-mark-xiu' : 'taixiu-mark-tai'
    this.stripe.node.active = this.slot % 2 === 1
  }
}

/** The largest bets of the session. No server sends them yet, so no table shows this list. */
export class TaiXiuDaiGiaView extends Component implements DiceView {
  private readonly rows = new Map<string, TaiXiuDaiGiaItem>()
  private readonly content = new Node(size)

  constructor(private readonly controller: DiceController) {
    super()
    const face = picture('well', { pin: everywhere })
    this.content.attach(new SoftEdges()).beyond = { bottom: rowHeight }
    new Node({ ...size, children: [face, this.content] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  updateInfo({ CurrentState }: SessionInfo) {
    if (CurrentState === TaiXiuState.PREPARE_NEW_SESSION) this.updateContent([])
  }

  updateContent(bets: readonly BigBet[]) {
    // First every row is marked as leaving. The loop below gives a slot to those that still have a
    // bet, and whatever keeps the mark is removed.
    for (const row of this.rows.values()) row.slot = leaving
    for (const [slot, bet] of bets.entries()) {
      const row = this.rows.get(bet.NickName) ?? this.add(bet.NickName)
      row.slot = slot
      row.setData(bet)
    }
    for (const [name, { node, slot }] of this.rows) {
      // An update can come while rows still move, so the old tween must end before a new one
      // drives the same node.
      stopTweens(node)
      const move = tween(node)
        .to({ opacity: 255 }, 0.2)
        .to({ y: placeOf(slot) }, 0.5, cubicOut)
      // Slots 0 to 20 stay, so a list may hold at most 21 bets.
      if (slot < leaving) continue
      // The name is freed at once, while the node lives until its tween ends. If the player
      // returns in the meantime, he gets a new row, and later updates do not stop the old one from
      // being destroyed.
      this.rows.delete(name)
      move.call(() => node.destroy())
    }
  }

  private add(name: string) {
    // A new row starts below those already in the map and moves up to its slot from there.
    const row = new TaiXiuDaiGiaItem(Math.min(this.rows.size, leaving))
    this.rows.set(name, row)
    this.content.add(row.node)
    return row
  }
}
