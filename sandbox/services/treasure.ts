/*
 * Runs the carrot event for each player: spins and chests come through the hub, while packages,
 * gifts, daily carrots and the ranking are plain requests. `of` finds or creates a player's
 * record, and the handlers that act for a player go through it, so they share one `Hunt`. The hunt
 * holds the carrots and the rules of the road, and this service moves the coins through the
 * ledger. A refused step throws before the ledger or the reply is reached, so calls to the hunt
 * come first.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { whole } from '../fields'
import { someNames } from '../names'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'
import { gifts, Hunt, type Ordered } from './treasure/Hunt'

/**
 * 2 days, 14 hours and 32 minutes, or 225,120 seconds, counted from the moment the service is set
 * up.
 */
const eventSeconds = 2 * 86_400 + 14 * 3600 + 32 * 60
const packages = [
  { PackageID: 1, Quantity: 10, Price: 10_000 },
  { PackageID: 2, Quantity: 50, Price: 45_000 },
  { PackageID: 3, Quantity: 100, Price: 85_000 },
  { PackageID: 4, Quantity: 500, Price: 400_000 },
]
/** Seconds until a package can be bought again. */
const rest = 600
const days = ['Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7', 'CN']
const startCarrots = 120

interface Player {
  hunt: Hunt
  bought: Map<number, number>
  takenDays: Set<number>
}

/**
 * A number must be whole and above 0, because it becomes a count of steps in a jump or the base
 * damage in a fight.
 */
const isOrder = (value: unknown): value is Ordered =>
  value === 'treasure' || value === 'kill' || (Number.isInteger(value) && Number(value) > 0)

const now = () => Math.floor(Date.now() / 1000)

/**
 * The carrot hunt. `force({ game: 'treasure', result })` decides the next spin. A number is the field of the wheel,
 * 'treasure' ends the jump at the next chest, and 'kill' kills the boss.
 */
