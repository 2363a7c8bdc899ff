import { serviceAddress } from '#core/config/settings'
import { HubError } from '#core/net/hubErrors'
import type { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { request } from '#engine/device/http'

export type Query = Record<string, string | number | boolean | null | undefined>

/** None for a text that is no JSON. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

export function withQuery(path: string, query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([key, value]) =>
    value === null || value === undefined ? [] : `${encodeURIComponent(key)}=${encodeURIComponent(value)}`,
  )
  return pairs.length === 0 ? path : `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}`
}

const json = { 'Content-Type': 'application/json; charset=UTF-8' }
const notAuthenticated = -1001

/**
 * All requests over HTTP, and what they share: the access token, the device, the last captcha and the position.
 * Every request ends: with the parsed reply, or with undefined when none came. No address is ever logged, since portal
 * addresses carry the token.
 */
class Connector {
  private token: string | null = null
  private deviceId = ''
  private captchaId = ''
  private latitude = 0
  private longitude = 0
  /** Told of every new token, so that the fishing game's own requests carry it. */
  readonly onToken = new Set<(token: string | null) => void>()

  /** Portal GET on a service. */
  sendRequest(label: SubdomainName, path: string, query?: Query): Promise<unknown> {
    return this.send('GET', this.portalAddress(label, withQuery(path, query)), json)
  }

  /** Portal POST on a service. A session that has ended is told to the player at once. */
  async sendRequestPOST(label: SubdomainName, path: string, body: object): Promise<unknown> {
    const reply = await this.send('POST', this.portalAddress(label, path), json, JSON.stringify(body))
    if ((reply as { ResponseCode?: unknown } | undefined)?.ResponseCode === notAuthenticated)
      PopupController.showPopupRequireLogin(HubError.ERROR_1001_NOT_AUTHENTICATE)
    return reply
  }

  /** REST call. What orders, claims or carries a secret goes by POST, so that nothing of it stands in an address. */
  sendGetNew(address: string, params: Query | null = null, method: 'GET' | 'POST' = 'GET'): Promise<unknown> {
    const headers = this.token ? { ...json, Authorization: `Bearer ${this.token}` } : json
    return method === 'GET'
      ? this.send('GET', withQuery(address, params ?? {}), headers)
      : this.send('POST', address, headers, JSON.stringify(params ?? {}))
  }

  getToken() {
    return this.token
  }

  /** None signs out; the stored token goes with it, so that the next start finds none. */
  setToken(token: string | null) {
    this.token = token
    Tool.setItem('@atn', token)
    for (const tell of this.onToken) tell(token)
    return token
  }

  getDeviceId() {
    return this.deviceId
  }
  setDeviceId(id: string) {
    this.deviceId = id
  }

  /** Of the last captcha that any form fetched. Forms that fetch their own keep its id themselves. */
  getCaptchaPrivateKey() {
    return this.captchaId
  }
  setCaptchaPrivateKey(id: string) {
    this.captchaId = id
  }

  getLatitude() {
    return this.latitude
  }
  setLatitude(latitude: number) {
    this.latitude = latitude
  }

  getLongitude() {
    return this.longitude
  }
  setLongitude(longitude: number) {
    this.longitude = longitude
  }

  private portalAddress(label: SubdomainName, path: string) {
    return withQuery(serviceAddress(label, path), { access_token: this.token || null })
  }

  private async send(method: 'GET' | 'POST', address: string, headers: Record<string, string>, body?: string) {
    try {
      const { status, text } = await request({ method, address, headers, body, credentials: true })
      return status === 200 ? parse(text) : undefined
    } catch {
      return undefined
    }
  }
}

export const ServerConnector = new Connector()
