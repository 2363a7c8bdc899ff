import { GameId } from '../config/games'
import { RoomController } from '../controllers/RoomController'
import { SubdomainName } from './subdomains'

export const HubName = {
  PortalHub: 'PortalHub',
  ChatHub: 'chatHub',
  LuckyDiceHub: 'luckydiceHub',
  Md5LuckyDiceHub: 'md5LuckyDice1sHub',
  MiniPokerHub: 'xpokerHub',
  CaoThapHub: 'hiLoHub',
  Dader77Hub: 'kingstarHub',
  BlockBusterHub: 'blockbusterHub',
  LuckyWildHub: 'luckywildHub',
  EgyptHub: 'egyptHub',
  ThreeKingdomHub: 'taydukyHub',
  AquariumHub: 'vevuduveHub',
  DragonBallHub: 'songokuHub',
  BumBumHub: 'bumbumHub',
  CowboyHub: 'cowboysHub',
  ThuongHaiHub: 'demthuonghaiHub',
  RizAdarHub: 'rizadarHub',
  MonkeyHub: 'monkeyHub',
  DragonTigerHub: 'dragontigerHub',
  XocXocHub: 'sedieHub',
  SicboHub: 'SBSedieHub',
  PhiXeHub: 'supercarHub',
  ThreeCardsHub: 'bacayHub',
  TexasPokerHub: 'pokerHub',
  TLMNHub: 'tlmnHub',
  MBHub: 'maubinhHub',
  BaccaratHub: 'baccaratHub',
  BauCuaHub: 'baucuaHub',
  VietlotHub: 'vietlottHub',
  LodeHub: 'xosoHub',
  TreasureHub: 'TreasureHub',
  ShootFishHub: 'shootFishHub',
} as const
export type HubName = (typeof HubName)[keyof typeof HubName]

const labels: Partial<Record<HubName, SubdomainName>> = {
  [HubName.PortalHub]: SubdomainName.PORTAL,
  [HubName.ChatHub]: SubdomainName.CHAT,
  [HubName.LuckyDiceHub]: SubdomainName.TAI_XIU,
  [HubName.Md5LuckyDiceHub]: SubdomainName.TAI_XIU_MD5,
  [HubName.MiniPokerHub]: SubdomainName.MINI_POKER,
  [HubName.CaoThapHub]: SubdomainName.CAO_THAP,
  [HubName.Dader77Hub]: SubdomainName.DADER77,
  [HubName.BlockBusterHub]: SubdomainName.BLOCK_BUSTER,
  [HubName.LuckyWildHub]: SubdomainName.LUCKY_WILD,
  [HubName.EgyptHub]: SubdomainName.ZEV_ORO,
  [HubName.ThreeKingdomHub]: SubdomainName.RUVADIRU,
  [HubName.AquariumHub]: SubdomainName.RE_VOD,
  [HubName.DragonBallHub]: SubdomainName.RUVO_RAZO,
  [HubName.BumBumHub]: SubdomainName.BUM_BUM,
  [HubName.CowboyHub]: SubdomainName.RUZA_DOR,
  [HubName.ThuongHaiHub]: SubdomainName.THUONGHAI,
  [HubName.RizAdarHub]: SubdomainName.RIZADAR,
  [HubName.MonkeyHub]: SubdomainName.MONKEY,
  [HubName.DragonTigerHub]: SubdomainName.DRAGON_TIGER,
  [HubName.XocXocHub]: SubdomainName.XOC_XOC,
  [HubName.SicboHub]: SubdomainName.SIC_BO,
  [HubName.PhiXeHub]: SubdomainName.PHI_XE,
  [HubName.ThreeCardsHub]: SubdomainName.THREE_CARDS,
  [HubName.TexasPokerHub]: SubdomainName.TEXAS_POKER,
  [HubName.MBHub]: SubdomainName.MAU_BINH,
  [HubName.BaccaratHub]: SubdomainName.BACCARAT,
  [HubName.BauCuaHub]: SubdomainName.BAUCUA,
  [HubName.LodeHub]: SubdomainName.LODE,
  [HubName.TreasureHub]: SubdomainName.TREASURE,
  [HubName.ShootFishHub]: SubdomainName.SHOOT_FISH,
}

/** The label of the service that has this hub. Undefined when the hub has no service. */
export function getSubDomainByHub(hubName: HubName): SubdomainName | undefined {
  // Both Tiến Lên games use the same hub name, but each has its own service.
  if (hubName !== HubName.TLMNHub) return labels[hubName]
  return RoomController.getGameId() === GameId.TIEN_LEN_MN_SOLO ? SubdomainName.TLMN_SOLO : SubdomainName.TLMN
}