export default service(SubdomainName.TREASURE, ({ get, hub, ledger, post, results }) => {
  const players = new Map<Account, Player>()
  const end = now() + eventSeconds
  // `getDay` starts with Sunday as 0. The shift makes Monday 0 and Sunday (0 + 6) % 7 = 6, which
  // are the indexes of `days`.
  const today = (new Date().getDay() + 6) % 7

  function of(account: Account): Player {
    // An account with a past has taken the carrots of each day before yesterday. On Friday `today`
    // is 4, so days 0 to 2 are taken and Thursday counts as missed. On Monday the length would be
    // -1, so it is held at 0.
    const known = players.get(account) ?? {
      hunt: new Hunt(startCarrots),
      bought: new Map(),
      takenDays: new Set(account.hasPast ? Array.from({ length: Math.max(today - 1, 0) }, (_, day) => day) : []),
    }
    players.set(account, known)
    return known
  }

  const order = results.of('treasure', isOrder)

  const table = hub(HubName.TreasureHub)
  table.on(MethodHubName.TREASURE_GET_CARROT_USER_INFO, [], from =>
    from.push(MethodHubOnName.TREASURE_GET_CARROT_USER_INFO_SUCCESS, of(from.player).hunt.info()),
  )
  table.on(MethodHubName.TREASURE_CARROT_JUMP_SPIN_CREATE, [whole], (from, speed) => {
    // `coins` is for the ledger only and is not sent. The win is booked before `Balance` is read
    // for the reply.
    const { coins, ...result } = of(from.player).hunt.jump(speed, order())
    ledger.win(from.player, coins, GameId.EVENT_TREASURE)
    from.push(MethodHubOnName.TREASURE_CARROT_JUMP_SPIN_CREATE_SUCCESS, {
      ...result,
      Balance: from.player.info.Balance,
    })
  })
  table.on(MethodHubName.TREASURE_CARROT_FIGHT_SPIN_CREATE, [whole], (from, speed) =>
    from.push(MethodHubOnName.TREASURE_CARROT_FIGHT_SPIN_CREATE_SUCCESS, of(from.player).hunt.fight(speed, order())),
  )
  // The hub method and the request below share this, so a chest opened through one cannot be
  // opened again through the other.
  function openChest(player: Account) {
    const prize = of(player).hunt.open()
    ledger.win(player, prize.PrizeValue, GameId.EVENT_TREASURE)
    return prize
  }
  table.on(MethodHubName.TREASURE_CARROT_USER_GET_TREASURE, [], from =>
    from.push(MethodHubOnName.TREASURE_CARROT_USER_GET_TREASURE_SUCCESS, openChest(from.player)),
  )
  get('api/Treasure/CarrotUserGetTreasure', {}, ({ player }) => openChest(player))

  get('api/Treasure/GetPortalInfor', {}, ({ player }) =>
    done({ Carrot: of(player).hunt.carrots, EndEventIn: Math.max(end - now(), 0) }),
  )

  get('api/Treasure/GetCarrotBuyPackage', {}, ({ player }) => {
    const { bought } = of(player)
    // A package bought 200 seconds ago has 400 left. One that was never bought counts from 0,
    // which lies far in the past, so the result is held at 0.
    const left = (id: number) => Math.max((bought.get(id) ?? 0) + rest - now(), 0)
    const waits = packages.map(({ PackageID }) => left(PackageID)).filter(seconds => seconds > 0)
    // `Math.max()` without arguments is -Infinity, so an empty list needs its own 0. With waits of
    // 400 and 150 the answer is 400.
    return {
      List: packages.map(pack => ({ ...pack, Status: left(pack.PackageID) > 0 ? 0 : 1 })),
      BuyInTime: waits.length ? Math.max(...waits) : 0,
    }
  })
  post('api/Treasure/BuyCarrot', { PackageID: whole }, ({ input, player }) => {
    const { bought, hunt } = of(player)
    const pack = packages.find(({ PackageID }) => PackageID === input.PackageID) ?? refuse(-1, 'Gói không tồn tại')
    if ((bought.get(pack.PackageID) ?? 0) + rest > now()) refuse(-1, 'Gói này chưa mở bán lại')
    // Payment comes before the two changes below. If it throws, the package stays open and no
    // carrots are added.
    ledger.take(player, pack.Price, 'Mua cà rốt')
    bought.set(pack.PackageID, now())
    hunt.carrots += pack.Quantity
    return done({ Carrot: hunt.carrots })
  })

  get('api/Treasure/GetCarrotGift', {}, () => ({ List: gifts }))
  post('api/Treasure/CarrotUserGiftChoose', { GiftID: whole }, ({ input, player }) => {
    of(player).hunt.choose(input.GiftID)
    return done()
  })

  const pointsFor = (day: number) => 10 * (day + 1)
  const hasPoints = ({ info }: Account) => info.VP >= pointsFor(today)
  // 1 means taken, 0 means ready to take, and -1 covers the other days as well as today with too
  // few points.
  const statusOf = (player: Account, day: number) => {
    if (of(player).takenDays.has(day)) return 1
    return day === today && hasPoints(player) ? 0 : -1
  }
  get('api/Treasure/GetCarrotNameKnown', {}, ({ player }) => ({
    IsInDay: of(player).takenDays.has(today),
    List: days.map((DayInWeek, day) => ({
      CarrotValue: 1 + Math.floor(day / 2),
      Status: statusOf(player, day),
      ThresholdVP: pointsFor(day),
      DayInWeek,
    })),
  }))
  get('api/Treasure/CarrotDaily', {}, ({ player }) => {
    const { hunt, takenDays } = of(player)
    if (takenDays.has(today)) refuse(-1, 'Bạn đã nhận cà rốt hôm nay')
    if (!hasPoints(player)) refuse(-1, 'Bạn chưa đủ VP để nhận cà rốt')
    takenDays.add(today)
    hunt.carrots += 1 + Math.floor(today / 2)
    return done({ Carrot: hunt.carrots })
  })

  // The values fall with the position. The 24th rival still has 290 carrots and 3,250,000 coins,
  // but from the 27th on the coins would be negative.
  const rivals = someNames(24).map((DisplayName, at) => ({
    UserID: at + 1,
    DisplayName,
    ServiceID: 1 + (at % 3),
    TreasureID: Math.max(12 - Math.floor(at / 2), 1),
    TotalCarrotValue: 4_200 - at * 170,
    TotalPrizeValue: 32_000_000 - at * 1_250_000,
  }))
  get('api/Treasure/GetCarrotUserHonor', {}, ({ account }) => {
    // The ranking also answers without an account. Then `own`, `totals` and `row` stay empty, and
    // the reply holds only the rivals, null and 0.
    const own = account && of(account).hunt
    const totals = own && {
      TreasureID: own.reached,
      TotalPrizeValue: own.totals.coins,
      TotalCarrotValue: own.totals.carrots,
    }
    // A player enters the list after opening the first chest, when `reached` rises above 0.
    const row = account &&
      totals &&
      totals.TreasureID > 0 && {
        UserID: account.info.AccountID,
        DisplayName: account.info.AccountName ?? account.userName,
        ServiceID: 1,
        ...totals,
      }
    const List = [...rivals, ...(row ? [row] : [])].sort((a, b) => b.TotalPrizeValue - a.TotalPrizeValue)
    return { List, CarrotUserHonorInfo: totals ?? null, PrizeValue: totals?.TotalPrizeValue ?? 0, ...totals }
  })
})
