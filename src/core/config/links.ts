import { device } from '#engine/device'
import { serviceAddress, settings } from './settings'

/** Outside pages of the deployment. An empty link has no page behind it. */
export const fanPageFB = () => settings().fanPageFB
export const groupFB = () => settings().groupFB
/** Where players check the hashes of dice rounds. */
export const md5Service = () => settings().md5Service
/** Page with the portal's app. */
export const download = () => settings().download
export const taigame = () => settings().taigame
/** Page with the one-time-password app, shown as text. */
export const getDownloadUrl = () => settings().downloadOtpApp
/** Opened for a player who has not started the one-time-password bot yet. */
export const taiotpTarn = () => settings().taiotpTarn
export const getOtpTelegram = () => settings().otpTelegram
export const feedback = () => settings().feedback
export const topupHelp = () => settings().topupHelp
export const teleHotro = () => settings().teleHotro
export const getTeleUrl = () => settings().teleHotro

export const landingPage = () => settings().landingPage
export const newSite = () => settings().newSite
export const dnsHelpPhone = () => settings().dnsHelpPhone
export const dnsHelpComputer = () => settings().dnsHelpComputer
/** Without a page there is nothing to be helped by. */
export const hasDnsHelp = () => dnsHelpPhone() !== '' || dnsHelpComputer() !== ''

export const packageManifest = () => settings().packageManifest || serviceAddress('package.', 'manifest.json')
export const packageHosts = () => settings().packageHosts

/** Opens an outside link: a web page, or a link of the chat apps that the settings name. False when it did not open. */
export const openLink = (address: string) => device.openUrl(address, settings().chatSchemes)
