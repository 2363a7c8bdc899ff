import { accountPageSize } from '#core/windows/AccountTabs'

/** The height below the tabs of the security page. */
export const panelHeight = accountPageSize.height - 74
