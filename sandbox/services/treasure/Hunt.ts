/*
 * Keeps one player's way along twelve treasures, in three parts of four, where the fourth of each
 * part is golden and has a boss. `jump` moves the player until `arrive` stops him at a treasure,
 * and `open` pays the chest and sends him on. At a golden one `fight` must first bring the boss to
 * 0, and at the last one `choose` must come before the fight. `isAtTreasure` and `blood` together
 * decide which of these calls is allowed. Each call checks them before it changes anything.
 */
import type {
  CarrotUserInfo,
  TreasureChestPrize,
  TreasureFightResult,
  TreasureJumpResult,
  TreasureUserInfo,
} from '#events/treasure/records'
import { refuse } from '../../refusal'
import { boostOf, type Draw, drawDamage, drawJump, type Hop } from './draws'

/** The number of steps to each treasure, from the beginning of its part of the road. */
const stages = [60, 150, 280, 450, 100, 250, 460, 700, 150, 350, 640, 1000]
/**
 * These belong to treasures 4 and 8. Treasure 12 has no entry, and `arrive` relies on that.
 */
const bosses = [400, 900]
const golden = 4
const previews = 4

export const gifts = [
  { GiftID: 1, Description: 'Xe máy', PrizeValue: 60_000_000, BloodMonster: 3_000 },
  { GiftID: 2, Description: 'Máy tính xách tay', PrizeValue: 25_000_000, BloodMonster: 1_800 },
  { GiftID: 3, Description: 'Điện thoại', PrizeValue: 12_000_000, BloodMonster: 900 },
]

/** What the operator can choose for the next spin: a field of the wheel, the next treasure, or the end of the boss. */
export type Ordered = number | 'treasure' | 'kill'

const notEnough = -504
const notNow = -1

/**
 * One hop of 200 coins with a boost of 3 becomes "0,0,600,0". Hops are joined with semicolons.
 */
const written = (hops: readonly Hop[], boost = 1) =>
  hops.map(({ coins, carrots }) => `0,0,${coins * boost},${carrots * boost}`).join(';')

/** The hunt of one player. */
export class Hunt {
  carrots: number
  private treasure = 1
  /**
   * Counted from the beginning of the current part, like `stages`. It is not cut back at a
   * treasure, so surplus steps count towards the next one.
   */
  private tile = 0
  private gift = 0
  private isAtTreasure = false
  /**
   * Above 0 a boss is alive, 0 leaves the chest free to open, and -1 waits for the choice of a
   * gift.
   */
  private blood = 0
  private initBlood = 0
  /**
   * Draws are made ahead of time, so that the jumps shown in the preview are the ones that follow.
   */
  private next: Draw[]
  totals = { carrots: 0, coins: 0 }

  constructor(carrots: number) {
    this.carrots = carrots
    this.next = Array.from({ length: previews }, () => drawJump())
  }

  /** From 1 to 13. 13 is the end. */
  get reached() {
    // The number of chests opened: 0 at the start and 12 after the last one.
    return this.treasure - 1
  }

  get isOver() {
    return this.treasure > stages.length
  }

  info(): TreasureUserInfo {
    const user: CarrotUserInfo = {
      TreasureID: this.isOver ? -1 : this.treasure,
      CurrentCarrot: this.carrots,
      GiftID: this.gift,
      StatusTreasure: this.isAtTreasure ? 1 : 0,
      BloodMonster: this.blood,
      InitBloodMonster: this.initBlood,
      ...this.preview(),
    }
    return {
      CarrotUserInfo: user,
      CarrotUserStages: stages.map(Tile => ({ Tile })),
      CarrotTreasurePrize: this.isOver ? null : { TreasureID: this.goal, ...this.prizeOf(this.goal) },
      CurrentTile: this.tile,
    }
  }

  jump(speed: number, ordered?: Ordered): Omit<TreasureJumpResult, 'Balance'> & { coins: number } {
    if (this.isAtTreasure || this.isOver) refuse(notNow)
    const boost = this.pay(speed)
    // An ordered number gets a draw of its own and leaves the queue as it was. In the other cases
    // the first draw is used and a new one joins the end, so the length stays the same.
    const draw = typeof ordered === 'number' ? drawJump(ordered) : this.next.shift()!
    if (typeof ordered !== 'number') this.next.push(drawJump())
    // The boost multiplies the distance and the prizes, but not the number of hops. A draw of 5
    // with a boost of 3 moves 15 tiles in 5 hops.
    this.tile += draw.steps * boost
    const goal = stages[this.treasure - 1]!
    if (ordered === 'treasure') this.tile = Math.max(this.tile, goal)
    const HasTreasure = this.tile >= goal
    if (HasTreasure) this.arrive()
    const coins = boost * draw.hops.reduce((sum, hop) => sum + hop.coins, 0)
    const carrots = boost * draw.hops.reduce((sum, hop) => sum + hop.carrots, 0)
    this.carrots += carrots
    this.count(coins, carrots)
    return {
      TotalJumpStep: draw.steps,
      MJumpsData: written(draw.hops, boost),
      PrizesData: `0,0,${coins},${carrots}`,
      TreasureID: this.treasure,
      Carrot: this.carrots,
      HasTreasure,
      BloodMonster: this.blood,
      ...this.preview(boost),
      coins,
    }
  }

