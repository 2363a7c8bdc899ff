/*
 * Explains the treasure hunt in a help window made of five fixed entries, each with an icon, a
 * title and a text, and loads the sheets it names.
 */
import { loadSheets } from '#assets/sheets'
import { helpWindow } from '#core/kit/play/helpWindow'

export const load = () => loadSheets('treasure', 'dragon')

/**
 * The texts are plain strings. The 12 treasures and the three stages named in the third entry do
 * not follow treasureCount, so a change of the course must be repeated here.
 */
export const create = () =>
  helpWindow(
    'THỂ LỆ SĂN KHO BÁU',
    [
      {
        icon: 'icon-carrot',
        title: 'Cà rốt',
        text: 'Mỗi lượt quay tốn cà rốt. Nhận cà rốt mỗi ngày, mua bằng ZOL hoặc nhặt được trên đường.',
      },
      {
        icon: 'treasure-bunny-face',
        title: 'Lên đường',
        text: 'Vòng quay cho biết thỏ nhảy bao nhiêu bước. Quà trên nấm nơi thỏ đáp xuống là của bạn.',
      },
      {
        icon: 'treasure-chest-golden',
        title: 'Kho báu',
        text: 'Có 12 kho báu, chia thành ba chặng. Kho báu vàng ở cuối mỗi chặng có boss canh giữ.',
      },
      {
        icon: 'treasure-boss-1',
        title: 'Đánh boss',
        text: 'Vòng quay cho biết sát thương. Hạ boss để mở kho báu vàng; quà càng lớn, boss càng khỏe.',
      },
      {
        icon: 'icon-trophy',
        title: 'Hệ số nhân',
        text: 'Chọn hệ số để đi nhanh hơn: cà rốt, số bước và sát thương cùng nhân lên. Giữ QUAY để tự quay.',
      },
    ],
    {},
  )
