import { type Browser, chromium as browsers, type Page, type Request } from 'playwright'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { startSandbox } from '#sandbox/server'
import { chromium } from '../scripts/chromium.mjs'
import { countDrawing, drawingFor } from './drawing'
import { listenTo } from './hearing'

export type Portal = Awaited<ReturnType<typeof startSandbox>>

/** Starts a sandbox with the built client. DIST can name another folder. */
export const openPortal = (): Promise<Portal> => startSandbox({ port: 0, dist: process.env.DIST })

export interface Entry {
  /** The user name of an account that is signed in without the form. Only tests of the sign-in use the form. */
  as?: string
  /** The window is small, because without a graphics card a large one is drawn slowly. */
  width?: number
  height?: number
  /** True for a phone: the browser sends real touches, and what follows from them. */
  touch?: boolean
  /** True draws the pictures, for tests that look at them. All others only count what would be drawn. */
  visible?: boolean
}

let browser: Promise<Browser> | null = null

/** Uses the client like a person. Buttons and fields are found by their captions, messages by their text. */
export class Player {
  readonly errors: string[] = []
  /** Captchas that the page has asked for and not received yet. */
  private readonly captchas = new Set<Request>()

  private constructor(
    readonly page: Page,
    private readonly portal: Portal,
  ) {
    page.on('pageerror', error => this.errors.push(String(error.stack ?? error)))
    page.on(
      'request',
      request => void (/captcha$/i.test(new URL(request.url()).pathname) && this.captchas.add(request)),
    )
    const arrived = (request: Request) => void this.captchas.delete(request)
    page.on('requestfinished', arrived)
    page.on('requestfailed', arrived)
  }

  static async enter(portal: Portal, { as, width = 844, height = 475, touch = false, visible = false }: Entry = {}) {
    browser ??= browsers.launch({ executablePath: chromium() })
    const context = await (await browser).newContext({ viewport: { width, height }, hasTouch: touch, isMobile: touch })
    const player = new Player(await context.newPage(), portal)
    if (!visible) await countDrawing(player.page)
    await listenTo(player.page)
    await player.open(as)
    return player
  }

  /** Loads the page for a guest, or for an account that is then signed in. */
  async open(as?: string) {
    const token = as && this.portal.control.handover({ account: as })
    await this.page.goto(`${this.portal.address}/?a11y=1${token ? `&?tk=${token}` : ''}`)
    await this.sees(token ? 'Hồ sơ' : 'Cài đặt')
    // The client has removed the token from the address, and with it the parameter that gives buttons their names.
    await this.page.evaluate(() => history.replaceState(null, '', '/?a11y=1'))
  }

  /** The button with this caption. A value may follow after a colon. */
  private button = (caption: string) => this.page.getByTitle(new RegExp(`^${literally(caption)}($|: )`)).last()

  /** The focus moves first, so that the list scrolls to the button. */
  async press(caption: string) {
    await this.button(caption).focus()
    await this.button(caption).click()
  }
  sees = (caption: string) => this.button(caption).waitFor()
  missesSoon = (caption: string) => this.button(caption).waitFor({ state: 'detached' })
  titleOf = (caption: string) => this.button(caption).getAttribute('title')

  fill = (label: string, text: string) => this.page.getByLabel(label, { exact: true }).last().fill(text)

  /** Waits until the portal has shown this message or question. */
  hears = (text: string) => this.page.getByRole('status').filter({ hasText: text }).waitFor({ state: 'attached' })

  async signIn(name = 'demo01', password = 'demo123456') {
    await this.press('Đăng nhập')
    await this.fillSignIn(name, password)
    await this.press('ĐĂNG NHẬP')
    await this.sees('Hồ sơ')
  }

  async fillSignIn(name: string, password: string) {
    await this.fill('Tên đăng nhập', name)
    await this.fill('Mật khẩu', password)
    await this.answerCaptcha()
  }

  /** While a new captcha is on its way, the portal would refuse the digits of the old one. */
  async answerCaptcha() {
    await expect.poll(() => this.captchas.size).toBe(0)
    await this.fill('Mã captcha', this.portal.control.captcha() ?? '')
  }

  /** Returns what the page draws in the next seconds. */
  draws = (seconds: number) => drawingFor(this.page, seconds)

  /**
   * Like `draws`, but it waits until every picture has been sent to the graphics card. A page that sends some again and
   * again never gets there, and fails the test.
   */
  async drawsSettled(seconds: number) {
    let busiest = 0
    await expect
      .poll(async () => {
        const { calls, uploads } = await this.draws(seconds)
        busiest = Math.max(busiest, calls)
        return uploads
      })
      .toBe(0)
    return busiest
  }

  /** The lobby's music ends when a game fills the screen, and then the game has its own. */
  hearsMusic = () => this.page.evaluate(() => window.hearsMusic())

  leave = () => this.page.context().close()
}

export async function closeBrowser() {
  await (await browser)?.close()
  browser = null
}

/** Starts a portal for the tests of one file. If a player's page throws an error, the test fails. */
export function usePortal() {
  let portal: Portal
  const players: Player[] = []
  beforeAll(async () => {
    portal = await openPortal()
  })
  afterEach(async () => {
    const here = players.splice(0)
    expect(here.flatMap(player => player.errors)).toEqual([])
    await Promise.all(here.map(player => player.leave()))
  })
  afterAll(async () => {
    await closeBrowser()
    await portal.close()
  })
  return {
    get address() {
      return portal.address
    },
    get control() {
      return portal.control
    },
    async enter(options?: Entry) {
      const player = await Player.enter(portal, options)
      players.push(player)
      return player
    },
  }
}

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
