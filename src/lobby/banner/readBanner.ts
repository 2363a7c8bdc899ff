import { destinations, isDestination } from '../destinations'

export interface Banner {
  picture: string
  open: (() => void) | null
}

/** For example, "https://host/vip.webp#vip=1" is a picture that opens the VIP event. */
export function readBanner(address: string): Banner {
  const [, picture = '', name = '', value = ''] = /^([^#]*)#?([^=]*)=?(.*)$/.exec(address) ?? []
  return { picture, open: isDestination(name) ? () => destinations[name](value) : null }
}
