export { getCardTypeByCode } from './cards'
export { getDeviceType, isDeveloper, version, versionCode } from './client'
export { getTID, getZINDEX } from './counters'
export { getGameName } from './games'
export { checkErrorDomain, getDomainVK, getNewDomain, isAlternateEdition } from './hosts'
export { getSubDomainByHub } from './hubLabels'
export * from './links'
export { getIndexByNation, getNationByNationCode } from './nations'
export { getMultiplierByRoomId, getMultiplierByTotalBet, getRoomValue } from './rooms'
export {
  currency,
  getIndexIcon,
  getPortalName,
  getServiceId,
  getServiceName,
  getServiceNameNoFormat,
} from './services'
export * from './texts'
