/*
 * Invents winners, jackpot growth and jackpot announcements for the portal. Eight wins are added
 * at the start; the timers are set only when `lively` is true.
 */
import { GameId } from '#core/config/games'
import { SubdomainName } from '#core/net/subdomains'
import { anyOf } from '../chance'
import { anyName, names } from '../names'
import { service } from '../service'

const games = [GameId.ZEV_ORO, GameId.RUVO_RAZO, GameId.RE_VOD, GameId.RUZA_DOR, GameId.MINI_POKER, GameId.DADER77]

/** Pretends that other players win and add to the jackpots. */
export default service(SubdomainName.PORTAL, ({ every, jackpots, lively, winners }) => {
  let count = 0
  function win() {
    count++
    // Steps of 5 through 6 games reach each game before one repeats: counts 1, 2 and 3 give the
    // indexes 5, 4 and 3.
    const [name, game] = [names[count % names.length]!, games[(count * 5) % games.length]!]
    // Count 3 gives 23,757,000, which wraps to 3,757,000 and ends as 4,257,000.
    winners.add({ name, game, amount: 500_000 + ((count * 7_919_000) % 20_000_000), isJackpot: false })
  }
  for (let past = 0; past < 8; past++) win()
  if (!lively) return

  every(12, win)
  every(3, () => {
    for (const { game, room } of jackpots.list()) jackpots.feed(game, room, Math.random() * 400 * room ** 2)
  })
  every(150, () => {
    const { game, amount } = anyOf(jackpots.list().filter(fund => games.some(each => each === fund.game)))
    jackpots.announce(anyName(), game, amount)
  })
})
