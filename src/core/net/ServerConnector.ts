import { serviceAddress } from '#core/config/settings'
import { HubError, notAuthenticated } from '#core/net/hubErrors'
import type { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { request } from '#engine/device/http'

export type Query = Record<string, string | number | boolean | null | undefined>

/** Returns undefined when the text is no JSON. */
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

/**
 * Sends all HTTP requests, and keeps what they share: the access token, the device, the last captcha and the position.
 * Every request ends: with the parsed answer, or with undefined when none came. Addresses are never logged, because
 * some contain the token.
 */
class Connector {
  private token: string | null = null
  private deviceId = ''
  private captchaId = ''
  private latitude = 0
  private longitude = 0

  /** A GET request to a service of the portal. */
  sendRequest(label: SubdomainName, path: string, query?: Query, asGuest = false): Promise<unknown> {
    return this.send('GET', this.portalAddress(label, withQuery(path, query), asGuest), json)
  }

  /**
   * A POST request to a service of the portal. If the session has ended, the player gets a message at once, unless the
   * request itself `endsSession`.
   */
  async sendRequestPOST(label: SubdomainName, path: string, body: object, endsSession = false): Promise<unknown> {
    const reply = await this.send('POST', this.portalAddress(label, path), json, JSON.stringify(body))
    const code = (reply as { ResponseCode?: unknown } | undefined)?.ResponseCode
    if (code === notAuthenticated && !endsSession)
      PopupController.showPopupRequireLogin(HubError.ERROR_1001_NOT_AUTHENTICATE)
    return reply
  }

  /** A request to a REST service. Use POST for orders, claims and secrets, because addresses can be logged. */
  sendGetNew(address: string, params: Query | null = null, method: 'GET' | 'POST' = 'GET'): Promise<unknown> {
    const headers = this.token ? { ...json, Authorization: `Bearer ${this.token}` } : json
    return method === 'GET'
      ? this.send('GET', withQuery(address, params ?? {}), headers)
      : this.send('POST', address, headers, JSON.stringify(params ?? {}))
  }

  getToken() {
    return this.token
  }

  /** Null signs out. The stored token is deleted, too, so that the next start is not signed in. */
  setToken(token: string | null) {
    this.token = token
    Tool.setItem('@atn', token)
    return token
  }

  getDeviceId() {
    return this.deviceId
  }
  setDeviceId(id: string) {
    this.deviceId = id
  }

  /** The id of the last captcha that any form has loaded. Forms with their own captcha keep its id themselves. */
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

  private portalAddress(label: SubdomainName, path: string, asGuest = false) {
    return withQuery(serviceAddress(label, path), { access_token: (!asGuest && this.token) || null })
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
