/*
 * Describes four rankings of the event centre that need no menus: balances, jackpots won, gift
 * boxes and the treasure hunt. Each load sends one request and turns the portal's reply into rows
 * and, where there is one, a standing whose keys are the captions on the screen. As there is
 * neither source nor menu, the loads ignore the chosen values they are given.
 */
import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { moneyColumn, rankColumn, timeColumn } from '#core/kit/records/columns'
import { readAnswer } from '#core/net/answer'
import { portalList, portalRead } from '#core/net/command'
import { TreasureGetCarrotUserHonorCommand } from '../../treasure/commands'
import { topColumns } from '../../treasure/windows/treasureTop'
import type { Ranking } from '../ranking'
import { event, number, rule } from './shared'

/**
 * RewardValue belongs to the player of the row. The field of the same name beside the list in the
 * reply is shown as the viewer's own.
 */
interface BalanceRow {
  NickName: string | null
  Balance: number
  RewardValue: number
}

const GetEventTopBalanceInfoCommand = portalRead<{ LstTopBalance?: BalanceRow[] | null; RewardValue?: number }>(
  'api/event/GetTopBalanceInfo',
  event,
)

export const balances: Ranking = {
  title: 'Số dư',
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        rankColumn<BalanceRow>(),
        { title: 'Người chơi', text: ({ NickName }) => NickName ?? '' },
        moneyColumn('Số dư', ({ Balance }) => Balance),
        moneyColumn('Thưởng', ({ RewardValue }) => RewardValue),
      ],
      // A null list may be passed on as it is, because the view turns missing rows into an empty
      // list.
      load: async () =>
        readAnswer(await GetEventTopBalanceInfoCommand.execute(), ({ LstTopBalance, RewardValue }) => ({
          rows: LstTopBalance,
          standing: { Thưởng: number(RewardValue) },
        })),
    },
  ],
  rules: rule('Người có số dư cao nhất khi chốt bảng nhận thưởng.'),
}

/**
 * The room is text and the value a number, though both stand in money columns.
 */
interface JackpotRow {
  NickName: string
  GameID: number
  RoomName: string
  FinishDate: string
  Value: number
}

const GetEventWinJackpotGiftcodeInfoCommand = portalRead<{ LstWin?: JackpotRow[] | null; GiftcodeValue?: number }>(
  'api/event/GetWinJackpotGiftcodeInfo',
  event,
)

export const jackpots: Ranking = {
  title: 'Nổ hũ',
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        rankColumn<JackpotRow>({ width: 64 }),
        { title: 'Người chơi', text: ({ NickName }) => NickName },
        { title: 'Trò chơi', width: 130, text: ({ GameID }) => Config.getGameName(GameID) },
        timeColumn(({ FinishDate }) => FinishDate),
        moneyColumn('Phòng', ({ RoomName }) => RoomName, { width: 76 }),
        moneyColumn('Hũ', ({ Value }) => Value, { width: 144 }),
      ],
      // The standing here holds no place in the ranking, only the giftcode amount from the reply.
      load: async () =>
        readAnswer(await GetEventWinJackpotGiftcodeInfoCommand.execute(), ({ LstWin, GiftcodeValue }) => ({
          rows: LstWin,
          standing: { Giftcode: number(GiftcodeValue) },
        })),
    },
  ],
  rules: rule('Nổ hũ trong thời gian sự kiện để nhận thêm giftcode.'),
}

interface GiftRow {
  NickName: string
  GiftValue: number
}

/**
 * The reply is the bare list, without an object around it that could carry the player's own
 * numbers.
 */
const GetTopGiftBox2Command = portalList<GiftRow, { top: number; giftType: number }>('api/QuayII/GetTopGiftBox', event)

export const giftBoxes: Ranking = {
  title: 'Hộp quà',
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        rankColumn<GiftRow>(),
        { title: 'Người chơi', text: ({ NickName }) => NickName },
        moneyColumn('Quà', ({ GiftValue }) => GiftValue),
      ],
      // Without a standing, the bar at the foot of the view stays hidden and shows no zeros.
      load: async () => readAnswer(await GetTopGiftBox2Command.execute({ top: 100, giftType: 2 }), rows => ({ rows })),
    },
  ],
  rules: rule('Mở hộp quà để tích lũy giá trị và leo hạng.'),
}

/**
 * Shares its columns and its request with the ranking window of the treasure event, so a change to
 * either shows in both places.
 */
export const treasure: Ranking = {
  title: 'Kho báu',
  tables: [
    {
      text: 'Xếp hạng',
      columns: topColumns,
      // Compares strictly, so both ids must have the same type for the player's own row to be
      // recognised.
      isOwn: ({ UserID }) => UserID === LoginController.getUserId(),
      // The standing takes only text, hence the String calls. A missing or null number is written
      // as 0.
      load: async () =>
        readAnswer(
          await TreasureGetCarrotUserHonorCommand.execute(),
          ({ List, PrizeValue, TotalCarrotValue, TreasureID }) => ({
            rows: List,
            standing: {
              'Kho báu': String(TreasureID || 0),
              'Cà rốt': String(TotalCarrotValue || 0),
              Thưởng: number(PrizeValue),
            },
          }),
        ),
    },
  ],
  rules: rule('Đi xa nhất trên đường săn kho báu để dẫn đầu.'),
}
