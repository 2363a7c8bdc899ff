import { device } from '#engine/device'
import { fillAddress, usualPlaces } from './places'

/** What a deployment decides. The page brings its own values in `<script type="application/json" id="settings">`. */
export interface Settings {
  /** Base host: every service has its own label in front of it. */
  host: string
  /** Address of a service. `{origin}` is the page's own, for a server that serves page and services on one port. */
  address: string
  apiLabel: string
  paymentLabel: string
  /** The fishing game's server, with its scheme and port. It may name `{origin}` and `{host}`, too. */
  HOST_SHOOT_FISH: string
  /** Frames of the fishing game are mixed with its digits; one of letters leaves them as they are. */
  xorKey: string

  PORTAL: string
  FB_LOGIN_URL: string

  /** Hosts of the page that are no longer served, and at the same places the hosts that replace them. */
  blockedHosts: readonly string[]
  newHosts: readonly string[]
  /** Where the players of a service go on that has closed. */
  newSite: string
  landingPage: string
  /** Base hosts of the alternate edition. */
  alternateEditionHosts: readonly string[]

  /** Outside pages; an empty one has no button to open it. */
  fanPageFB: string
  groupFB: string
  md5Service: string
  download: string
  taigame: string
  downloadOtpApp: string
  taiotpTarn: string
  teleHotro: string
  otpTelegram: string
  /** Where players tell what they think of the events. */
  feedback: string
  /** How to pay in. */
  topupHelp: string
  /** How to change the DNS of a phone and of a computer. */
  dnsHelpPhone: string
  dnsHelpComputer: string

  /** Describes the packages of outside games; left empty, the portal's own service for them does. */
  packageManifest: string
  /** Hosts, beside the page's own, whose packages may run in the client. */
  packageHosts: readonly string[]

  /** Schemes beside http(s) that an outside link may have, such as those of chat apps. */
  chatSchemes: readonly string[]
}

const defaults: Settings = {
  ...usualPlaces,
  paymentLabel: 'pm.',
  HOST_SHOOT_FISH: 'wss://fish.{host}:2053',
  xorKey: 'lettersonlykeys',
  PORTAL: 'test',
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
  otpTelegram: '',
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

/** Fills in what an address of the settings leaves open. */
function addressOf(template: string, label = '') {
  const { address: page } = device.page
  return fillAddress(template, { origin: page ? new URL(page).origin : '', label, host: settings().host })
}

/** Full http address of a path on the service with this label. */
export const serviceAddress = (label: string, path: string) =>
  `${addressOf(settings().address, label)}/${path.replace(/^\//, '')}`

const forSockets = (address: string) => address.replace(/^http/, 'ws')

/** The same for a websocket. */
export const socketAddress = (label: string, path: string) => forSockets(serviceAddress(label, path))

export const fishingAddress = () => forSockets(addressOf(settings().HOST_SHOOT_FISH))
