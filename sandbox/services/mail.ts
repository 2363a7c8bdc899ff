/*
 * Serves a player's own mails page by page, counts and updates them, and serves the same fixed
 * news to everybody. A mail with status 1 counts as unread, so a status update also changes the
 * unread total.
 */
import { SubdomainName } from '#core/net/subdomains'
import { whole } from '../fields'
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

/** The portal's mails to a player, and its news for everybody. */
export default service(SubdomainName.PORTAL, ({ get, mails, post }) => {
  post('api/System/GetUserMail', page, ({ input, player }) => {
    // Pages count from 1: page 2 with a size of 10 gives the mails at 10 to 19. A page past the
    // end is empty.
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
    // An unknown ID is refused here, so the lines below can rely on a mail.
    const mail = mails.of(player).find(({ ID }) => ID === input.MailID) ?? refuse(-1, 'Thư không tồn tại')
    // Type -1 is a command to delete. Any other value is stored as the new status.
    if (input.Type === -1) mails.remove(player, mail.ID)
    else mail.Status = input.Type
    return done()
  })
})
