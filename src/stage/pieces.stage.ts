/*
 * Lays out samples of the common widgets on one panel, in three columns: the kinds of button, the
 * input and display widgets, and buttons that open popups. The samples need no data from the
 * portal. The popup buttons go through `PopupController`, so a popup view must have been set
 * before they are pressed.
 */
import { PopupController } from '#core/popups/PopupController'
import { column, grid, row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { type ButtonKind, button } from '#engine/widgets/button'
import { editBox } from '#engine/widgets/editBox'
import { closeButton, iconButton } from '#engine/widgets/iconButton'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { toggle } from '#engine/widgets/toggle'

/**
 * Each pair gives one button of the first column, from top to bottom in this order.
 */
const kinds: [ButtonKind, string][] = [
  ['gold', 'Chính'],
  ['azure', 'Phụ'],
  ['jade', 'Đồng ý'],
  ['red', 'Từ chối'],
  ['night', 'Trung tính'],
]

function pieces() {
  const off = button({ text: 'Khoá', width: 196 })
  // Disabled after it is made, and added below the others to show how a button looks when it can't
  // be pressed.
  off.interactable = false
  const buttons = column({ gap: 14 }, [...kinds.map(([kind, text]) => button({ kind, text, width: 196 })), off])
  const fields = column({ gap: 14 }, [
    editBox({ placeholder: 'Nhập mã quà tặng', icon: 'icon-magnifying-glass-tilted-left' }),
    editBox({ placeholder: 'Mật khẩu', icon: 'icon-locked', password: true, text: 'demo12' }),
    row({ gap: 20 }, [toggle({ caption: 'Bật', checked: true }), toggle({ caption: 'Tắt' })]),
    row({ gap: 20 }, [closeButton(), iconButton({ face: 'icon-button', icon: 'icon-gear', caption: 'Cài đặt' })]),
    progressBar({ progress: 0.64 }),
    numberLabel({ text: '128.450.000', size: 38 }),
  ])
  const calls = grid({ columns: 1, gap: 14 }, [
    button({ text: 'Thông báo', width: 260, press: () => PopupController.showMessage('Nhận quà thành công!') }),
    button({ text: 'Lỗi', width: 260, press: () => PopupController.showMessageError('Số dư không đủ') }),
    button({
      text: 'Câu hỏi',
      width: 260,
      press: () => {
        // Both answers of the question use this same function, so either one just closes the
        // popup.
        const close = () => PopupController.closePopup()
        PopupController.showPopup('Bạn có chắc chắn muốn đăng xuất?', 'Hủy', 'Đồng ý', close, close)
      },
    }),
    button({
      text: 'Mã OTP',
      width: 260,
      // The callback is empty, so a code entered here leads to no loan.
      press: () => PopupController.showPopupOTP('Nhập mã để vay', 'Vay', () => {}),
    }),
    button({ text: 'Chờ', width: 260, press: () => PopupController.showBusy() }),
  ])
  return stack({ width: 1358, height: 746 }, [
    picture('panel', { pin: everywhere }),
    row({ gap: 60 }, [buttons, fields, calls]),
  ])
}

/**
 * The key is the scene's name in the address: `?scene=pieces`.
 */
export const scenes = { pieces }
