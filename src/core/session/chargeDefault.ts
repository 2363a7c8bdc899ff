/*
 * Keeps the portal's choice of top-up tab in memory and translates it into a `ShopTab` when asked.
 */
import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { portalGet } from '#core/net/command'

const GetChargeDefaultCommand = portalGet<{ Default: string }>('api/System/ChargeDefault')

const tabs: Readonly<Record<string, ShopTab>> = { CARD: ShopTab.TOPUP, BANK: ShopTab.BANK, MOMO: ShopTab.MOMO }

let chargeDefault = ''

/** Asks the portal which tab the top-up button opens. */
export async function fetchChargeDefault() {
  const answer = await GetChargeDefaultCommand.execute()
  // After a failed request the earlier value stays.
  if (answer.ok) chargeDefault = answer.data.Default
}

export function defaultTopUpTab(): ShopTab {
  if (Config.isAlternateEdition()) return ShopTab.AGENCY
  // A name missing from `tabs` gives `TOPUP`, so an unknown answer still opens a tab.
  return tabs[chargeDefault] ?? ShopTab.TOPUP
}
