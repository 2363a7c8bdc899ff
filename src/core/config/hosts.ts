import { device } from '#engine/device'
import { settings } from './settings'

/** Hosts of the alternate edition. */
export const getDomainVK = () => settings().alternateEditionHosts

/** The alternate edition uses other requests and checks in several forms. */
export const isAlternateEdition = () => getDomainVK().includes(settings().host)

const blockedIndex = () => settings().blockedHosts.lastIndexOf(device.page.hostName ?? '')

/** True when the page's host is no longer in use. */
export const checkErrorDomain = () => blockedIndex() >= 0

/** The host that replaces the page's host. Empty while the page's host is in use. */
export const getNewDomain = () => settings().newHosts[blockedIndex()] ?? ''
