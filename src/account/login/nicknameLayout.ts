import { getNationByNationCode, NationCode } from '#core/config/nations'
import { mainButton } from '#core/kit/formGrid'
import { largeIcon } from '#core/kit/largeIcon'
import { column, row } from '#engine/layout'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { label, text } from '#engine/widgets/label'
import { formWidth, sideArt, sideButton } from './layout'

const nations = Object.values(NationCode).map(code => ({ value: code as string, text: getNationByNationCode(code) }))

export function nicknameLayout() {
  const back = sideButton('Quay lại')
  const nickname = editBox({ placeholder: 'Tên hiển thị', icon: 'icon-identification-card', width: formWidth })
  const nation = dropdown({
    caption: 'Quốc gia',
    options: [{ value: '', text: 'Chọn quốc gia' }, ...nations],
    field: true,
    width: formWidth,
  })
  const confirm = mainButton({ text: 'VÀO CHƠI', width: formWidth })
  const form = column({ gap: 20 }, [
    largeIcon('icon-crown', { width: 96, height: 96 }),
    text('Chào mừng bạn!', 'heading'),
    label({ text: 'Chọn tên mà những người chơi khác sẽ thấy ở bàn chơi và trong khung chat.', wrap: formWidth }),
    nickname,
    nation,
    confirm,
  ])
  return { node: row({ gap: 32 }, [sideArt('Để lúc khác?', back), form]), nickname, nation, confirm, back }
}
