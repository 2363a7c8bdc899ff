import { RoomController } from '../controllers/RoomController'
import { HubName, labelOfHub } from '../net/hubs'
import { SubdomainName } from '../net/subdomains'
import { GameId } from './games'

/**
 * The label of the service that has this hub, for games of other makers. Both Tiến Lên games use the same hub name, but
 * each has its own service: the one of the game that fills the screen counts. Our own games pass their label on.
 */
export function getSubDomainByHub(hubName: HubName): SubdomainName | undefined {
  const isSolo = hubName === HubName.TLMNHub && RoomController.getGameId() === GameId.TIEN_LEN_MN_SOLO
  return isSolo ? SubdomainName.TLMN_SOLO : labelOfHub(hubName)
}
