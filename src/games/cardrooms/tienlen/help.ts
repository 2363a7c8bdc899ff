import { helpWindow } from '#core/kit/play/helpWindow'

/** The rules as players know them. */
export const tienLenHelp = () =>
  helpWindow(
    'LUẬT CHƠI',
    [
      {
        icon: 'icon-open-book',
        title: 'Mục tiêu',
        text: 'Mỗi người 13 lá. Ai đánh hết bài trước là người về nhất.',
      },
      {
        icon: 'icon-bar-chart',
        title: 'Thứ tự',
        text: '3 là lá nhỏ nhất, 2 (heo) là lá lớn nhất. Chất tăng dần: bích, chuồn, rô, cơ.',
      },
      {
        icon: 'icon-scroll',
        title: 'Bộ bài',
        text: 'Lá lẻ, đôi, sám, sảnh từ 3 lá, ba hoặc bốn đôi thông, tứ quý. Đánh cùng bộ và lớn hơn.',
      },
      {
        icon: 'icon-loudspeaker',
        title: 'Chặt heo',
        text: 'Ba đôi thông chặt một heo. Tứ quý và bốn đôi thông chặt một heo, đôi heo.',
      },
      {
        icon: 'icon-crown',
        title: 'Tới trắng',
        text: 'Sảnh rồng, tứ quý 2 hoặc 3, năm đôi thông, sáu đôi, ba đôi thông có 3 bích thắng ngay.',
      },
      {
        icon: 'icon-money-with-wings',
        title: 'Thối, cóng',
        text: 'Còn heo, tứ quý hoặc đôi thông khi hết ván, hay chưa đánh được lá nào, thì mất thêm tiền.',
      },
    ],
    {},
  )
