import { GameId } from '#core/config/games'
import { MethodHubOnName } from '#core/net/methods'
import { stakes as highLowStakes } from '#games/mini/caothap/rules'
import type { Account } from './accounts'
import { serverNameOf } from './games'
import type { Hub } from './hub'
import type { Ledger } from './ledger'
import type { Winners } from './winners'

/** The stakes of the rooms, beginning with room 1. A jackpot starts at a multiple of the stake. */
const usualStakes = [100, 1_000, 5_000, 10_000]
/** A live table has one jackpot for everybody. */
const tableStakes = [10_000]
const ownStakes: Partial<Record<GameId, readonly number[]>> = {
  [GameId.CAO_THAP]: highLowStakes,
  [GameId.BAUCUA]: tableStakes,
  [GameId.XOC_XOC]: tableStakes,
}
const stakesOf = (game: GameId) => ownStakes[game] ?? usualStakes
const start = 5_000

const games = [
  GameId.RE_VOD,
  GameId.RUVADIRU,
  GameId.RUZA_DOR,
  GameId.ZEV_ORO,
  GameId.DADER77,
  GameId.MINI_POKER,
  GameId.BLOCK_BUSTER,
  GameId.LUCKY_WILD,
  GameId.RUVO_RAZO,
  GameId.VIREDI_REV,
  GameId.RIZADAR,
  GameId.BUM_BUM,
  GameId.CAO_THAP,
  GameId.BAUCUA,
  GameId.XOC_XOC,
]

interface Fund {
  game: GameId
  room: number
  amount: number
}

/** The jackpots of all games. The lobby shows them, and games add to them and pay them out. */
export class Jackpots {
  private readonly funds: Fund[] = games.flatMap((game, at) =>
    stakesOf(game).map((stake, room) => ({
      game,
      room: room + 1,
      amount: Math.round(stake * start * (1 + ((at * 7) % 10) / 10)),
    })),
  )

  constructor(private readonly shared: { ledger: Ledger; winners: Winners; hubs: Map<string, Hub> }) {}

  list(): readonly Fund[] {
    return this.funds
  }

  amount(game: GameId, room: number): number {
    return this.fund(game, room).amount
  }

  /** Adds a part of a stake to the jackpot. */
  feed(game: GameId, room: number, amount: number) {
    this.fund(game, room).amount += Math.round(amount)
  }

  /** Takes the whole jackpot and starts it again. Returns the amount. */
  empty(game: GameId, room: number): number {
    const fund = this.fund(game, room)
    const { amount } = fund
    fund.amount = stakesOf(game)[room - 1]! * start
    return amount
  }

  /** Pays the whole jackpot to a player, starts it again and tells everybody. Returns the amount. */
  win(player: Account, game: GameId, room: number): number {
    const amount = this.empty(game, room)
    this.shared.ledger.win(player, amount, game, '(nổ hũ)')
    this.announce(player.info.AccountName ?? player.userName, game, amount)
    return amount
  }

  announce(name: string, game: GameId, amount: number) {
    this.shared.winners.add({ name, game, amount, isJackpot: true })
    const win = { NickName: name, JackpotValue: amount, GameName: serverNameOf(game) }
    for (const hub of this.shared.hubs.values())
      if (hub.name === 'PortalHub') hub.pushAll(MethodHubOnName.EFFECT_JACKPOT_ALL, win)
  }

  private fund(game: GameId, room: number): Fund {
    const fund = this.funds.find(each => each.game === game && each.room === room)
    if (!fund) throw new Error(`Game ${game} has no jackpot in room ${room}`)
    return fund
  }
}
