/**
 * Holds the rules of the portal as plain data, separate from their layout. The rules window goes
 * through `articles` in order and turns each one into a heading with paragraphs below it, so a new
 * article or line appears there without a change to the window.
 */
export interface Article {
  /**
   * Shown as the heading above the lines.
   */
  title: string
  /**
   * Each entry becomes a label of its own and is wrapped by the window, so a long rule needs no
   * line breaks here. The order is the order on the screen, and an empty list would leave a
   * heading with nothing below it.
   */
  lines: readonly string[]
}

/** The rules of the portal, as players read them. */
export const articles: readonly Article[] = [
  {
    title: 'Tài khoản',
    lines: [
      'Người chơi phải đủ 18 tuổi. Mỗi người chỉ dùng một tài khoản.',
      'Không cho mượn, mua bán tài khoản hoặc chia sẻ mật khẩu và mã OTP với bất kỳ ai, kể cả người tự xưng là CSKH.',
      'Hãy xác thực số điện thoại để lấy lại được tài khoản khi quên mật khẩu.',
    ],
  },
  {
    title: 'Nạp và rút ZOL',
    lines: [
      'Nhập đúng nội dung chuyển khoản mà cổng game đưa ra. Giao dịch sai nội dung được xử lý sau khi đối soát.',
      'Chỉ rút về tài khoản đứng tên chính bạn. Lệnh rút có thể bị tạm dừng để kiểm tra.',
      'Mọi giao dịch đều có trong Lịch sử. Nếu chưa thấy kết quả, hãy xem Lịch sử trước khi thực hiện lại.',
    ],
  },
  {
    title: 'Trong ván chơi',
    lines: [
      'Kết quả do máy chủ quyết định và không thể thay đổi sau khi phiên đã kết thúc.',
      'Khi mất kết nối, cược đã được nhận vẫn có hiệu lực. Kết quả và tiền thưởng được cộng vào số dư.',
      'Nghiêm cấm thông đồng, dùng phần mềm can thiệp hoặc lợi dụng lỗi. Tài khoản vi phạm bị khoá và thu hồi tiền thưởng.',
    ],
  },
  {
    title: 'Hũ thưởng',
    lines: [
      'Một phần tiền cược được góp vào hũ của từng phòng. Người nổ hũ nhận toàn bộ hũ của phòng đang chơi.',
      'Game có dấu HŨ X đang có hũ nhân thưởng trong ngày. Số hũ còn lại được ghi trong từng phòng.',
    ],
  },
  {
    title: 'Trò chuyện',
    lines: [
      'Lịch sự với người chơi khác. Không quảng cáo, không đăng thông tin cá nhân, không nói lời xúc phạm.',
      'Người vi phạm có thể bị cấm trò chuyện.',
    ],
  },
  {
    title: 'Chơi có trách nhiệm',
    lines: ['Hãy đặt giới hạn thời gian và số tiền cho mình, và nghỉ ngơi khi không còn thấy vui.'],
  },
]
