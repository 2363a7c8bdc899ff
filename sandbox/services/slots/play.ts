import { freeSpinsFor, winsOf } from '#games/slots/engine/lines/payTable'
import type { SpinRecord } from '#games/slots/engine/records/commands'
import type { BonusGame, JoinGame, SpinData, SpinResult } from '#games/slots/engine/results'
import { allLines } from '#games/slots/engine/theme'
import { anyNumber } from '../../chance'
import { writtenNow } from '../../mails'
import { refuse } from '../../refusal'
import { Collection, Points } from './accumulate'
import { drawBonus } from './bonus'
import { DoubleUp } from './double'
import type { SlotGame } from './games'
import type { Stop } from './outcomes'
import type { Purse } from './purse'
import { countOf, expanded } from './reels'

export interface Room {
  id: number
  /** The bet on each pay line. */
  bet: number
}

interface FreeSpins {
  left: number
  coefficient: number
  won: number
  /** The cells whose wild stays until the free spins are over. */
  wilds: Set<number>
  /** The pay lines of the spin that has won the free spins. */
  lines: readonly number[]
}

/** What `Play` needs from the server. */
export interface House {
  nextSpin(): number
  /** The jackpot of a room. */
  jackpot(room: Room): number
  /** Adds a part of a stake to the jackpot. */
  feedJackpot(room: Room, amount: number): void
  /** Pays the jackpot and returns the amount. */
  payJackpot(room: Room): number
  record(spin: SpinRecord, isJackpot: boolean): void
}

const fedFromStake = 0.01

/** One player at one slot, with everything that he has not finished. It is kept while he is away. */
export class Play {
  private free: FreeSpins | null = null
  private bonus: BonusGame | null = null
  private lastSpin: SpinRecord | null = null
  readonly double: DoubleUp
  private linePrize = 0
  private readonly collection: Collection | null
  private readonly points: Points | null

  constructor(
    private readonly game: SlotGame,
    readonly purse: Purse,
    private readonly house: House,
    public room: Room,
  ) {
    this.double = new DoubleUp(purse)
    this.collection = game.theme.collects === 'pieces' ? new Collection() : null
    this.points = game.theme.collects === 'points' ? new Points() : null
  }

  get isTrial() {
    return this.purse.accountId < 0
  }

  get hasFreeSpins() {
    return this.free !== null
  }

  /** The player cannot change the room until he has finished everything in the old one. */
  enter(room: Room) {
    if (!this.free && !this.bonus && !this.double.isPlayed) this.room = room
  }

  /**
   * Starts free spins on all lines that the player was given outside of the game. False if he has something else to
   * finish first.
   */
  grant(spins: number): boolean {
    if (spins === 0 || this.free || this.bonus || this.double.isPlayed) return false
    this.free = { left: spins, coefficient: 1, won: 0, wilds: new Set(), lines: allLines(this.game.theme) }
    return true
  }

  joined(): JoinGame {
    const { free } = this
    const FreeSpinsPrize = free?.won ?? 0
    return {
      ...this.roomState(),
      IsPlayTry: this.isTrial,
      SpinData: {
        Jackpot: this.house.jackpot(this.room),
        PaylinePrize: this.linePrize,
        TotalFreeSpin: free?.left ?? 0,
        FreeSpinsPrize,
      },
      FreeSpinData: { FreeSpinsPrize },
      X2Game: this.double.game,
    }
  }

