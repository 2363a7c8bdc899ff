import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { TreasureController } from '#core/controllers/TreasureController'
import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { VQMMGetInfoCommand } from '#core/session/VQMMGetInfoCommand'

const TreasureGetCarrotNameKnownCommand = portalRead<{ IsInDay: boolean }>('api/Treasure/GetCarrotNameKnown', {
  label: SubdomainName.TREASURE,
})

/* These functions are for buttons that the present lobby does not have. */

/** Opens the daily carrots, if the player has not taken today's. */
export async function checkHaveDailyBonus() {
  const answer = await TreasureGetCarrotNameKnownCommand.execute()
  if (!answer.ok) return
  TreasureController.setIsDailyBonus(answer.data.IsInDay)
  if (!answer.data.IsInDay) LobbyController.createCarrotDailyBonusView()
}

/** Opens the lucky wheel, if the player has spins left. */
export async function checkVQMMInfo() {
  const answer = await VQMMGetInfoCommand.execute()
  if (answer.ok && answer.data.IsOpen && answer.data.Quantity > 0) LobbyController.createVQMMView()
}

/** For a game that is announced but not open yet. */
export function joinGameCommingSoon() {
  if (LoginController.checkLogin()) PopupController.showMessageError('Đang Bảo Trì!')
}

export const openLandingPage = () => Config.openLink(Config.landingPage())
