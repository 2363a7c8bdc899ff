import { SubdomainName } from '#core/net/subdomains'
import { whole } from '../fields'
import { serverNameOf } from '../games'
import { writtenNow } from '../mails'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'

const news = [
  {
    title: 'Đua TOP VIP tháng này',
    content: 'Tích lũy điểm VIP để nhận thưởng lớn. Danh sách trao giải vào ngày cuối tháng.',
  },
  { title: 'Ra mắt phòng chơi mới', content: 'Bầu Cua và Xóc Dĩa đã có thêm phòng chơi. Mời bạn vào thử vận may!' },
  { title: 'Lưu ý bảo mật', content: 'Không chia sẻ mật khẩu và mã OTP cho bất kỳ ai, kể cả người tự xưng là CSKH.' },
]

const page = { MailType: whole, CurrentPage: whole, PageSize: whole }

/** What the lobby shows around its games. */
export default service(SubdomainName.PORTAL, ({ accounts, get, jackpots, mails, post, winners }) => {
  const funds = () =>
    jackpots.list().map(({ game, room, amount }) => ({
      GameID: Number(game),
      RoomID: room,
      JackpotFund: amount,
      GameName: serverNameOf(game),
    }))
  const room = { roomId: whole }
  const ofRoom = (roomId: number) => funds().filter(({ RoomID }) => roomId < 0 || RoomID === roomId)
  get('api/Jackpot/GetJackpotInfo', room, ({ input }) => done({ GameList: ofRoom(input.roomId) }))
  get('api/Jackpot/GetUserJackpotInfo', room, ({ input }) => done({ GameList: ofRoom(input.roomId) }))
  get('api/Jackpot/GetTopJackPot', room, ({ input }) =>
    done({ list: ofRoom(input.roomId).sort((a, b) => b.JackpotFund - a.JackpotFund) }),
  )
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

  post('api/System/GetUserMail', page, ({ input, player }) => {
    const from = (input.CurrentPage - 1) * input.PageSize
    return done({ List: mails.of(player).slice(from, from + input.PageSize) })
  })
  post('api/System/GetUserNews', page, () =>
    done({
      List: news.map(({ title, content }, at) => ({
        ID: at + 1,
        Sender: 0,
        Reciever: 0,
        Title: title,
        Content: content,
        Status: 1,
        CreatedTime: writtenNow(new Date(Date.now() - (at * 30 + 3) * 3_600_000)),
        MailSystem: 1,
      })),
    }),
  )
  post('api/System/GetSystemMail', {}, () => done({ List: [] }))
  get('api/System/MailUnRead', {}, ({ player }) =>
    done({ Total: mails.of(player).filter(({ Status }) => Status === 1).length }),
  )
  post('api/System/UpdateStatus', { Type: whole, MailID: whole }, ({ input, player }) => {
    const mail = mails.of(player).find(({ ID }) => ID === input.MailID) ?? refuse(-1, 'Thư không tồn tại')
    if (input.Type === -1) mails.remove(player, mail.ID)
    else mail.Status = input.Type
    return done()
  })
})