  /** The player pays, unless he has free spins. */
  spin(lines: readonly number[], stop: Stop): SpinResult {
    if (this.bonus) refuse(-1004)
    this.double.collect()
    const { free, room } = this
    const played = free?.lines ?? lines
    const stake = free ? 0 : room.bet * played.length
    this.purse.take(stake)
    if (!this.isTrial) this.house.feedJackpot(room, stake * fedFromStake)

    const wins = winsOf(this.withWilds(stop.symbols), played, this.game.theme.payTable)
    const isJackpot = wins.some(win => win.symbol === this.game.theme.payTable.jackpot && win.Items.length === 5)
    const byLines = wins.reduce((sum, { pays }) => sum + pays, 0) * room.bet * (free?.coefficient ?? 1)
    const jackpot = isJackpot ? this.winJackpot() : 0
    this.purse.give(byLines)
    this.linePrize = byLines + jackpot

    const spin = this.recordSpin(stop.symbols, stake, isJackpot)
    if (free) {
      free.left--
      free.won += this.linePrize
    } else this.startWonGames(played, stop)

    const data: SpinData = {
      SpinID: spin.SpinID,
      SlotsData: stop.symbols,
      PrizeLines: wins.map(({ LineID, Items }) => ({ LineID, Items })),
      PaylinePrize: this.linePrize,
      TotalPrize: free?.won ?? this.linePrize,
      IsJackpot: isJackpot,
      Jackpot: this.house.jackpot(room),
      TotalFreeSpin: this.free?.left ?? 0,
      FreeCoefficient: this.free?.coefficient ?? 0,
      DoubleSet: free ? 0 : this.offer(isJackpot),
      TotalBet: stake,
      ...this.points?.spin(played.length, room.bet * played.length, this.linePrize),
    }
    if (free?.left === 0) this.free = null
    const AccumulateGame = this.collection?.spin(spin.SpinID, stake, stop.collected ?? false)
    this.purse.give(Number(AccumulateGame?.PrizeValue ?? 0))
    return {
      ...this.roomState(),
      IsPlayTry: this.isTrial,
      TotalLine: played.length,
      SpinData: data,
      FreeSpinData: free && this.game.theme.freeSpins.data === 'FreeSpinData' ? data : null,
      X2Game: this.double.game,
      ...(AccumulateGame && { AccumulateGame }),
    }
  }

  /**
   * Picks a prize in the bonus game. If `step` is not the number of the next pick, the server makes all remaining
   * picks. Returns true when the game is over and paid.
   */
  pick(step: number, position: number): boolean {
    const { bonus } = this
    if (!bonus) return refuse(-1006)
    const isNextPick = step === bonus.CurrentStep + 1
    if (isNextPick) {
      bonus.CurrentStep = step
      bonus.Position += `${position},`
      if (step < bonus.BonusData!.length) return false
    }
    this.purse.give(bonus.PrizeValue)
    this.lastSpin!.TotalPrizeValue += bonus.PrizeValue
    this.bonus = null
    return true
  }

  private recordSpin(symbols: readonly number[], stake: number, isJackpot: boolean): SpinRecord {
    const spin = {
      SpinID: this.house.nextSpin(),
      RoomID: this.room.id,
      BetValue: this.room.bet,
      TotalBetValue: stake,
      TotalPrizeValue: this.linePrize,
      SlotsData: symbols.join(','),
      CreatedDate: writtenNow(),
    }
    this.lastSpin = spin
    if (!this.isTrial) this.house.record(spin, isJackpot)
    return spin
  }

  private offer(isJackpot: boolean): number {
    const stake = this.linePrize
    if (stake === 0 || isJackpot || this.isTrial || this.game.theme.doubleUp !== 'offered') return 0
    this.double.offer(stake)
    return stake
  }

  /** In trial play the jackpot does not change. */
  private winJackpot(): number {
    if (!this.isTrial) return this.house.payJackpot(this.room)
    const jackpot = this.house.jackpot(this.room)
    this.purse.give(jackpot)
    return jackpot
  }

  /** Starts the free spins and the bonus game that this spin has won. */
  private startWonGames(lines: readonly number[], { symbols, freeSpins }: Stop) {
    const { payTable, bonus } = this.game.theme
    const left = freeSpins ?? freeSpinsFor[Math.min(countOf(symbols, payTable.freeSpin), 5) - 3] ?? 0
    if (left > 0) this.free = { left, coefficient: anyNumber(1, 3), won: 0, wilds: new Set(), lines }
    if (countOf(symbols, payTable.bonus) >= 3) this.bonus = drawBonus(bonus, this.room.bet)
  }

  /** The symbols that decide the wins. In some games a wild fills its reel, or stays in its cell for all free spins. */
  private withWilds(symbols: readonly number[]): readonly number[] {
    const { payTable, wilds: look } = this.game.theme
    const { wild } = payTable
    if (wild === undefined || !look?.grow) return symbols
    if (!this.free || !look.stick) return expanded(symbols, wild)
    const { wilds } = this.free
    symbols.forEach((symbol, cell) => {
      if (symbol === wild) wilds.add(cell)
    })
    return symbols.map((symbol, cell) => (wilds.has(cell) ? wild : symbol))
  }

  private roomState() {
    const { bonus } = this
    const BonusGame = bonus ?? noBonus
    return {
      AccountID: this.purse.accountId,
      RoomID: this.room.id,
      BetValue: this.room.bet,
      Account: { TotalStar: this.purse.balance() },
      BonusGame,
    }
  }
}

const noBonus: BonusGame = {
  BonusData: null,
  CurrentStep: 0,
  Position: '',
  Multiplier: 0,
  TotalStep: 0,
  PrizeValue: 0,
}
