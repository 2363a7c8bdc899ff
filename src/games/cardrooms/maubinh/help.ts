/*
 * Builds the window with the rules of the game.
 */
import { helpWindow } from '#core/kit/play/helpWindow'

/**
 * The texts repeat rules that the codes also hold: the ranking runs from THUNG_PHA_SANH (8) down
 * to MAU_THAU (0), and the hands that win at once from RONG_CUON (16) down to BA_SANH (10). Keep
 * both in step when a rule changes.
 */
export const mauBinhHelp = () =>
  helpWindow(
    'LUẬT CHƠI',
    [
      {
        icon: 'icon-open-book',
        title: 'Mục tiêu',
        text: 'Xếp 13 lá thành ba chi: chi 1 và chi 2 có 5 lá, chi 3 có 3 lá. Chi trước phải lớn hơn chi sau.',
      },
      {
        icon: 'icon-bar-chart',
        title: 'Thứ tự bài',
        text: 'Thùng phá sảnh, tứ quý, cù lũ, thùng, sảnh, sám, thú, đôi, mậu thầu. Át lớn nhất, 2 nhỏ nhất.',
      },
      {
        icon: 'icon-scroll',
        title: 'So chi',
        text: 'Từng chi được so với mọi người. Thắng cả ba chi của một người thì được tính gấp đôi.',
      },
      {
        icon: 'icon-crown',
        title: 'Mậu binh',
        text: 'Rồng cuốn, sảnh rồng, đồng hoa, năm đôi một sám, lục phé bôn, ba thùng, ba sảnh thắng ngay.',
      },
      {
        icon: 'icon-money-with-wings',
        title: 'Binh lủng',
        text: 'Xếp sai thứ tự ba chi thì thua mọi người trong bàn.',
      },
    ],
    {},
  )
