import { accountPageSize } from '#core/windows/AccountTabs'

/** What the tabs above leave to a part of the security page. */
export const panelHeight = accountPageSize.height - 74
