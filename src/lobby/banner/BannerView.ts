import { BannerController, type BannerPages } from '#core/controllers/BannerController'
import { type DulmOffCheckData, LobbyController } from '#core/controllers/LobbyController'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { onTouch } from '#engine/touch'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { destinations } from '../destinations'
import { BannerPage, bannerSize, noticePage, ownPage } from './BannerPage'
import { readBanner } from './readBanner'

const turnSeconds = 7
const fade = 0.4
/** Seconds until the pictures of the next banners are loaded. */
const loadAfter = 1
/** If the finger moves farther sideways than this, the page turns. */
const swipe = 50

/** The first banners for a player whose site moves: the news, and the form if he has to move. */
function movingPages(cutOff: DulmOffCheckData | null): Node[] {
  if (!cutOff?.CutOffType) return []
  const news = noticePage({
    icon: 'icon-loudspeaker',
    title: 'CHUYỂN SANG TRANG MỚI',
    action: 'Xem ngay',
    open: () => destinations['move-account'](),
  })
  if (cutOff.CutOffType !== 1) return [news]
  const form = noticePage({
    icon: 'icon-identification-card',
    title: 'CẬP NHẬT TÀI KHOẢN',
    action: 'Cập nhật',
    open: () => destinations['update-account'](),
  })
  return [news, form]
}

/** The banner at the left of the lobby. It shows the own banner first, then those of the portal. */
export class BannerView extends Component implements BannerPages {
  private readonly room = new Node(bannerSize)
  private pages: readonly Node[] = []
  private portalPages: readonly BannerPage[] = []
  private readonly dots = row({ gap: 10, y: 24 - bannerSize.height / 2 }, [])
  private links: readonly string[] = []
  private cutOff: DulmOffCheckData | null = null
  private index = 0
  private wait: Timer | null = null

  constructor() {
    super()
    new Node({ ...bannerSize, pin: { left: 24, top: 116 }, children: [this.room, this.dots] }).attach(this)
    this.loadListBanner([])
  }

  /** Adds the banners with these addresses after the own one. */
  loadListBanner(links: readonly string[]) {
    this.links = links
    this.room.destroyChildren()
    this.dots.destroyChildren()
    this.portalPages = links.map(link => new BannerPage(readBanner(link)))
    this.pages = [
      ...movingPages(this.cutOff),
      ownPage(() => destinations.momo('')),
      ...this.portalPages.map(({ node }) => node),
    ]
    for (const page of this.pages) this.room.add(page)
    if (this.pages.length > 1) for (const _page of this.pages) this.dots.add(picture('dot', { height: 8 }))
    this.show(0)
  }

  switchPage() {
    this.turn(1)
  }

  protected override onLoad() {
    BannerController.setBannerView(this)
    let from = 0
    this.addCleanup(
      onTouch(this.node, {
        start: x => {
          from = x
        },
        end: x => {
          if (Math.abs(x - from) > swipe) this.turn(x < from ? 1 : -1)
        },
      }),
    )
  }

  /** The portal sends its list a moment after the lobby has opened. Who has to move is known after each sign-in. */
  protected override update() {
    const links = LobbyController.getConfigServer()?.banner_link ?? this.links
    const cutOff = LobbyController.getDulmOffCheckData()
    if (links === this.links && cutOff === this.cutOff) return
    this.cutOff = cutOff
    this.loadListBanner(links)
  }

  private turn(by: number) {
    const { pages } = this
    if (pages.length < 2) return
    const last = this.index
    this.show((last + by + pages.length) % pages.length)
    // The old page stays visible until the new one covers it. Otherwise the games behind the banner would be seen for a
    // moment.
    pages[last]!.active = true
    const next = pages[this.index]!
    next.toFront()
    next.opacity = 0
    tween(next)
      .to({ opacity: 255 }, fade)
      .call(() => {
        pages[last]!.active = false
      })
  }

  /** The pictures of banners are loaded when the player may soon see them, and never while the lobby opens. */
  private prepareNeighbours() {
    this.after(loadAfter, () => {
      const { index, pages, portalPages } = this
      const near = [index - 1, index, index + 1].map(at => pages[(at + pages.length) % pages.length])
      for (const page of portalPages) if (near.includes(page.node)) void page.prepare()
    })
  }

  private show(index: number) {
    this.index = index
    this.pages.forEach((page, i) => {
      stopTweens(page)
      page.active = i === index
      page.opacity = 255
    })
    this.dots.children.forEach((dot, i) => {
      dot.width = i === index ? 18 : 8
      dot.opacity = i === index ? 255 : 115
    })
    this.wait?.cancel()
    this.wait = this.after(turnSeconds, () => this.turn(1))
    this.prepareNeighbours()
  }
}
