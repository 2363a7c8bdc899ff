import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { signedIn } from '#core/session/signedIn'
import { Tool } from '#core/tool'
import { loadFailedText } from '#core/windows/fetchModule'
import { Windows } from '#core/windows/Windows'
import { device } from '#engine/device'
import { JoinGameCommand, LaunchGameCommand, type LiveEntry } from './commands'
import { showPopupGameLive } from './GameLiveView'
import { openOutside } from './openOutside'
import { type LaunchRecord, PTGameLoader } from './package/PTGameLoader'
import { hasWalletWindow } from './wallets'

/** These games do not work inside another page. */
const browserGames: readonly string[] = [
  'dream_gaming_lc',
  'captains_bounty',
  'treasures_of_aztec',
  'ways_of_the_qilin',
  'one_shot_fishing_fs',
]

const recordOf = ({ apiEndpoint, gameID, tokenServer, urlgame, IP, userid, username }: LiveEntry): LaunchRecord => ({
  apiEndpoint,
  gameID,
  landing_page_url: '',
  tokenServer,
  urlgame,
  IP,
  type: 1,
  userid,
  username,
  token: tokenServer,
})

/** Opens a package of another maker. It takes the place of the lobby. */
const enterPackage = (record: LaunchRecord) =>
  new Promise<boolean>(entered => {
    PTGameLoader.LoadGame(
      record,
      Config.packageManifest(),
      () => {},
      scene => entered(!!scene),
    )
  })

/** Opens a live casino game, which is in a package of another maker. */
export const actGameLive = signedIn(async (gameId: string) => {
  Tool.setItem('gameLiveID', gameId)
  const refusal = await PopupController.busyWhile(joinGameLive(Number.parseInt(gameId, 10)))
  if (refusal !== null) PopupController.showMessageError(refusal)
})

/** Returns the message for a player who may not enter. Null when he may. */
async function joinGameLive(gameId: number): Promise<string | null> {
  const isSamePlayer = LoginController.samePlayerCheck()
  const answer = await JoinGameCommand.execute({ game_id: gameId })
  if (!isSamePlayer()) return null
  if (!answer.ok) return answer.message
  return (await enterPackage(recordOf(answer.data))) ? null : loadFailedText
}

/** Opens a game of another maker by its code: its wallet first, or a browser window, or a page inside the client. */
export const createJoinGameAPIView = signedIn(async (code: string) => {
  if (hasWalletWindow(code)) {
    Tool.setItem('@gameIDAPI', code)
    Windows.show('outside-wallet')
    return
  }
  const isSamePlayer = LoginController.samePlayerCheck()
  const order = LaunchGameCommand.execute({ game_id: code, plat_form: device.isNative ? 1 : 0 })
  const answer = await PopupController.busyWhile(order)
  if (!isSamePlayer()) return
  if (!answer.ok) PopupController.showMessageError(answer.message)
  else if (browserGames.includes(code)) openOutside(answer.data)
  else showPopupGameLive(answer.data)
})
