/*
 * Answers the request for the portal's settings with addresses on the sandbox's own origin.
 */
import { SubdomainName } from '#core/net/subdomains'
import { whole } from '../fields'
import { given } from '../replies'
import { service } from '../service'

/** Pictures in `pages/`. Each has the name of what it opens. */
const banners = ['vip', 'wheel', 'treasure']

/**
 * `links` is spread last, so an entry there replaces the default of the same name. The banner
 * `vip` becomes `/sandbox/banner-vip.webp#vip`.
 */
export default service(SubdomainName.API, ({ address, get, links }) => {
  get('api/v1/games/config', { service_id: whole }, () =>
    given({
      banner_link: banners.map(name => `${address.origin}/sandbox/banner-${name}.webp#${name}`),
      telegram_otp_bot: `${address.origin}/sandbox/otp`,
      telegram_cskh: `${address.origin}/sandbox/`,
      telegram_group: `${address.origin}/sandbox/`,
      fb_fanpage: `${address.origin}/sandbox/`,
      ...links,
    }),
  )
})
