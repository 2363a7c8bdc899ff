import { isWay, ways } from '../ways'

export interface Banner {
  picture: string
  open: (() => void) | null
}

/** "https://host/vip.webp#vip=1" is a picture that opens the VIP event on its first tab. */
export function readBanner(address: string): Banner {
  const [, picture = '', name = '', value = ''] = /^([^#]*)#?([^=]*)=?(.*)$/.exec(address) ?? []
  return { picture, open: isWay(name) ? () => ways[name](value) : null }
}
