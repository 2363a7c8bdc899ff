import { loadSheet } from '#assets/sheets'
import { AccountController } from '#core/controllers/AccountController'
import { numberedFrame } from '#engine/frames'

const highest = 15

export const VIPIcons = {
  getIcon: (rank: number) => numberedFrame('vip', Math.min(Math.max(rank, 1), highest)),
}

/** Loads the pictures of the programme. After that all areas of the code can get the badge of a level. */
export async function loadVIPIcons() {
  await loadSheet('vip')
  AccountController.setVIPIcons(VIPIcons)
}
