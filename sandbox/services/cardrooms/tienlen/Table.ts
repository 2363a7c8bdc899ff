/*
 * Runs Tien Len games at one table: it deals, asks players in turn, passes their plays to Game,
 * and tells each viewer what he may see. Game decides what is legal and who is next, while this
 * class adds time, money and messages. After a play or a pass, a short pause leads to the next
 * question, until a hand is empty. Then the chips are paid, the results are shown for some
 * seconds, and a new start is offered. Results and payments must be stored before the push that
 * shows them is built.
 */
import { MethodHubOnName } from '#core/net/methods'
import { type Card, hiddenCard, recordOf } from '#games/cardrooms/kit/deck'
import { TLMNActionName as Action, TLMNResultTypes as Type } from '#games/cardrooms/tienlen/codes'
import { consecutivePairs } from '#games/cardrooms/tienlen/hand/groups'
import type { Push } from '../../../hub'
import { refuse } from '../../../refusal'
import { HostedTable } from '../HostedTable'
import { payable } from '../money'
import { refusals } from '../refusals'
import type { Sitter } from '../Sitter'
import { choose } from './bot'
import { type Finish, Game, Hand, type Played } from './Game'

/** In seconds. */
const time = { deal: 2, turn: 20, nextTurn: 1, result: 8 }

/** Phases that the client's label knows. -1 has no text. */
const phase = { waiting: -1, result: 4, playing: 5 }

const outOfTurn = (hand: readonly Card[]) => consecutivePairs(hand, 4)

export class TienLenTable extends HostedTable {
  /**
   * Together with results this tells the phase: no game means waiting, a game without results is
   * being played, and a game with results is over but still shown.
   */
  private game: Game | null = null
  private results: Finish[] | null = null
  /**
   * What each player really won or lost in the last result, after the limit by his chips. The
   * result records show this, not the amount the rules asked for.
   */
  private paid = new Map<number, number>()
  private lastWinner: number | null = null
  /** Players who can play now although it is not their turn. */
  private offered: number[] = []

  /**
   * False as soon as results exist, although the game object stays until they have been shown.
   */
  isPlaying(id: number) {
    return this.results === null && this.game?.hand(id) !== undefined
  }

  joined(viewer: number): Push {
    const { game, gameId, id, seats, stake, turn } = this
    const room = {
      Positions: seats.map(seat => seat?.id ?? 0),
      Players: this.players(viewer),
      GameLoop: this.loop(this.results ? phase.result : game ? phase.playing : phase.waiting),
      SessionID: id,
      MinBet: stake,
      CurrentGameLoopID: gameId,
    }
    const state = { AccountID: turn?.id ?? 0, AllowedActions: turn?.actions ?? [] }
    return [MethodHubOnName.JOIN_GAME, room, { State: state, TotalTime: turn?.total ?? 0, Time: turn ? this.left : 0 }]
  }

  play(id: number, cards: readonly Card[]) {
    if (!this.game || this.results) refuse(refusals.notSeated)
    const played = this.game.play(id, cards)
    if (!played) {
      // The reason goes only to the player who tried. Game has changed nothing at this point, so
      // his turn and its time go on.
      this.house.tell(viewer => (viewer === id ? [[MethodHubOnName.PLAYER_MESSAGE, 'Bài đánh không hợp lệ.']] : []))
      refuse(refusals.play)
    }
    // Must come before new offers are made below, because it empties the list and drops the moves
    // that bots were still thinking about.
    this.withdrawOffers()
    this.house.tell(viewer => [
      [MethodHubOnName.DANH_BAI, id, 0, { Players: this.players(viewer), GameLoop: this.loop(phase.playing) }],
    ])
    if (this.game.winner) this.finish(this.game.winner)
    else {
      this.goOn()
      this.offer(played)
    }
  }

  pass(id: number) {
    if (!this.game || this.results) refuse(refusals.notSeated)
    this.game.pass(id)
    // Offers to play out of turn stay open after a pass. Only a play or the end of the round
    // withdraws them.
    this.house.tell(() => [[MethodHubOnName.BO_LUOT, id]])
    this.goOn()
  }

  sort(id: number) {
    const cards = this.game?.sort(id) ?? refuse(refusals.notSeated)
    this.house.tell(viewer => (viewer === id ? [[MethodHubOnName.SORT_HAND_CARDS, cards.map(recordOf)]] : []))
  }

  protected begin(players: readonly Sitter[]) {
    const hands = this.house.deal(players, 13)
    // If the last winner no longer plays, nobody leads: the lowest card begins again, and the
    // rules of an opening game apply.
    const leader = players.some(({ id }) => id === this.lastWinner) ? this.lastWinner : null
    this.results = null
    const game = new Game(
      players.map(({ id }, at) => new Hand(id, hands[at]!)),
      leader,
    )
    this.game = game
    const { gameId, id, stake } = this
    this.house.tell(viewer => [
      [
        MethodHubOnName.START_GAME,
        { Players: this.players(viewer), MinBet: stake, SessionID: id, CurrentGameLoopID: gameId },
      ],
    ])
    this.after(time.deal, () => (game.instantWinner ? this.finish(game.instantWinner) : this.askNext()))
  }

  protected playerRecord(sitter: Sitter, viewer: number) {
    const hand = this.game?.hand(sitter.id)
    // Other hands are sent as hidden cards, one for each real card, so a viewer learns their size
    // only. Once there are results, all hands are open.
    const isOpen = sitter.id === viewer || this.results !== null
    return {
      Account: this.accountOf(sitter),
      Status: this.statusOf(sitter.id),
      RegisterLeaveRoom: sitter.isLeaving,
      HandCards: (hand?.cards ?? []).map(card => recordOf(isOpen ? card : hiddenCard)),
      EmptyHand: hand?.cards.length === 0,
    }
  }

