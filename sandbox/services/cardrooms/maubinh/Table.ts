/*
 * Runs the rounds of a game in which the players arrange thirteen cards in three lines, all at the
 * same time. A round begins with the deal and ends with the comparison, either when the time is
 * over or shortly after the last player is ready. Then the result stays on show for a while before
 * the table is emptied and a new start is offered. The hands, the set of ready players and the
 * result hold the state, and what a viewer may see of the cards depends on them.
 */
import { MethodHubOnName } from '#core/net/methods'
import { byOrder, type Card, hiddenCard, recordOf } from '#games/cardrooms/kit/deck'
import { MB_ACTIONS_NAME as Action, MB_SORT_CHI, MB_RESULT_TYPES as Type } from '#games/cardrooms/maubinh/codes'
import type { MauBinhPlayer, ResultRecord } from '#games/cardrooms/maubinh/records'
import type { Push } from '../../../hub'
import { refuse } from '../../../refusal'
import { HostedTable } from '../HostedTable'
import { payable } from '../money'
import { refusals } from '../refusals'
import type { Sitter } from '../Sitter'
import { bestArrangement } from './arrange'
import { type Arrangement, arrangementOf } from './arrangement'
import { compare } from './compare'

/** Seconds. The client compares the hands line by line, and needs all this time to show it. */
const time = { arrange: 45, layDown: 1, compare: 23, atOnce: 9 }

/**
 * The players are left out because their records are built for each viewer when they are sent.
 * `won` holds the chips that were really paid, by player id.
 */
interface Result extends Omit<ResultRecord, 'Players'> {
  won: Map<number, number>
}

export class MauBinhTable extends HostedTable {
  private hands = new Map<number, Arrangement>()
  private readonly ready = new Set<number>()
  /**
   * Set from the comparison until the table is cleared. While it is set, all cards are open and no
   * order is accepted.
   */
  private result: Result | null = null

  isPlaying(id: number) {
    return this.hands.has(id) && this.result === null
  }

  joined(viewer: number): Push {
    const { gameId, hands, id, isWaiting, left, seats, stake, turn } = this
    const room = {
      Positions: seats.map(seat => seat?.id ?? 0),
      Players: this.players(viewer),
      MinBet: stake,
      SessionID: id,
      CurrentGameLoopID: gameId,
    }
    const isRunning = hands.size > 0
    const timer = {
      AccountID: turn?.id ?? 0,
      AllowedActions: isRunning ? [Action.XEP_BAI, Action.KET_THUC] : (turn?.actions ?? []),
      TotalTime: turn?.total ?? 0,
      Time: this.result || (isWaiting && !turn) ? 0 : left,
    }
    return [MethodHubOnName.JOIN_GAME, room, timer]
  }

  /**
   * Stores the order as well as rating it, so it counts even if the player never finishes. The
   * answer goes to him alone, because it contains his open cards.
   */
  check(id: number, cards: readonly Card[]) {
    const { lines, state } = this.arrange(id, cards)
    const lit = lines.flatMap(line => line.lit)
    const records = cards.map(card => ({ ...recordOf(card), HighLight: lit.includes(card) }))
    const types = lines.map(({ type }) => type)
    this.house.tell(viewer =>
      viewer === id ? [[MethodHubOnName.CHECK_SORT_CHI, id, this.gameId, types, state, records]] : [],
    )
  }

  finish(id: number, cards: readonly Card[]) {
    this.arrange(id, cards)
    // This has to come after arrange, which removes the player from the set when his order has
    // changed.
    this.ready.add(id)
    this.house.tell(() => [[MethodHubOnName.FINISH_GAME, id]])
    // From now on arrange refuses everything, so no order can change during the delay, and a
    // repeated call cannot start a second one.
    if (this.isArranged) this.after(time.layDown, () => this.layDown())
  }

