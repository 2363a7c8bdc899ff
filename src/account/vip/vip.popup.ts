import { popupWindow } from '#core/kit/PopupWindow'
import { Windows } from '#core/windows/Windows'
import { stack } from '#engine/layout'
import { VIP2View } from './VIP2View'
import { loadVIPIcons } from './VIPIcons'

export const load = loadVIPIcons

/** The programme in a window of its own, over whatever is open. */
export function create() {
  const window = popupWindow({
    title: 'VIP',
    size: [1000, 672],
    z: 100,
    content: stack({ y: -15 }, [new VIP2View()]),
  })
  window.onClosed = () => Windows.close('vip')
  return window
}
