/** Editions of the portal. Chat lines, jackpots and top lists name the edition of their player. */
export const ServiceId = {
  OLD: 0,
  BLOCK_BUSTER: 1,
  BLOCK_BUSTER_2: 2,
  BLOCK_BUSTER_3: 3,
  BLOCK_BUSTER_4: 101,
} as const
/**
 * The type has the same name as the object, so one import serves both for the values and for the
 * union 0, 1, 2, 3 or 101.
 */
export type ServiceId = (typeof ServiceId)[keyof typeof ServiceId]

export const ServiceName = {
  BLOCK_BUSTER: 'B1',
  BLOCK_BUSTER_2: 'B2',
  BLOCK_BUSTER_3: 'B3',
  BLOCK_BUSTER_4: 'B4',
} as const
export type ServiceName = (typeof ServiceName)[keyof typeof ServiceName]

export const PortalName = {
  BLOCK_BUSTER: 'Tarn',
  BLOCK_BUSTER_2: 'Tarn-1',
  BLOCK_BUSTER_3: 'Tarn-2',
  BLOCK_BUSTER_4: 'Tarn-3',
} as const
export type PortalName = (typeof PortalName)[keyof typeof PortalName]

/**
 * `currency` and `portal` are optional because the entry for `OLD` has neither, so code that reads
 * them must accept undefined.
 */
interface Service {
  name: ServiceName
  icon: number
  currency?: string
  portal?: PortalName
}

/**
 * Keyed by edition number. `OLD` shares the mark B1 and icon 0 with `BLOCK_BUSTER`, so players of
 * both look the same in lists.
 */
const services = new Map<number, Service>([
  [ServiceId.OLD, { name: ServiceName.BLOCK_BUSTER, icon: 0 }],
  [
    ServiceId.BLOCK_BUSTER,
    { name: ServiceName.BLOCK_BUSTER, icon: 0, currency: 'ZOL', portal: PortalName.BLOCK_BUSTER },
  ],
  [
    ServiceId.BLOCK_BUSTER_2,
    { name: ServiceName.BLOCK_BUSTER_2, icon: 1, currency: 'Game', portal: PortalName.BLOCK_BUSTER_2 },
  ],
  [
    ServiceId.BLOCK_BUSTER_3,
    { name: ServiceName.BLOCK_BUSTER_3, icon: 2, currency: 'Game', portal: PortalName.BLOCK_BUSTER_3 },
  ],
  [
    ServiceId.BLOCK_BUSTER_4,
    { name: ServiceName.BLOCK_BUSTER_4, icon: 3, currency: 'Game', portal: PortalName.BLOCK_BUSTER_4 },
  ],
])

/** The edition of this client, on every host. */
export const getServiceId = (): ServiceId => ServiceId.BLOCK_BUSTER

/**
 * Looked up at each call. With edition 1, `currency()` gives "ZOL" and `getPortalName()` gives
 * "Tarn".
 */
const own = () => services.get(getServiceId())

/** The name of the portal's money. */
export const currency = () => own()?.currency
export const getPortalName = () => own()?.portal

/**
 * Icon 0 is a valid result, so test for undefined and not for truth: 101 gives 3, but 4 gives
 * undefined.
 */
export const getIndexIcon = (serviceId: number) => services.get(serviceId)?.icon

/** The edition's mark before a player's name, in rich text. */
export function getServiceName(serviceId: number): string | undefined {
  const service = services.get(serviceId)
  // An unknown edition gives undefined instead of a mark. The space at the end separates the mark
  // from the name that follows.
  return service && `<color=#32CB09>[${service.name}]</color> `
}

/**
 * The same mark for plain text: 101 gives "[B4] ".
 */
export function getServiceNameNoFormat(serviceId: number): string | undefined {
  const service = services.get(serviceId)
  return service && `[${service.name}] `
}
