/*
 * Makes one service for each slot game, with its hub, its history and its list of big winners.
 * PLAY_NOW or PLAY_TRY puts a `Play` on the connection's `seat`, and spins, bonus picks and
 * double-up turns work on that. Real plays also stay in `plays` by account, so a player who
 * reconnects continues where he was; a trial play is held only by its connection. `nextStop`
 * chooses the symbols, and the play settles the stake and prizes through its purse and `houseOf`.
 */
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { allLines, lineBetOf, trialRoom } from '#games/slots/engine/theme'
import type { Account } from '../accounts'
import { anything, text, whole } from '../fields'
import type { Connection } from '../hub'
import { refuse } from '../refusal'
import { type ServiceTools, service } from '../service'
import { linesOf, type SlotGame, slotGames } from './slots/games'
import { isForced, type Stop, stopFor } from './slots/outcomes'
import { type House, Play, type Room } from './slots/play'
import { realPurse, trialPurse } from './slots/purse'
import { SpinRecords } from './slots/records'
import { drawSymbols } from './slots/reels'
import { tellFunds } from './slots/tellFunds'

const isTurn = (value: unknown): value is boolean => typeof value === 'boolean'

/**
 * A five-reel slot. `force({ game: 'haitac', result })` decides the next spin, and `force({ game: 'haitac/x2', result:
 * true })` the next turn of the double-up.
 */
function open(game: SlotGame, tools: ServiceTools) {
  const { freeSpins, get, hub, jackpots, ledger, results } = tools
  const { gameId } = game.theme
  /** The operator can use the game's name or its id. */
  const nextForced = results.of([game.name, gameId], isForced)
  const nextTurn = results.of(`${game.name}/x2`, isTurn)
  const table = hub<Play>(game.theme.hub)
  const plays = new Map<Account, Play>()
  // Reads the line bet of every room at once, so a room without one already fails here, while the
  // slot is opened.
  const records = new SpinRecords(game.theme.rooms.map(room => roomOf(room).bet))

  function roomOf(id: number): Room {
    const bet = lineBetOf(gameId, id) ?? refuse(-12)
    return { id, bet }
  }

  // What a play may ask of its surroundings. For a trial the player is null: `payJackpot` then
  // gives 0 and the spin is not recorded.
  const houseOf = (player: Account | null): House => ({
    nextSpin: () => records.nextSpin(),
    jackpot: room => jackpots.amount(gameId, room.id),
    feedJackpot: (room, amount) => jackpots.feed(gameId, room.id, amount),
    payJackpot: room => (player ? jackpots.win(player, gameId, room.id) : 0),
    record: (spin, isJackpot) => player && records.add(player, spin, isJackpot),
  })

  function join(from: Connection<Play>, play: Play) {
    from.seat = play
    from.push(MethodHubOnName.JOIN_GAME, play.joined())
  }

  table.on(MethodHubName.PLAY_NOW, [whole], (from, id) => {
    const { player } = from
    if (!game.theme.rooms.includes(id)) refuse(-12)
    // An existing play comes first, because it holds unfinished free spins and games. `enter`
    // below is then told which room was asked for.
    const play = plays.get(player) ?? new Play(game, realPurse(player, ledger, gameId), houseOf(player), roomOf(id))
    plays.set(player, play)
    play.enter(roomOf(id))
    // Free spins kept outside the game are cleared only if the play accepts them. Clearing
    // prevents a second grant at the next join; if the play declines, they stay for later.
    if (play.grant(freeSpins.of(player, gameId))) freeSpins.set(player, gameId, 0)
    join(from, play)
  })
  table.on(MethodHubName.PLAY_TRY, [], from => {
    // A trial that is already on the seat continues with its purse. A real play is only replaced
    // on the seat and remains in `plays`.
    const play = from.seat?.isTrial ? from.seat : new Play(game, trialPurse(), houseOf(null), roomOf(trialRoom))
    join(from, play)
  })

  function nextStop(play: Play, lines: readonly number[]): Stop {
    const forced = nextForced()
    // Undefined means that nothing is forced, and the symbols are drawn at random. A forced result
    // needs at least one chosen line, as it is built on the first.
    if (forced !== undefined) return stopFor(forced, game, lines[0]!, play.hasFreeSpins)
    return { symbols: drawSymbols(game.theme.payTable, play.hasFreeSpins) }
  }

  function spin(from: Connection<Play>, trial: boolean, lines: readonly number[], push: MethodHubOnName) {
    const play = from.seat ?? refuse(-231)
    // A real spin needs a real play and a trial spin a trial play; otherwise SPIN_TRY could run on
    // the player's real purse.
    if (play.isTrial !== trial) refuse(-231)
    const stop = nextStop(play, lines)
    // Stands before `play.spin`, so a refused spin costs nothing.
    if (stop.refused) refuse(-1003)
    const result = play.spin(lines, stop)
    // A silent spin is already settled at this point, and only the message is left out.
    if (!stop.silent) from.push(push, result)
  }

  // Some themes have a separate call for free spins. The others get no FREE_SPIN handler, and
  // their SPIN also goes through while free spins are left.
  const hasFreeSpinCall = game.theme.freeSpins.call === 'FreeSpin'
  table.on(MethodHubName.SPIN, [text, anything], (from, chosen) => {
    // Checked before `spin`, so a refused call does not use up a forced result.
    if (hasFreeSpinCall && from.seat?.hasFreeSpins) refuse(-1004)
    spin(from, false, linesOf(game, chosen), MethodHubOnName.RESULT_SPIN)
  })
  table.on(MethodHubName.SPIN_TRY, [], from => spin(from, true, allLines(game.theme), MethodHubOnName.RESULT_SPIN))
  if (hasFreeSpinCall)
    table.on(MethodHubName.FREE_SPIN, [], from => {
      if (!from.seat?.hasFreeSpins) refuse(-1007)
      spin(from, false, allLines(game.theme), MethodHubOnName.RESULT_FREE_SPIN)
    })

  table.on(MethodHubName.PLAY_BONUS, [whole, whole], (from, step, position) => {
    const play = from.seat ?? refuse(-231)
    // `pick` tells whether the prize has been paid, so the balance is sent after the last pick and
    // not after each one.
    if (play.pick(step, position)) from.push(MethodHubOnName.UPDATE_USER_BALANCE, play.purse.balance())
  })

  table.on(MethodHubName.PLAY_X2_GAME, [], from => {
    // `??` keeps a forced false, which `||` would replace by chance. Without an order the player
    // wins 49 of 100 turns on average.
    const wins = nextTurn() ?? Math.random() < 0.49
    from.push(MethodHubOnName.RESULT_X2_GAME, (from.seat ?? refuse(-231)).double.play(wins))
  })
  table.on(MethodHubName.FINISH_X2_GAME, [], from =>
    from.push(MethodHubOnName.RESULT_X2_GAME, (from.seat ?? refuse(-231)).double.finish()),
  )

  tellFunds(tools, table, gameId, 4)

  get(`${game.theme.api}GetHistory`, { top: whole }, ({ input, player }) => records.of(player).slice(0, input.top))
  get(`${game.theme.api}GetBigWinner`, { top: whole, type: whole }, ({ input }) =>
    records.winners(input.type).slice(0, input.top),
  )
}

export default slotGames.map(game => service(game.label, tools => open(game, tools)))
