/*
 * Builds two help windows for the game: the rules in six entries, and the hands from best to worst
 * with example cards. The second window comes from one list of examples, where the place in the
 * list gives the number, handName gives the title, and short texts are turned into cards. The
 * order of that list is therefore the ranking that the player reads. ROYAL_FLUSH has no row of its
 * own, and handName gives it the same name as STRAIGHT_FLUSH.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { helpWindow } from '#core/kit/play/helpWindow'
import { grid, row, space } from '#engine/layout'
import { everywhere } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { cardsFrom, faceOf } from '../kit/deck'
import { handName, PKHand } from './codes'

/**
 * The text about buying chips names 20 and 500 stakes in words. These are the factors of
 * buyInRange, but nothing links them, so a change there has to be repeated here.
 */
export const holdemHelp = () =>
  helpWindow(
    'LUẬT CHƠI',
    [
      {
        icon: 'icon-open-book',
        title: 'Mục tiêu',
        text: 'Ghép 2 lá của bạn với 5 lá chung thành bộ 5 lá mạnh nhất, hoặc khiến mọi người bỏ bài.',
      },
      {
        icon: 'coin',
        title: 'Mua chip',
        text: 'Mang vào bàn từ 20 đến 500 lần mức cược của phòng. Chip còn lại được trả khi rời bàn.',
      },
      {
        icon: 'icon-bar-chart',
        title: 'Bốn vòng cược',
        text: 'Sau khi chia bài, sau 3 lá chung đầu, sau lá thứ tư và sau lá thứ năm.',
      },
      {
        icon: 'icon-loudspeaker',
        title: 'Đến lượt',
        text: 'Xem, theo, thêm, bỏ hoặc xả láng. Hết giờ thì bạn xem bài, hoặc bỏ nếu phải theo.',
      },
      {
        icon: 'icon-money-with-wings',
        title: 'Xả láng',
        text: 'Đặt hết chip. Bạn chỉ thắng của mỗi người nhiều nhất bằng số chip bạn đã đặt.',
      },
      {
        icon: 'icon-crown',
        title: 'Bằng nhau',
        text: 'Cùng bộ thì so lá cao hơn; bằng nhau hết thì chia đều. Chất không phân biệt lớn nhỏ.',
      },
    ],
    {},
  )

/** An example of each hand, the best first. The cards that count come first, the others are darker. */
const examples: readonly (readonly [PKHand, counting: string, others: string])[] = [
  [PKHand.STRAIGHT_FLUSH, '9h 8h 7h 6h 5h', ''],
  [PKHand.FOUR_OF_A_KIND, 'Qs Qc Qd Qh', '4c'],
  [PKHand.FULL_HOUSE, 'Ks Kd Kh 7c 7d', ''],
  [PKHand.FLUSH, 'As Js 8s 6s 3s', ''],
  [PKHand.STRAIGHT, '10d 9s 8h 7c 6d', ''],
  [PKHand.THREE_OF_A_KIND, '8s 8d 8c', 'Kh 5d'],
  [PKHand.TWO_PAIRS, 'Jc Jh 4s 4d', 'Ac'],
  [PKHand.PAIR, 'As Ad', 'Qc 9h 3d'],
  [PKHand.HIGH_CARD, 'Ah', 'Jd 8c 6s 2h'],
]

/**
 * Five cards with gaps of 4 take 5 × 59 + 4 × 4 = 311 of the row's width of 566.
 */
const card = { width: 59, height: 82 }
/**
 * Tints the cards that do not count: beside four queens, only the 4 of clubs is darkened.
 */
const dimmed = '#8f95bd'

/** Shows the order of the hands. The player can open it during a game. */
export const holdemHands = () =>
  popupWindow({
    title: 'THỨ TỰ BÀI',
    size: 'list',
    content: grid(
      { columns: 2, gap: 16, lineGap: 10, y: -20 },
      examples.map(([hand, counting, others], at) =>
        row({ width: 566, height: 104, padding: [0, 16], gap: 14 }, [
          picture('row-light', { pin: everywhere }),
          numberLabel({ text: String(at + 1), size: 30, width: 24 }),
          text(handName(hand), 'strong', { size: 23, maxWidth: 170 }),
          space(),
          row({ gap: 4 }, [
            ...cardsFrom(counting).map(each => picture(faceOf(each), card)),
            ...(others ? cardsFrom(others) : []).map(each => picture(faceOf(each), { ...card, tint: dimmed })),
          ]),
        ]),
      ),
    ),
  })