  private loop(Phrase: number) {
    return {
      Phrase,
      CurrTurnCards: (this.game?.plays ?? []).map(({ cards, id, max, type }) => ({
        Key: id,
        Value: { Cards: cards, Type: type, Card: recordOf(max), Max: recordOf(max), Count: cards.length },
      })),
      SessionResult: this.results && { ResultList: this.results.map(result => this.resultRecord(result)) },
    }
  }

  private resultRecord = ({ dealt, family, id, penalties }: Finish) => ({
    AccountID: id,
    BaiThoi: penalties,
    ResultFamily: family,
    WinType: dealt,
    Money: this.paid.get(id) ?? 0,
  })

  private goOn() {
    if (!this.game) return
    this.turn = null
    // If A plays and B, C and D pass, the turn comes back to A, who made the newest play. The
    // round ends and A may then begin with anything.
    if (this.game.isRoundOver) this.endRound()
    this.after(time.nextTurn, () => this.askNext())
  }

  private askNext() {
    const { game } = this
    if (!game) return
    const hand = game.turn
    const mayPass = game.canPass(hand)
    const actions = mayPass ? [Action.DANH_BAI, Action.BO_LUOT] : [Action.DANH_BAI]
    const act = (cards: readonly Card[] | null) => (cards ? this.play(hand.id, cards) : this.pass(hand.id))
    // If the player who begins does nothing, his lowest card is played.
    const lowest = [Math.min(...hand.cards)]
    // A player may not pass only when the round has no plays yet. Then a single lowest card is
    // legal, and in an opening game it is also the card that is due.
    this.ask({ id: hand.id, actions, total: time.turn }, () => act(mayPass ? null : lowest))
    const sitter = this.sitters.find(({ id }) => id === hand.id)
    // A player who has left his seat is played like a bot, so the game does not wait for the full
    // time.
    if (!sitter || sitter.isBot) this.think(1 + Math.floor(Math.random() * 3), () => act(choose(game, hand)))
  }

  /** Players with strong pairs can beat this play out of turn, until the next play. */
  private offer(on: Played) {
    const { game } = this
    // No strong play chops a single card below a two, so nobody needs to be asked.
    if (!game || on.type === Type.ONE_CARD_NORMAL) return
    for (const hand of game.hands) {
      const cards = game.chopOutOfTurn(hand, outOfTurn)
      if (cards.length === 0) continue
      this.offered.push(hand.id)
      this.house.tell(viewer => (viewer === hand.id ? [[MethodHubOnName.ALLOW_CHAN_NGAY, cards]] : []))
    }
  }

  private withdrawOffers() {
    const { offered } = this
    this.offered = []
    this.forgetThoughts()
    this.house.tell(viewer => (offered.includes(viewer) ? [[MethodHubOnName.CANCEL_CHAN_NGAY]] : []))
  }

  private endRound() {
    const pushes = this.payChop()
    this.game?.endRound()
    this.withdrawOffers()
    this.house.tell(() => [...pushes, [MethodHubOnName.END_ROUND]])
  }

  /**
   * The loser pays no more than he has. With a price of 2 and a stake of 1000 he owes 2000, but
   * with 1500 chips he pays 1500, and the other gets just that.
   */
  private payChop(): Push[] {
    const chop = this.game?.takeChop()
    if (!chop) return []
    const cost = chop.price * this.stake
    const paid = this.pay(
      new Map([
        [chop.from, -cost],
        [chop.by, cost],
      ]),
      'chặt',
    )
    return this.sitters
      .filter(({ id }) => paid.get(id))
      .map(({ chips, id }) => [MethodHubOnName.UPDATE_ACCOUNT, { AccountID: id, Star: chips }, paid.get(id)])
  }

  private pay(wanted: ReadonlyMap<number, number>, detail = '') {
    const sitter = (id: number) => this.sitters.find(one => one.id === id)
    // Somebody without a seat counts as having no chips, so he pays nothing and the winners share
    // less.
    const paid = payable(wanted, id => sitter(id)?.chips ?? 0)
    for (const [id, change] of paid) sitter(id)?.pay(change, `${detail} #${this.gameId}`.trim())
    return paid
  }

  private finish(winner: Hand) {
    const { game } = this
    if (!game) return
    this.withdrawOffers()
    this.turn = { id: winner.id, actions: [], total: time.result }
    // An open chop is settled before the result, so the chips it moves already count when the
    // losses are limited.
    const pushes = this.payChop()
    const results = game.finish(winner)
    this.paid = this.pay(new Map(results.map(({ id, won }) => [id, won * this.stake])))
    // Set before the push below, because players and loop read it to open the hands and add the
    // result list.
    this.results = results
    this.lastWinner = winner.id
    this.house.tell(viewer => [
      ...pushes,
      [
        MethodHubOnName.SHOW_RESULT,
        { Players: this.players(viewer), GameLoop: this.loop(phase.result) },
        winner.id,
        time.result,
      ],
    ])
    this.after(time.result, () => this.clear(winner.id))
  }

  private clear(host: number) {
    this.game = null
    this.results = null
    this.house.rest()
    // The winner is named as host for the next start. lastWinner is kept, so he also leads if he
    // plays again.
    this.offerStart(host)
  }
}
