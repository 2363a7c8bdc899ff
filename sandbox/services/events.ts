import { GameId } from '#core/config/games'
import { SubdomainName } from '#core/net/subdomains'
import { text } from '../fields'
import { given } from '../replies'
import { service } from '../service'
import { closedEvents } from './events/closed'
import { honoursOf } from './events/honours'
import { Offers } from './events/offers'

/** Games with an event. With each request one more is in the list, until it starts again. */
const happening = [GameId.TAI_XIU, GameId.ZEV_ORO, GameId.MINI_POKER, GameId.DRAGON_TIGER]

const races = service(SubdomainName.EVENT, ({ get }) => {
  get('api/Quay/GetHonors', { DateEvent: text }, ({ input, account }) => honoursOf(input.DateEvent, account))
  get('api/ShortBreath/GetSbHappenning', {}, () => happening.map(GameID => ({ GameID: Number(GameID) })))
})

/** Rewards for deposits. Some clients use GET for these requests, others POST. */
const rewards = service(SubdomainName.API, ({ cashier, get, post, ledger }) => {
  const offers = new Offers(cashier)
  for (const ask of [get, post]) {
    ask('api/v1/events/nld-x3', {}, ({ player }) => given(offers.of(player)))
    ask('api/v1/events/reward-nld-x3', { deposit_type: text }, ({ input, player }) => {
      ledger.give(player, offers.take(player, input.deposit_type), 'Thưởng nạp')
      return given(null, 'Nhận thưởng thành công')
    })
  }
})

export default [races, rewards, closedEvents]
