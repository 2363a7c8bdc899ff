import { device } from '#engine/device'
import { serviceAddress, settings } from './settings'

/** Web pages outside the client. An empty link means that there is no such page. */
export const fanPageFB = () => settings().fanPageFB
export const groupFB = () => settings().groupFB
/** The page where players check the hashes of dice rounds. */
export const md5Service = () => settings().md5Service
/** The page with the portal's app. */
export const download = () => settings().download
export const taigame = () => settings().taigame
/** The page with the app for one-time codes. It is shown as text. */
export const getDownloadUrl = () => settings().downloadOtpApp
/** Opened when the player has not started the bot for one-time codes yet. */
export const taiotpTarn = () => settings().taiotpTarn
export const feedback = () => settings().feedback
export const topupHelp = () => settings().topupHelp
export const teleHotro = () => settings().teleHotro
export const getTeleUrl = () => settings().teleHotro

export const landingPage = () => settings().landingPage
export const newSite = () => settings().newSite
export const dnsHelpPhone = () => settings().dnsHelpPhone
export const dnsHelpComputer = () => settings().dnsHelpComputer
/** False when there is no help page: then no button is shown. */
export const hasDnsHelp = () => dnsHelpPhone() !== '' || dnsHelpComputer() !== ''

export const packageManifest = () => settings().packageManifest || serviceAddress('package.', 'manifest.json')
export const packageHosts = () => settings().packageHosts

/**
 * Opens a link outside the client: a web page, or a chat app that the settings allow. Returns false when it did not
 * open.
 */
export const openLink = (address: string) => device.openUrl(address, settings().chatSchemes)
