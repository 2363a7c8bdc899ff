import { Tool } from '#core/tool'

/** Because of rounding errors, 82999.99999999999 must count as 83000. */
const rounding = 1e-6

/** The text for an estimated amount. It is a whole number, unless it is less than one. */
function written(amount: number): string {
  if (amount > 1) return Tool.formatNumber(Math.floor(amount + rounding))
  return String(Number(amount.toFixed(6)))
}

/** How much arrives in the game's wallet. `rate` is the number of dong for one unit. */
export const dongFor = (zol: number | null, rate: number) => `${zol === null ? 0 : written(zol * rate)} VNĐ`

/** How much the player gets back for dong from the wallet. */
export const zolFor = (dong: number | null, rate: number) => `${dong === null ? 0 : written(dong / rate)} ZOL`
