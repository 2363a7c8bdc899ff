import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { row, stack } from '#engine/layout'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { inTwoLines } from '../inTwoLines'
import type { SessionProof } from './commands'

const width = 570
/** This many letters fit beside the name. A hash has exactly 32. */
const oneLine = 32

/** A text with a button that copies it, so that the player can check it on another page. */
function copyField(name: string, copied: string) {
  const lbText = richText({ width: 406, lines: 2, size: 20 })
  let code = ''
  const copy = async () => {
    if (code && (await Tool.copyToClipboard(code))) PopupController.showMessage(copied)
  }
  const node = stack({ width, height: 62 }, [
    picture('pill-62', { width, height: 62 }),
    row({ gap: 7 }, [
      text(name, 'caption', { width: 78, align: 'left' }),
      lbText,
      iconButton({
        icon: 'taixiu-copy',
        width: 40,
        iconSize: 34,
        caption: `Sao chép ${name}`,
        press: () => void copy(),
      }),
    ]),
  ])
  return {
    node,
    show(text = '') {
      code = text
      lbText.text = text.length > oneLine ? inTwoLines(text) : text
    },
  }
}

/** Shows the hash that was published before the dice fell, and the text from which it was calculated. */
export function proofView() {
  const hash = copyField('Mã MD5', 'Copy chuỗi MD5 thành công')
  const result = copyField('Kết quả', 'Copy chuỗi kết quả thành công')
  return {
    node: row({ gap: 16 }, [hash.node, result.node]),
    show(proof?: SessionProof) {
      hash.show(proof?.Md5Encrypt)
      result.show(proof?.Md5Decrypt)
    },
  }
}
