import { device } from '#engine/device'
import { settings } from './settings'

/** Base hosts of the alternate edition. */
export const getDomainVK = () => settings().alternateEditionHosts

/** The alternate edition has other requests and checks in several forms. */
export const isAlternateEdition = () => getDomainVK().includes(settings().host)

const blockedIndex = () => settings().blockedHosts.lastIndexOf(device.page.hostName ?? '')

/** True on a page whose host is no longer served. */
export const checkErrorDomain = () => blockedIndex() >= 0

/** The host that took over from the page's; empty while that one is served. */
export const getNewDomain = () => settings().newHosts[blockedIndex()] ?? ''