  fight(speed: number, ordered?: Ordered): TreasureFightResult {
    // The check on `blood` refuses both a dead boss and the -1 of a gift not yet chosen.
    if (!this.isAtTreasure || this.blood <= 0) refuse(notNow)
    const boost = this.pay(speed)
    // A draw of 45 with a boost of 5 gives 225, so a boss with 400 keeps 175, and the symbol is 1
    // + 225 % 6 = 4.
    const damage = boost * (typeof ordered === 'number' ? ordered : drawDamage())
    this.blood = ordered === 'kill' ? 0 : Math.max(this.blood - damage, 0)
    return {
      FightsData: `0,0,${damage}`,
      BloodMonster: this.blood,
      Symbol: 1 + (damage % 6),
      Carrot: this.carrots,
    }
  }

  choose(GiftID: number) {
    const gift = gifts.find(one => one.GiftID === GiftID) ?? refuse(notNow, 'Phần quà không tồn tại')
    // Only -1 lets a choice through. The line below makes `blood` positive, so a second choice is
    // refused.
    if (!this.isAtTreasure || this.blood >= 0) refuse(notNow, 'Bạn chưa thể chọn quà')
    this.gift = GiftID
    this.blood = this.initBlood = gift.BloodMonster
  }

  /** Each chest is paid only once, because afterwards the player is on his way to the next one. */
  open(): TreasureChestPrize {
    if (!this.isAtTreasure || this.blood !== 0) refuse(notNow, 'Không có kho báu để mở')
    const prize = this.prizeOf(this.treasure)
    this.carrots += prize.CarrotValue
    this.count(prize.PrizeValue, prize.CarrotValue)
    // The stages of the next part start from its own beginning. This test and the prize need the
    // old number, so the increment follows them.
    if (this.treasure % golden === 0) this.tile = 0
    this.treasure++
    this.isAtTreasure = false
    this.initBlood = 0
    return prize
  }

  private arrive() {
    this.isAtTreasure = true
    // At an ordinary treasure `blood` is still 0, so the chest can be opened at once.
    if (this.treasure % golden) return
    // The strength of the last boss depends on the gift that the player chooses.
    this.blood = this.initBlood = bosses[this.treasure / golden - 1] ?? -1
  }

  /** The golden treasure at the end of this part of the road. */
  private get goal() {
    return Math.ceil(this.treasure / golden) * golden
  }

  private prizeOf(treasure: number): TreasureChestPrize {
    const leg = Math.ceil(treasure / golden)
    // This must come before the golden case, which 12 also fits. For comparison, treasure 6 is in
    // part 2 with remainder 2, so it pays 2 * 20,000 * 2 = 80,000 coins and 4 carrots.
    if (treasure === stages.length) return { PrizeValue: 5_000_000, CarrotValue: 0 }
    if (treasure % golden === 0) return { PrizeValue: leg * 500_000, CarrotValue: leg * 25 }
    return { PrizeValue: leg * 20_000 * (treasure % golden), CarrotValue: leg + (treasure % golden) }
  }

  private preview(boost = 1) {
    let at = this.tile
    const goal = stages[this.treasure - 1] ?? Number.POSITIVE_INFINITY
    // Marks the one draw that crosses the goal. From tile 50 with the goal at 60, steps of 5, 8, 3
    // and 2 give 0, 1, 0 and 0. A player already at the goal gets only zeros.
    const reaches = this.next.map(({ steps }) => {
      const before = at
      at += steps * boost
      return before < goal && at >= goal
    })
    return {
      MNextJumpsData: this.next.map(({ hops }) => written(hops)).join(':'),
      NextTreasureData: reaches.map(reached => `${this.treasure},${reached ? 1 : 0}`).join(';'),
    }
  }

  private pay(speed: number) {
    // Speeds run from 1 to 6, and speed 4 costs 10 carrots. Both refusals come before the payment.
    const boost = boostOf(speed) ?? refuse(-232)
    if (this.carrots < boost) refuse(notEnough)
    this.carrots -= boost
    return boost
  }

  private count(coins: number, carrots: number) {
    this.totals = { coins: this.totals.coins + coins, carrots: this.totals.carrots + carrots }
  }
}
