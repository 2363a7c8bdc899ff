import { popupWindow } from '#core/kit/PopupWindow'
import { stack } from '#engine/layout'
import { VIP2View } from './VIP2View'
import { loadVIPIcons } from './VIPIcons'

export const load = loadVIPIcons

/** The programme in a separate window. No button of the portal opens it. */
export const create = () =>
  popupWindow({ title: 'VIP', size: [1000, 672], z: 100, content: stack({ y: -15 }, [new VIP2View()]) })
