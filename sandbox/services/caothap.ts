/*
 * Runs a card game in which a player stakes money and guesses whether the next card is higher or
 * lower. An open game lives in one map keyed by account, from START_GAME until a wrong guess, a
 * collect or the timeout closes it. Each card goes through lay, which prices both guesses and
 * starts a new timer, so the last offer is the present state of the game. Closing a game removes
 * it from the map and writes it to the records, which the two history endpoints read.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import type {
  CollectResult,
  EndResult,
  JackpotWinResult,
  Offer,
  OpenGame,
  StartResult,
} from '#games/mini/caothap/HighLowGame'
import { acesForJackpot, Guess, isRight, mayGuess, oddsOf, stakes, timeToChoose } from '#games/mini/caothap/rules'
import { anyCard, deckSize, isAce, type MiniCard } from '#games/mini/kit/cards'
import type { Account } from '../accounts'
import { anything, whole } from '../fields'
import { writtenNow } from '../mails'
import { refuse } from '../refusal'
import { service } from '../service'
import { SpinRecords } from './slots/records'
import { tellFunds } from './slots/tellFunds'

/**
 * An open game. The present card is the last of the offers, and there is at least one once
 * START_GAME has laid it. endsAt is in milliseconds and moves on with each card.
 */
interface Play {
  id: number
  room: number
  offers: Offer[]
  endsAt: number
  /** The player has come back to this game. Then he can collect even on the first card. */
  isResumed: boolean
}

const name = 'caothap'
const game = GameId.CAO_THAP
const fedFromStake = 0.01
const isCard = (card: unknown): card is MiniCard =>
  Number.isInteger(card) && Number(card) >= 1 && Number(card) <= deckSize

/**
 * `force({ game: 'caothap', result: 52 })` decides the next card. The numbers are 1, the two of spades, to 52, the ace
 * of hearts.
 */