  protected begin(players: readonly Sitter[]) {
    const dealt = this.house.deal(players, 13)
    // Clearing the table does not empty this set. With two old ids and two new hands, everybody
    // would count as ready and no order would be accepted.
    this.ready.clear()
    this.result = null
    // The cards as dealt already count as an order, so a player who sends nothing still takes part
    // in the comparison.
    this.hands = new Map(players.map(({ id }, at) => [id, arrangementOf(dealt[at]!)]))
    this.turn = { id: players[0]!.id, actions: [Action.XEP_BAI], total: time.arrange }
    this.after(time.arrange, () => this.layDown())
    const { gameId, id, stake, turn } = this
    this.house.tell(viewer => [
      [
        MethodHubOnName.START_GAME,
        {
          Players: this.players(viewer),
          GameLoop: { Elapsed: time.arrange },
          OwnerID: turn!.id,
          MinBet: stake,
          SessionID: id,
          CurrentGameLoopID: gameId,
        },
      ],
    ])
    for (const player of players) {
      if (!player.isBot) continue
      const best = bestArrangement(this.hands.get(player.id)!.cards).cards
      // The delay is a whole number from 7 to 28. The bot's order is stored when it finishes, and
      // until then its cards lie as dealt.
      this.think(7 + Math.floor(Math.random() * 22), () => this.finish(player.id, best))
    }
  }

  protected playerRecord(sitter: Sitter, viewer: number): MauBinhPlayer {
    const hand = this.hands.get(sitter.id)
    // Hidden cards still keep their number, so others see thirteen backs.
    const isOpen = sitter.id === viewer || this.result !== null
    return {
      Account: this.accountOf(sitter),
      Status: hand ? 1 : 0,
      RegisterLeaveRoom: sitter.isLeaving,
      BaiRac: (hand?.cards ?? []).map(card => recordOf(isOpen ? card : hiddenCard)),
      Money: this.result?.won.get(sitter.id) ?? 0,
      BinhLung: this.result !== null && hand?.state === MB_SORT_CHI.BINH_LUNG,
      MauBinhToiTrang: this.result && hand ? hand.special : Type.NORMAL,
    }
  }

  private get isArranged() {
    return this.ready.size === this.hands.size
  }

  /** Stores the last order that the player has sent. It counts when the time is over, or when all are ready. */
  private arrange(id: number, cards: readonly Card[]): Arrangement {
    const hand = this.hands.get(id)
    // Sorted copies are compared, so any order of the same cards passes, but a missing, foreign or
    // doubled card does not.
    const isSame = String([...cards].sort(byOrder)) === String([...(hand?.cards ?? [])].sort(byOrder))
    if (!hand || this.result || this.isArranged || !isSame) refuse(refusals.late)
    // Who moves a card again is no longer ready. After a lost connection the client asks about the same order.
    if (String(cards) !== String(hand.cards)) this.ready.delete(id)
    const arranged = arrangementOf(cards)
    this.hands.set(id, arranged)
    return arranged
  }

  private layDown() {
    // A bot that finished after this point would be refused, because the result is already there.
    this.forgetThoughts()
    const { entries, won } = compare([...this.hands])
    const sitter = (id: number) => this.sitters.find(one => one.id === id)
    const paid = payable(
      new Map([...won].map(([id, stakes]) => [id, stakes * this.stake])),
      id => sitter(id)?.chips ?? 0,
    )
    for (const [id, change] of paid) sitter(id)?.pay(change, `#${this.gameId}`)
    const instant = [...this.hands.values()].filter(({ state }) => state === MB_SORT_CHI.TOI_TRANG)
    // This must be set before the players are told, since their records show open cards and money
    // by it.
    this.result = {
      won: paid,
      CountActivePlayer: this.hands.size,
      GameLoop: {
        ToiTrang: instant.length,
        SessionResulted: {
          MauBinhResultList: entries.map(({ id, shown, step, won: stakes }) => ({
            Index: step,
            AccountID: id,
            Money: stakes * this.stake,
            ResultFamily: shown,
          })),
        },
      },
    }
    const { CountActivePlayer, GameLoop } = this.result
    this.house.tell(viewer => {
      const Players = this.players(viewer)
      return [
        [MethodHubOnName.HA_BAI, { Players }],
        [MethodHubOnName.SHOW_RESULT, { CountActivePlayer, Players, GameLoop }],
      ]
    })
    // There are no entries when fewer than two hands are in a normal state. Then no lines have to
    // be shown, and the shorter time is enough.
    this.after(entries.length > 0 ? time.compare : time.atOnce, () => this.clear())
  }

  private clear() {
    // The player with the highest gain, read before the result is dropped. Among equals, the one
    // who comes first in the map is taken.
    const host = [...this.result!.won].sort(([, a], [, b]) => b - a)[0]?.[0]
    this.hands = new Map()
    this.result = null
    this.house.tell(viewer => [[MethodHubOnName.UPDATE_GAME_SESSION, this.gameId, { Players: this.players(viewer) }]])
    this.house.rest()
    this.offerStart(host)
  }
}
