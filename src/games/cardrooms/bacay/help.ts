/*
 * Builds the help window of the game, five topics of fixed Vietnamese text, each with an icon and
 * a title.
 */
import { helpWindow } from '#core/kit/play/helpWindow'

/**
 * The texts restate rules that the code keeps elsewhere, such as bets of one or two room bets
 * (`BCBetSide`, the range of the stake slider). A change there needs a change here.
 */
export const baCayHelp = () =>
  helpWindow(
    'LUẬT CHƠI',
    [
      {
        icon: 'icon-open-book',
        title: 'Mục tiêu',
        text: 'Mỗi người 3 lá từ át đến 9. Cộng điểm, chỉ tính hàng đơn vị; 10 là cao nhất.',
      },
      {
        icon: 'icon-bar-chart',
        title: 'Bằng điểm',
        text: 'So chất của lá lớn nhất: rô, cơ, chuồn, bích. Ba lá giống nhau là sáp, thắng mọi điểm.',
      },
      {
        icon: 'icon-crown',
        title: 'Chương',
        text: 'Mọi người cược với Chương, từ một đến hai lần mức cược của phòng. Ghế Chương có thể mua bán.',
      },
      {
        icon: 'icon-handshake',
        title: 'Biên',
        text: 'Cược riêng với người khác, một hoặc hai lần mức cược. Bên kia đồng ý thì mới tính.',
      },
      {
        icon: 'icon-rooster',
        title: 'Nuôi gà',
        text: 'Góp một mức cược. Ai cao điểm nhất trong những người nuôi thì ăn cả gà.',
      },
    ],
    {},
  )
