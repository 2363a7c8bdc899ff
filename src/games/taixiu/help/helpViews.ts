/*
 * Puts together the help windows of the two dice tables from shared lists of rules. The texts are
 * fixed, and only the button for checking hashes depends on the settings. The MD5 help leads on to
 * a second window with the rules about hashes, which the controller of that table opens.
 */
import { md5Service, openLink } from '#core/config/links'
import { helpWindow } from '#core/kit/play/helpWindow'
import type { Rule } from '#core/kit/ruleRows'
import { button } from '#engine/widgets/button'
import { TaiXiuMd5MainController } from '../TaiXiuController'
import { sumsExample } from './sumsExample'

/**
 * Used in both help windows, so a change here reaches both tables.
 */
const playing: readonly Rule[] = [
  {
    icon: 'taixiu-chip-100K',
    title: 'Đặt cược',
    text: 'Chọn Tài hoặc Xỉu, đặt từ 1.000 trở lên trước khi hết giờ. Mỗi phiên một cửa.',
  },
  {
    icon: 'taixiu-bowl-sign',
    title: 'Nặn',
    text: 'Bật nặn để tự tay mở bát: kéo bát ra khỏi đĩa để xem kết quả.',
  },
]

/**
 * By this text, a winning stake of 100.000 earns 98.000.
 */
const prizes: Rule = {
  icon: 'icon-crown',
  title: 'Trả thưởng, nổ hũ',
  text: 'Thắng 1 ăn 0,98. Ba viên giống nhau thì hũ nổ, người thắng chia hũ theo tiền cược.',
}

/**
 * The two sessions for each ball named here must agree with perBall in the streak module, which
 * does the counting.
 */
const streak: Rule = {
  icon: 'taixiu-dragon',
  title: 'Dây thắng, dây thua',
  text: 'Thắng hoặc thua liên tiếp để nối dây. Cứ hai phiên thêm một viên ngọc.',
}

/**
 * Stands only in the first help window; the MD5 help leaves it out.
 */
const balancing: Rule = {
  icon: 'coin',
  title: 'Cân cửa',
  text: 'Khi hết giờ, hai cửa được cân bằng và phần tiền chênh lệch được trả lại.',
}

/**
 * The three steps follow the course of a session: the hash during betting, the string behind it
 * after the reveal, then the comparison.
 */
const hashing: readonly Rule[] = [
  {
    icon: 'icon-locked',
    title: 'Trước khi mở bát',
    text: 'Kết quả có sẵn từ đầu phiên. Mã MD5 của nó hiện trên bàn trong lúc đặt cược.',
  },
  {
    icon: 'icon-eye',
    title: 'Sau khi mở bát',
    text: 'Chuỗi kết quả đã tạo ra mã MD5 hiện ra. Bạn có thể sao chép cả hai.',
  },
  {
    icon: 'icon-shield',
    title: 'Kiểm tra',
    text: 'Tạo mã MD5 từ chuỗi kết quả: mã trùng nhau nghĩa là kết quả không bị thay đổi.',
  },
]

/**
 * The order of this list is the order in which the rules are passed to the window. The example is
 * built anew for each call.
 */
export const taiXiuHelpView = () =>
  helpWindow('HƯỚNG DẪN', [...playing, balancing, prizes, streak], { head: sumsExample() })

/** Opens a web page that calculates hashes. Null when the settings have no address for it. */
const checkButton = () =>
  md5Service() !== '' && button({ text: 'KIỂM TRA MD5', width: 300, press: () => openLink(md5Service()) })

/**
 * Closes the help before the rules open, so the two windows do not lie on top of each other.
 */
function showRule() {
  TaiXiuMd5MainController.destroyHelpView()
  TaiXiuMd5MainController.show('rule')
}

export const taiXiuMd5HelpView = () =>
  helpWindow('HƯỚNG DẪN', [...playing, prizes, streak], {
    head: sumsExample(),
    foot: [button({ text: 'LUẬT MD5', kind: 'azure', width: 300, press: showRule }), checkButton()],
  })

/**
 * Offers the same check button as the help, so a player can go on from the third step directly.
 */
export const taiXiuMd5RuleView = () => helpWindow('LUẬT MD5', hashing, { foot: [checkButton()] })
