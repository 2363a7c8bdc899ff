/*
 * Builds the window for moving money between two wallets and returns the parts whose content
 * changes. It computes and sends nothing: filling the labels, reading the money box and reacting
 * to the buttons is left to the caller. Two helpers make the framed boxes, each returning its node
 * for the layout together with the label to be filled.
 */
import { moneyBox } from '#core/kit/moneyBox'
import { popupWindow } from '#core/kit/PopupWindow'
import { purse } from '#core/kit/purse'
import { column, row, space } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

const width = 900

/** The wallet that pays, or the one that receives. */
function side(what: string) {
  const name = label({ style: 'name', maxWidth: 300 })
  // Two boxes of 370, the turn button of 72 and two gaps of 43 take 898 of the 900 units in the
  // row, so a wider box needs a smaller gap.
  const node = column({ width: 370, height: 84, justify: 'center' }, [
    picture('well', { pin: everywhere }),
    text(what, 'caption'),
    name,
  ])
  return { node, name }
}

function figure(what: string) {
  const amount = numberLabel({ size: 30, maxWidth: 260 })
  // The 28 are the two gaps of 14 between the three boxes, so each box gets (900 - 28) / 3, about
  // 290.7.
  const node = column({ width: (width - 28) / 3, height: 84, justify: 'center' }, [
    picture('row-light', { pin: everywhere }),
    text(what, 'caption'),
    amount,
  ])
  return { node, amount }
}

/** Moves money between the portal and the wallet of the other maker. */
export function transferLayout() {
  const coins = purse({ width, name: 'Số dư ví thể thao', icon: 'icon-wallet', small: true })
  const from = side('Từ ví')
  const to = side('Đến ví')
  const turn = iconButton({
    face: 'icon-button',
    icon: 'icon-counterclockwise-arrows-button',
    caption: 'Đổi chiều',
    width: 72,
  })
  const editBoxCoin = moneyBox({ placeholder: 'Số tiền cần chuyển', icon: 'coin', width })
  const [lbCoinNhan, lbCoinChuyen, lbCoinHoan] = [figure('Nhận'), figure('Chuyển'), figure('Hoàn lại')]
  const transfer = button({ kind: 'azure', text: 'CHUYỂN TIỀN', width: 300 })
  const play = button({ text: 'CHƠI NGAY', width: 300 })
  const window = popupWindow({
    title: 'THỂ THAO',
    size: 'fit',
    content: column({ width, gap: 16 }, [
      coins.node,
      row({ width, gap: 43 }, [from.node, turn, to.node]),
      editBoxCoin,
      row({ gap: 14 }, [lbCoinNhan.node, lbCoinChuyen.node, lbCoinHoan.node]),
      row({ width }, [transfer, space(), play]),
    ]),
  })
  // The captions of the two sides are fixed and not returned, so a change of direction can only be
  // shown by exchanging the texts of the two name labels.
  return {
    window,
    lbCoin: coins.amount,
    lbNamePortal: from.name,
    lbNameGame: to.name,
    turn,
    editBoxCoin,
    lbCoinNhan: lbCoinNhan.amount,
    lbCoinChuyen: lbCoinChuyen.amount,
    lbCoinHoan: lbCoinHoan.amount,
    transfer,
    play,
  }
}
