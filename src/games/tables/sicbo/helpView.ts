/*
 * Builds the help popup from two fixed lists of rules, one for each tab. `rowsOf` turns a list
 * into rows when the popup is opened.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { ruleSize } from '#core/kit/play/helpWindow'
import { type Rule, ruleRow } from '#core/kit/ruleRows'
import { stack } from '#engine/layout'
import { tabbedPages } from '#games/kit/charts/tabbedPages'

/**
 * These numbers are plain text and must be kept equal to `oddsOf`. A sum of 12, for example, is
 * looked up there as 21 - 12 = 9 and pays 6, as the last line says.
 */
const payouts: readonly Rule[] = [
  { icon: 'die-5', title: 'Tài 11-17, Xỉu 4-10, Chẵn, Lẻ', text: '1 ăn 1. Ra bộ ba thì bốn cửa này thua.' },
  {
    icon: 'die-6',
    title: 'Mặt, đôi, bộ ba',
    text: 'Mặt: 1 ăn số lần ra. Đôi: 1 ăn 10. Bộ ba: 1 ăn 180. Bão: 1 ăn 30.',
  },
  { icon: 'die-3', title: 'Cặp hai mặt khác nhau', text: '1 ăn 5 khi cả hai mặt cùng ra.' },
  {
    icon: 'die-4',
    title: 'Tổng ba xúc xắc',
    text: '4, 17: 1 ăn 50 · 5, 16: 18 · 6, 15: 14 · 7, 14: 12 · 8, 13: 8 · 9 đến 12: 6.',
  },
]

/**
 * The 52 gates are 5 general bets, 15 mixed pairs, 14 sums and 3 times 6 bets on one face.
 */
const rules: readonly Rule[] = [
  { icon: 'coin', title: 'Đặt cược', text: 'Đặt vào một hay nhiều trong 52 cửa trước khi hết giờ.' },
  { icon: 'nan-on', title: 'Nặn', text: 'Bật nặn để tự tay kéo bát ra khỏi đĩa khi mở bát.' },
  {
    icon: 'icon-shield',
    title: 'MD5',
    text: 'Mã của kết quả hiện trước khi đặt cược. Sau đó chuỗi đã tạo ra mã hiện ra để bạn kiểm tra.',
  },
]

const rowsOf = (page: readonly Rule[]) => page.map(rule => ruleRow(rule, ruleSize.width))

/** The rules on two pages: the payouts, and how to play. */
export const sicboHelp = () =>
  popupWindow({
    title: 'HƯỚNG DẪN',
    size: [1220, 530],
    content: stack(
      { width: 1220, height: 530 },
      tabbedPages([
        { title: 'Trả thưởng', parts: rowsOf(payouts) },
        { title: 'Luật chơi', parts: rowsOf(rules) },
      ]),
    ),
  })
