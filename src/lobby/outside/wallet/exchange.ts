import { Tool } from '#core/tool'

/** 82999.99999999999 is 83000. */
const rounding = 1e-6

/** An estimate for the player: whole, or as it is where it is less than one. */
function written(amount: number): string {
  if (amount > 1) return Tool.formatNumber(Math.floor(amount + rounding))
  return String(Number(amount.toFixed(6)))
}

/** What arrives in the game's wallet, at so many dong for each unit. */
export const dongFor = (zol: number | null, rate: number) => `${zol === null ? 0 : written(zol * rate)} VNĐ`

/** What comes back for dong out of the wallet. */
export const zolFor = (dong: number | null, rate: number) => `${dong === null ? 0 : written(dong / rate)} ZOL`
