import { GameId } from '#core/config/games'
import { SubdomainName } from '#core/net/subdomains'
import { text } from '../fields'
import { refuse } from '../refusal'
import { given } from '../replies'
import { service } from '../service'
import { closedBombRace, closedEvents } from './events/closed'
import { honoursOf } from './events/honours'
import { Offers } from './events/offers'

/** Games with an event. With each request one more is in the list, until it starts again. */
const happening = [GameId.TAI_XIU, GameId.ZEV_ORO, GameId.MINI_POKER, GameId.DRAGON_TIGER]

const races = service(SubdomainName.EVENT, ({ get }) => {
  get('api/Quay/GetHonors', { DateEvent: text }, ({ input, account }) => honoursOf(input.DateEvent, account))
  get('api/ShortBreath/GetSbHappenning', {}, () => happening.map(GameID => ({ GameID: Number(GameID) })))
})

/** Rewards for deposits. Some clients use GET for these requests, others POST. */
const rewards = service('api.', ({ get, post, ledger }) => {
  const offers = new Offers()
  for (const ask of [get, post]) {
    ask('api/v1/events/nld-x3', {}, ({ player }) => given(offers.of(player)))
    ask('api/v1/events/reward-nld-x3', { deposit_type: text }, ({ input, player }) => {
      const offer = offers.of(player)[input.deposit_type] ?? refuse(-1, 'Khuyến mại không tồn tại')
      if (offer.status === 2) refuse(-1, 'Bạn đã nhận thưởng này')
      if (offer.status !== 1) refuse(-1, 'Bạn chưa nạp đủ để nhận thưởng')
      offer.status = 2
      ledger.give(player, offer.reward, 'Thưởng nạp')
      return given(null, 'Nhận thưởng thành công')
    })
  }
})

export default [races, rewards, closedEvents, closedBombRace]
