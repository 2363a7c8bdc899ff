/*
 * Answers the lobby's questions about jackpots, rich players and recent wins. It keeps no state:
 * each answer is built at the time of the request from the shared jackpots, accounts and winners,
 * apart from a few fixed values.
 */
import { SubdomainName } from '#core/net/subdomains'
import { whole } from '../fields'
import { serverNameOf } from '../games'
import { done } from '../replies'
import { service } from '../service'

/** What the lobby shows beside its games. */
export default service(SubdomainName.PORTAL, ({ accounts, get, jackpots, winners }) => {
  const funds = () =>
    jackpots.list().map(({ game, room, amount }) => ({
      GameID: Number(game),
      RoomID: room,
      JackpotFund: amount,
      GameName: serverNameOf(game),
    }))
  const room = { roomId: whole }
  // A negative number means all rooms. The list is new on each call, so sorting it below does not
  // disturb the jackpots.
  const ofRoom = (roomId: number) => funds().filter(({ RoomID }) => roomId < 0 || RoomID === roomId)
  get('api/Jackpot/GetJackpotInfo', room, ({ input }) => done({ GameList: ofRoom(input.roomId) }))
  get('api/Jackpot/GetUserJackpotInfo', room, ({ input }) => done({ GameList: ofRoom(input.roomId) }))
  get('api/Jackpot/GetTopJackPot', room, ({ input }) =>
    done({ list: ofRoom(input.roomId).sort((a, b) => b.JackpotFund - a.JackpotFund) }),
  )
  // Computed from the room alone: rooms 1, 2 and 4 get 3, 3 and 2 remaining, with multipliers 2, 4
  // and 8.
  get('api/Jackpot/GetGameJackpotInfo', {}, () =>
    [4, 15, 11].flatMap(GameID =>
      [1, 2, 4].map(RoomID => ({
        GameID,
        RoomID,
        JackpotRemainInDay: 4 - Math.ceil(RoomID / 2),
        Multiplier: 2 * RoomID,
      })),
    ),
  )

  get('api/rankracing/GetGameTopBalance', {}, () =>
    accounts
      .list()
      .filter(({ info }) => info.AccountName)
      .map(({ info }) => ({ ServiceID: 1, GameAccountName: info.AccountName, Balance: info.Balance }))
      .sort((a, b) => b.Balance - a.Balance)
      .slice(0, 20),
  )

  get('api/System/GetNotify', {}, () => winners.record())
  get('api/System/ChargeDefault', {}, () => done({ Default: 'BANK' }))
})
