import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { popupWindow } from '#core/kit/PopupWindow'
import { column } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'

const articles = [
  ['Tài khoản', 'Mỗi người từ 18 tuổi trở lên dùng một tài khoản, không mua bán hay cho mượn.'],
  ['Bảo mật', 'Giữ kín mật khẩu và mã OTP. Không nhân viên nào được hỏi bạn hai thứ này.'],
  ['Số dư', `${Config.currency()} là của chủ tài khoản. Mọi giao dịch đều có trong phần Lịch sử.`],
  ['Chơi công bằng', 'Cấm gian lận, dùng phần mềm can thiệp và thông đồng cùng bàn.'],
  ['Ứng xử', 'Tôn trọng người khác khi trò chuyện. Không quảng cáo, không xúc phạm.'],
  ['Vi phạm', 'Tài khoản vi phạm có thể bị khoá. Khiếu nại xin gửi bộ phận hỗ trợ.'],
] as const

const width = 860

/** The terms that a player accepts when he registers. */
export function create() {
  const texts = articles.map(([title, content], i) =>
    column({ align: 'start' }, [
      label({ text: `${i + 1}. ${title}`, style: 'name', size: 24, colour: colour.gold300 }),
      label({ text: content, maxWidth: width }),
    ]),
  )
  return popupWindow({
    title: 'ĐIỀU KHOẢN',
    z: NoteDepth.LOGIN_VIEW,
    content: column({ width, height: 490, y: -16, align: 'start', justify: 'between' }, texts),
  })
}
