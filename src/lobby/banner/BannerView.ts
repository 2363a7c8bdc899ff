import { BannerController, type BannerPages } from '#core/controllers/BannerController'
import { type DulmOffCheckData, LobbyController } from '#core/controllers/LobbyController'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { onTouch } from '#engine/touch'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { ways } from '../ways'
import { BannerPage, bannerSize, noticePage, ownPage } from './BannerPage'
import { readBanner } from './readBanner'

const turnSeconds = 7
const fade = 0.4
/** A finger that goes this far sideways turns the page. */
const swipe = 50

/** What a player reads first whose service moves to a new site: the news, and the form for who has to go along. */
function movingPages(cutOff: DulmOffCheckData | null): Node[] {
  if (!cutOff?.CutOffType) return []
  const news = noticePage({
    icon: 'icon-loudspeaker',
    title: 'CHUYỂN SANG TRANG MỚI',
    action: 'Xem ngay',
    open: () => ways['move-account'](),
  })
  if (cutOff.CutOffType !== 1) return [news]
  const form = noticePage({
    icon: 'icon-identification-card',
    title: 'CẬP NHẬT TÀI KHOẢN',
    action: 'Cập nhật',
    open: () => ways['update-account'](),
  })
  return [news, form]
}

/** The banner at the left of the lobby: the house's own, then those of the portal, fading into one another. */
export class BannerView extends Component implements BannerPages {
  private readonly room = new Node(bannerSize)
  private pages: readonly Node[] = []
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

  /** Puts the pictures at these addresses after the house's own banner. */
  loadListBanner(links: readonly string[]) {
    this.links = links
    this.room.destroyChildren()
    this.dots.destroyChildren()
    this.pages = [
      ...movingPages(this.cutOff),
      ownPage(() => ways.momo('')),
      ...links.map(link => new BannerPage(readBanner(link)).node),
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

  /** The portal tells its list some time after the lobby stands, and who has to move after every sign-in. */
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
    // The last page stays below until it is covered: games that scroll past do not shine through.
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
  }
}
