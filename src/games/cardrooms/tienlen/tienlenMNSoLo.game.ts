/*
 * Opens the lobby view under the id of the solo game.
 */
import { GameId } from '#core/config/games'
import { TLMN_LobbyView } from './TLMN_LobbyView'

export { loadRoom as load } from '../kit/room/loadRoom'

export const create = () => new TLMN_LobbyView(GameId.TIEN_LEN_MN_SOLO)
