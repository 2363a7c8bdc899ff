/*
 * Lists the game hubs and tells for each one its kind and the service it belongs to. Both facts
 * stand in one table whose keys are the values of `HubName`, and the two functions at the end only
 * read from it. Nothing here opens a connection or changes at run time. A new hub needs a name and
 * a row in the table; the compiler reports a missing row.
 */
import { SubdomainName } from './subdomains'

/**
 * The values often differ from their keys in more than the first letter: `MiniPokerHub` is
 * 'xpokerHub' and `SicboHub` is 'SBSedieHub'. They cannot be derived from the keys, so use the
 * constants and do not write the texts by hand.
 */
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
/**
 * The union of the values, so 'chatHub' belongs to it but 'ChatHub' does not. The table of hubs is
 * a record over this type, which is why it can leave out no hub.
 */
export type HubName = (typeof HubName)[keyof typeof HubName]

/**
 * Live tables, card rooms, slots, and all others. It decides which arguments are sent with a call. `Hub` has the
 * exceptions.
 */
type HubKind = 'table' | 'room' | 'slot' | 'other'

/** The kind of each hub, and the label of the service that has it. */
const hubs: Readonly<Record<HubName, readonly [kind: HubKind, label?: SubdomainName]>> = {
  [HubName.PortalHub]: ['other', SubdomainName.PORTAL],
  [HubName.ChatHub]: ['other', SubdomainName.CHAT],
  [HubName.LuckyDiceHub]: ['other', SubdomainName.TAI_XIU],
  [HubName.Md5LuckyDiceHub]: ['other', SubdomainName.TAI_XIU_MD5],
  [HubName.MiniPokerHub]: ['other', SubdomainName.MINI_POKER],
  [HubName.CaoThapHub]: ['other', SubdomainName.CAO_THAP],
  [HubName.Dader77Hub]: ['other', SubdomainName.DADER77],
  [HubName.BlockBusterHub]: ['other', SubdomainName.BLOCK_BUSTER],
  [HubName.LuckyWildHub]: ['other', SubdomainName.LUCKY_WILD],
  [HubName.EgyptHub]: ['slot', SubdomainName.ZEV_ORO],
  [HubName.ThreeKingdomHub]: ['slot', SubdomainName.RUVADIRU],
  [HubName.AquariumHub]: ['slot', SubdomainName.RE_VOD],
  [HubName.DragonBallHub]: ['slot', SubdomainName.RUVO_RAZO],
  [HubName.BumBumHub]: ['slot', SubdomainName.BUM_BUM],
  [HubName.CowboyHub]: ['slot', SubdomainName.RUZA_DOR],
  [HubName.ThuongHaiHub]: ['slot', SubdomainName.THUONGHAI],
  [HubName.RizAdarHub]: ['slot', SubdomainName.RIZADAR],
  [HubName.MonkeyHub]: ['other', SubdomainName.MONKEY],
  [HubName.DragonTigerHub]: ['table', SubdomainName.DRAGON_TIGER],
  [HubName.XocXocHub]: ['table', SubdomainName.XOC_XOC],
  [HubName.SicboHub]: ['table', SubdomainName.SIC_BO],
  [HubName.PhiXeHub]: ['table', SubdomainName.PHI_XE],
  [HubName.ThreeCardsHub]: ['room', SubdomainName.THREE_CARDS],
  [HubName.TexasPokerHub]: ['room', SubdomainName.TEXAS_POKER],
  [HubName.TLMNHub]: ['room', SubdomainName.TLMN],
  [HubName.MBHub]: ['room', SubdomainName.MAU_BINH],
  [HubName.BaccaratHub]: ['table', SubdomainName.BACCARAT],
  [HubName.BauCuaHub]: ['table', SubdomainName.BAUCUA],
  [HubName.VietlotHub]: ['other'],
  [HubName.LodeHub]: ['other', SubdomainName.LODE],
  [HubName.TreasureHub]: ['other', SubdomainName.TREASURE],
  [HubName.ShootFishHub]: ['other', SubdomainName.SHOOT_FISH],
}

/**
 * Each row must have a kind, so this is never undefined, unlike the label: for `VietlotHub` it
 * gives 'other', although that hub has no label.
 */
export const kindOf = (hubName: HubName) => hubs[hubName][0]

/** The label of the service that has this hub. Undefined when the hub has no service. */
export const labelOfHub = (hubName: HubName): SubdomainName | undefined => hubs[hubName][1]
