import { device } from '#engine/device'
import { SubdomainName } from '../net/subdomains'
import { fillAddress, usualPlaces } from './places'

/**
 * Values that differ between deployments. The page contains them in `<script type="application/json" id="settings">`.
 */
export interface Settings {
  /** The base host. Each service has its own label before it. */
  host: string
  /** Address of a service. `{origin}` is the page's own origin, for a server with page and services on one port. */
  address: string
  apiLabel: string
  paymentLabel: string
  /** Server of the fishing game, with scheme and port. `{origin}` and `{host}` can be used here, too. */
  HOST_SHOOT_FISH: string
  /** The messages of the fishing game are mixed with these digits. If the key has letters, they are sent unchanged. */
  xorKey: string

  FB_LOGIN_URL: string

  /** Hosts that are no longer in use. `newHosts` has the host that replaces each of them, in the same order. */
  blockedHosts: readonly string[]
  newHosts: readonly string[]
  /** The new site for players of a service that has closed. */
  newSite: string
  landingPage: string
  /** Hosts of the alternate edition. */
  alternateEditionHosts: readonly string[]

  /** Web pages outside the client. If one is empty, its button is hidden. */
  fanPageFB: string
  groupFB: string
  md5Service: string
  download: string
  taigame: string
  downloadOtpApp: string
  taiotpTarn: string
  teleHotro: string
  /** A page for opinions about the events. */
  feedback: string
  /** A page that explains how to pay in. */
  topupHelp: string
  /** Pages that explain how to change the DNS of a phone and of a computer. */
  dnsHelpPhone: string
  dnsHelpComputer: string

  /** Address of the list of packages for outside games. If it is empty, the portal's own service is asked. */
  packageManifest: string
  /** Other hosts whose packages may run in the client. The page's own host always may. */
  packageHosts: readonly string[]

  /** Other schemes than http and https that links may use, such as those of chat apps. */
  chatSchemes: readonly string[]
}

const defaults: Settings = {
  ...usualPlaces,
  paymentLabel: SubdomainName.PAYMENT,
  HOST_SHOOT_FISH: 'wss://fish.{host}:2053',
  xorKey: 'lettersonlykeys',
  FB_LOGIN_URL: '',
  blockedHosts: [],
  newHosts: [],
  newSite: '',
  landingPage: '',
  alternateEditionHosts: ['alternate.example'],
  fanPageFB: '',
  groupFB: '',
  md5Service: '',
  download: '',
  taigame: '',
  downloadOtpApp: '',
  taiotpTarn: '',
  teleHotro: '',
  feedback: '',
  topupHelp: '',
  dnsHelpPhone: '',
  dnsHelpComputer: '',
  packageManifest: '',
  packageHosts: [],
  chatSchemes: [],
}

let current: Settings | null = null

export function settings(): Settings {
  current ??= { ...defaults, ...ofThePage() }
  return current
}

export function configure(changes: Partial<Settings>) {
  current = { ...settings(), ...changes }
}

function ofThePage(): Partial<Settings> {
  const text = globalThis.document?.getElementById('settings')?.textContent
  return text ? JSON.parse(text) : {}
}

/** Fills in the placeholders of an address from the settings. */
function addressOf(template: string, label = '') {
  const { address: page } = device.page
  return fillAddress(template, { origin: page ? new URL(page).origin : '', label, host: settings().host })
}

/** The full http address of a path on the service with this label. */
export const serviceAddress = (label: string, path: string) =>
  `${addressOf(settings().address, label)}/${path.replace(/^\//, '')}`

const forSockets = (address: string) => address.replace(/^http/, 'ws')

/** The same for a websocket. */
export const socketAddress = (label: string, path: string) => forSockets(serviceAddress(label, path))

export const fishingAddress = () => forSockets(addressOf(settings().HOST_SHOOT_FISH))
