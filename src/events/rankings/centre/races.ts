/*
 * Describes two races whose menus come from the portal: one for bets until a jackpot falls, one
 * for collecting bombs within a period. In both, `source` fetches the options once, the menus pick
 * their part from it, and `load` sends the chosen values with the request for the ranking. The
 * order of the menus matters, because options and loads read the choices by position.
 */
import { Config } from '#core/config'
import { GameId } from '#core/config/games'
import { markedNameColumn, moneyColumn, rankColumn, timeColumn } from '#core/kit/records/columns'
import { readAnswer } from '#core/net/answer'
import { portalList, portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'
import type { Ranking } from '../ranking'
import { event, mostOffered, number, rule } from './shared'

/**
 * The game's number may arrive as a number or as text, so it is compared as text throughout.
 */
interface RaceJackpot {
  GameID: number | string
  SearchCode: string
  SBJackpotID: number
}

interface RaceRow {
  EndDate: string
  GameID: number
  JackpotValue: number
  ServiceID: number
  Username: string
  TotalBetValue: number
  AwardValue: number
}

const GetBreathSearchBoxCommand = portalList<RaceJackpot>('api/ShortBreath/GetSbSearchBox', event)
const GetBreathRankingCommand = portalList<RaceRow, { topCount: number; sbJackpotId: string; sbGameId: string }>(
  'api/ShortBreath/GetSbRanking',
  event,
)

/**
 * The order here is the order in the menu, and a game that is missing here is not offered even if
 * the portal names it.
 */
const racingGames: readonly GameId[] = [
  GameId.RE_VOD,
  GameId.ZEV_ORO,
  GameId.RUVADIRU,
  GameId.RUVO_RAZO,
  GameId.BUM_BUM,
  GameId.MINI_POKER,
  GameId.BLOCK_BUSTER,
  GameId.DADER77,
]

export const jackpotRace: Ranking<RaceJackpot[]> = {
  title: 'Đua hũ',
  source: () => GetBreathSearchBoxCommand.execute(),
  menus: [
    {
      caption: 'Trò chơi',
      // Starts from the fixed list instead of the reply, which keeps the order and names each game
      // once although it has several jackpots.
      options: offered =>
        racingGames
          .filter(id => offered.some(({ GameID }) => String(GameID) === id))
          .map(id => ({ value: id, text: Config.getGameName(id) })),
    },
    {
      caption: 'Hũ',
      width: 190,
      // Depends on the menu before it: with game '1' chosen, only the jackpots of game 1 remain.
      // The id is the value, the search code only the text.
      options: (offered, [game]) =>
        offered
          .filter(({ GameID }) => String(GameID) === game)
          .map(({ SearchCode, SBJackpotID }) => ({ value: String(SBJackpotID), text: SearchCode })),
    },
  ],
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        timeColumn<RaceRow>(({ EndDate }) => EndDate, { width: 134 }),
        { title: 'Trò chơi', width: 104, text: ({ GameID }) => Config.getGameName(GameID) },
        markedNameColumn(({ Username }) => Username),
        moneyColumn('Hũ', ({ JackpotValue }) => JackpotValue, { width: 130 }),
        moneyColumn('Tổng cược', ({ TotalBetValue }) => TotalBetValue, { width: 130 }),
        moneyColumn('Thưởng', ({ AwardValue }) => AwardValue, { width: 130 }),
      ],
      // Choosing game 1 and its jackpot 2 sends sbGameId '1' and sbJackpotId '2'. Without a choice
      // both are sent empty.
      load: async ([sbGameId = '', sbJackpotId = '']) =>
        readAnswer(await GetBreathRankingCommand.execute({ topCount: 100, sbJackpotId, sbGameId }), rows => ({ rows })),
    },
  ],
  rules: rule('Cược nhiều nhất cho tới khi hũ nổ để nhận thưởng.'),
}

/**
 * One list holds both kinds of period; IsTime decides which of the two menus an entry goes to.
 */
interface BombTime {
  /** 0 is a whole day, 1 a part of a day. */
  IsTime: number
  /**
   * For a whole day, the name is also the value of the menu and is sent as the date of the
   * ranking.
   */
  TimeName: string
  TimeID: number
  /**
   * Marks the entry to be chosen at first, provided it is among those the menu has room for.
   */
  IsActive: boolean
}

interface BombRow {
  ServiceID: number
  Username: string
  FinishTime: string
  TotalBoom: number
  PrizeValue: number
}

/**
 * The bomb race is asked for under its own label, not under that of the events.
 */
const bombs = { label: SubdomainName.BLOCK_BUSTER }
const GetKBTimeCommand = portalList<BombTime>('api/KingBoom/GetKbTime', bombs)
/**
 * The reply carries the player's own place, bombs and prize beside the list.
 */
const GetKBRankingCommand = portalRead<
  { LstTop?: BombRow[] | null; PrizeValue?: number; Position?: number; TotalBoom?: number },
  { topCount: number; timeId: string; forDate: string }
>('api/KingBoom/GetKbRanking', bombs)

/** The periods for the menu. If several are active, the last one is chosen. */
const bombTimes = (times: readonly BombTime[], isTime: number, idOf: (time: BombTime) => string) =>
  times
    .filter(({ IsTime }) => Number(IsTime) === isTime)
    .slice(0, mostOffered)
    .map(time => ({ value: idOf(time), text: time.TimeName, isFirst: time.IsActive }))

export const bombRace: Ranking<BombTime[]> = {
  title: 'Đua bom',
  // The first menu takes the entries with IsTime 0, the second those with 1. Neither depends on
  // the other, so a new day refills the hours from the same list and goes back to the first choice
  // there.
  source: () => GetKBTimeCommand.execute(),
  menus: [
    { caption: 'Ngày', width: 190, options: times => bombTimes(times, 0, ({ TimeName }) => TimeName) },
    { caption: 'Giờ', width: 190, options: times => bombTimes(times, 1, ({ TimeID }) => String(TimeID)) },
  ],
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        rankColumn<BombRow>(),
        markedNameColumn(({ Username }) => Username),
        { title: 'Lúc', width: 120, text: ({ FinishTime }) => Tool.convertUTCTime2(FinishTime) },
        moneyColumn('Bom', ({ TotalBoom }) => TotalBoom, { width: 100 }),
        moneyColumn('Thưởng', ({ PrizeValue }) => PrizeValue),
      ],
      // The day comes first, as in the menus: its name goes out as forDate, and the id of the hour
      // as timeId.
      load: async ([forDate = '', timeId = '']) =>
        readAnswer(await GetKBRankingCommand.execute({ topCount: 100, timeId, forDate }), reply => ({
          rows: reply.LstTop,
          standing: {
            'Hạng của bạn': String(reply.Position ?? 0),
            Bom: String(reply.TotalBoom ?? 0),
            Thưởng: number(reply.PrizeValue),
          },
        })),
    },
  ],
  rules: rule('Gom bom trong từng khung giờ. Ai nhiều bom nhất được thưởng.'),
}
