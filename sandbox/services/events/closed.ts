/*
 * Answers requests about finished events with invented rankings. `rows` supplies the names, while
 * `prize` and `past` derive amounts and dates from the place in the list, so nothing has to be
 * stored between requests.
 */
import { GameId } from '#core/config/games'
import { SubdomainName } from '#core/net/subdomains'
import { text, whole } from '../../fields'
import { someNames } from '../../names'
import { service } from '../../service'

/** Rankings of past events. Their answers never change. */
const rows = <Row>(count: number, make: (name: string, at: number) => Row) => someNames(count).map(make)

/**
 * Goes back whole days of 24 hours. The cut at 19 characters drops the milliseconds and the zone
 * mark, which leaves a UTC time without a sign of it.
 */
const past = (ago: number) => new Date(Date.now() - ago * 86_400_000).toISOString().slice(0, 19)
/**
 * `at` starts at 0, so the first places get 10,000,000, 5,000,000 and 3,333,333.
 */
const prize = (at: number) => Math.round(10_000_000 / (at + 1))

export const closedEvents = service(SubdomainName.EVENT, ({ get }) => {
  // Points fall by 150 a place: type 2 runs from 90,000 down to 87,150, other types from 4,000
  // down to 1,150.
  get('api/EventT8/GetTop', { topType: whole, topCount: whole }, ({ input }) => ({
    LstTop: rows(20, (DisplayName, at) => ({
      DisplayName,
      VPStr: String((input.topType === 2 ? 90_000 : 4_000) - at * 150),
      PrizeName: 'Thưởng',
      PrizeValue: prize(at),
      Position: at + 1,
      Type: input.topType,
    })),
    UserNo: 0,
    UserPosition: 15,
  }))
  get('api/EventT9/GetWeekly', {}, () =>
    [1, 2, 3].map(WeekID => ({ WeekName: `Tuần ${WeekID}`, WeekID, Active: WeekID === 3 ? 1 : 0 })),
  )
  // Later weeks have higher points: week 3 starts at 27,000 and ends at 23,200, week 1 goes from
  // 9,000 to 5,200.
  get('api/EventT9/GetHonors', { weekId: whole }, ({ input }) => ({
    LstHonors: rows(20, (NickName, at) => ({
      ServiceID: 1 + (at % 3),
      NickName,
      QP: input.weekId * 9_000 - at * 200,
      PrizeValue: prize(at),
    })),
    PrizeValue: 0,
    Position: 0,
  }))
  get('api/event/GetTopBalanceInfo', {}, () => ({
    LstTopBalance: rows(20, (NickName, at) => ({ NickName, Balance: prize(at) * 40, RewardValue: prize(at) })),
    RewardValue: 0,
  }))
  get('api/event/GetWinJackpotGiftcodeInfo', {}, () => ({
    LstWin: rows(12, (NickName, at) => ({
      NickName,
      GameID: Number(GameId.ZEV_ORO),
      RoomName: '10000',
      FinishDate: past(at),
      Value: prize(at) * 5,
    })),
    GiftcodeValue: 50_000,
  }))
  get('api/QuayII/GetTopGiftBox', { top: whole, giftType: whole }, () =>
    rows(20, (NickName, at) => ({ NickName, GiftValue: prize(at) })),
  )
  // Gives one flat list of four entries, two for each game. The last digit of `SBJackpotID` is the
  // number of the jackpot, so a game id of 7 would give 71 and 72.
  get('api/ShortBreath/GetSbSearchBox', {}, () =>
    [GameId.ZEV_ORO, GameId.RE_VOD].flatMap(id =>
      [1, 2].map(no => ({ GameID: Number(id), SearchCode: `Hũ ${no}`, SBJackpotID: Number(id) * 10 + no })),
    ),
  )
  // `JackpotValue` is the same 10,000,000 in each row; only the stakes and awards fall with the
  // place.
  get('api/ShortBreath/GetSbRanking', { topCount: whole, sbJackpotId: text, sbGameId: text }, ({ input }) =>
    rows(15, (Username, at) => ({
      EndDate: past(at),
      GameID: Number(input.sbGameId),
      JackpotValue: prize(0),
      ServiceID: 1,
      Username,
      TotalBetValue: prize(at) * 3,
      AwardValue: prize(at),
    })),
  )
})