export default service(SubdomainName.CAO_THAP, tools => {
  const { after, get, hub, jackpots, ledger, results } = tools
  const nextCard = results.of(name, isCard)
  const table = hub(HubName.CaoThapHub)
  const plays = new Map<Account, Play>()
  const records = new SpinRecords(stakes)
  // Rooms count from 1, so room 1 reads stakes[0], and an unknown room is refused.
  const stakeOf = (room: number) => stakes[room - 1] ?? refuse(-12)
  const playOf = (player: Account) => plays.get(player) ?? refuse(-97)
  const last = (play: Play) => play.offers.at(-1)!

  /** Draws a random card that is not the present one. */
  function draw(but?: MiniCard): MiniCard {
    // A forced card passes the same check, so an order for the card already on the table is not
    // laid.
    const card = nextCard() ?? anyCard()
    return card === but ? draw(but) : card
  }

  // Rounds the prizes down to whole money. A lost guess comes here with money 0, which makes all
  // three amounts 0.
  function lay(player: Account, play: Play, Card: MiniCard, money: number): Offer {
    const of = (guess: Guess) => Math.floor(money * oddsOf(Card, guess))
    const offer = { Card, MoneyHigh: of(Guess.HIGHER), MoneyLow: of(Guess.LOWER), MoneyCenter: money }
    play.offers.push(offer)
    play.endsAt = Date.now() + timeToChoose * 1000
    // If the player does not choose in time, the game ends and he gets what he has won.
    after(timeToChoose + 1, () => {
      // Timers are not cancelled, so an old one must notice that it is out of date: after another
      // card the last offer differs, and after the end the play is gone from the map.
      if (plays.get(player) === play && last(play) === offer) collect(player, play)
    })
    return offer
  }

  const recordOf = ({ id, room }: Play, prize: number) => ({
    SpinID: id,
    RoomID: room,
    BetValue: stakeOf(room),
    TotalBetValue: stakeOf(room),
    TotalPrizeValue: prize,
    SlotsData: '',
    CreatedDate: writtenNow(),
  })

  function close(player: Account, play: Play, prize: number) {
    plays.delete(player)
    records.add(player, recordOf(play, prize), false)
  }

  function collect(player: Account, play: Play) {
    // MoneyCenter is what the player holds now: the stake on the first card, later the sum won by
    // his last right guess.
    const prize = last(play).MoneyCenter
    ledger.win(player, prize, game)
    close(player, play, prize)
    const JP = jackpots.amount(game, play.room)
    const end: CollectResult = { PrizeMoney: prize, Balance: player.info.Balance, JP }
    table.pushTo(player, MethodHubOnName.RESULT_NEW_GAME, end)
  }

  function payFund(player: Account, play: Play) {
    const { offers, room } = play
    const aces = offers.filter(({ Card }) => isAce(Card)).length
    // Pays only at the moment the deciding ace arrives. A later card that is no ace stops at the
    // second test, and one more ace makes the count too high, so a game pays the fund at most
    // once.
    if (aces !== acesForJackpot || !isAce(offers.at(-1)!.Card)) return
    const MoneyWinJP = jackpots.win(player, game, room)
    records.honour(player, recordOf(play, MoneyWinJP), true)
    const win: JackpotWinResult = { MoneyWinJP, Balance: player.info.Balance, IntJackpot: jackpots.amount(game, room) }
    table.pushTo(player, MethodHubOnName.RESULT_WIN_JP, win)
  }

  table.on(MethodHubName.PLAY_NOW, [whole], (from, room) => {
    // Called only for its refusal of an unknown room.
    stakeOf(room)
    const play = plays.get(from.player)
    from.push(MethodHubOnName.JOIN_GAME, { Jackpot: jackpots.amount(game, play?.room ?? room) })
    if (!play) return
    play.isResumed = true
    const Ellapsed = Math.max(Math.round((play.endsAt - Date.now()) / 1000), 0)
    const open: OpenGame = { RoomID: play.room, DataReconncets: play.offers, Ellapsed }
    from.push(MethodHubOnName.CONTINUE_GAME, open)
  })

  table.on(MethodHubName.START_GAME, [whole], ({ player }, room) => {
    const stake = stakeOf(room)
    // Checked before the bet, so a second start takes no money.
    if (plays.has(player)) refuse(-1004)
    ledger.bet(player, stake, game)
    jackpots.feed(game, room, stake * fedFromStake)
    const play: Play = { id: records.nextSpin(), room, offers: [], endsAt: 0, isResumed: false }
    plays.set(player, play)
    const offer = lay(player, play, draw(), stake)
    const start: StartResult = { ...offer, Balance: player.info.Balance, JackPot: jackpots.amount(game, room) }
    table.pushTo(player, MethodHubOnName.RESULT_START_GAME, start)
  })

  table.on(MethodHubName.SPIN, [whole, whole, anything], ({ player }, _room, told) => {
    const play = playOf(player)
    const { Card, MoneyHigh, MoneyLow } = last(play)
    const guess = told === Guess.HIGHER || told === Guess.LOWER ? told : refuse(-10)
    if (!mayGuess(Card, guess)) refuse(-10)
    const next = draw(Card)
    const hasWon = isRight(Card, next, guess)
    const money = hasWon ? (guess === Guess.HIGHER ? MoneyHigh : MoneyLow) : 0
    // The card is laid even after a wrong guess, so that the player sees it. close then removes
    // the play, and the new timer finds nothing to do.
    table.pushTo(player, MethodHubOnName.RESULT_SPIN, lay(player, play, next, money))
    if (hasWon) return payFund(player, play)
    close(player, play, 0)
    const end: EndResult = { PrizeMoney: 0, Balance: player.info.Balance }
    table.pushTo(player, MethodHubOnName.RESULT_END_GAME, end)
  })

  table.on(MethodHubName.NEW_GAME, [whole], ({ player }) => {
    const play = playOf(player)
    // With one offer no guess has been made yet, and collecting would just return the stake.
    if (play.offers.length < 2 && !play.isResumed) refuse(-1004)
    collect(player, play)
  })

  tellFunds(tools, table, game, stakes.length)

  get('api/hilo/GetHistory', { top: whole }, ({ input, player }) =>
    records
      .of(player)
      .slice(0, input.top)
      .map(({ SpinID, CreatedDate, BetValue, TotalPrizeValue }) => ({
        SessionID: SpinID,
        CreatedDate,
        BetValue,
        SumPrizeSession: TotalPrizeValue,
      })),
  )
  get('api/hilo/GetHistoryJackPot', { top: whole }, ({ input }) =>
    records
      .winners(2)
      .slice(0, input.top)
      .map(({ CreatedDate, UserName, RoomValue, PrizeValue }) => ({
        CreatedTime: CreatedDate,
        Username: UserName,
        BetValue: RoomValue,
        TotalPrizeValue: PrizeValue,
      })),
  )
})
