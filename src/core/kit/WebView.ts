import { Component } from '#engine/component'
import { device } from '#engine/device'
import { urlOf } from '#engine/device/urls'
import { stage } from '#engine/stage'
import { isCovered } from '#engine/widgets/pressable'

/** Seconds between two checks whether something covers the page. A check in every frame would cost too much. */
const coverCheck = 0.1

const webPage = (address: string) => {
  const url = urlOf(address)
  return url && ['https:', 'http:'].includes(url.protocol) ? url : null
}

/** Shows a web page of another server over its node. That page cannot change ours or load another one in its place. */
export class WebView extends Component {
  private readonly frame = document.createElement('iframe')
  private sinceCheck = 0
  private placed = ''

  /** `radius` rounds the corners, in design units. */
  constructor(private readonly radius = 0) {
    super()
  }

  /** Returns false when it is no web address. */
  load(address: string): boolean {
    const url = webPage(address)
    if (!url) return false
    const foreign = url.origin !== new URL(device.page.address ?? 'about:blank').origin
    // Pages of other servers keep their own origin. A page with our origin must not: it could remove this protection.
    this.frame.setAttribute('sandbox', `allow-scripts allow-forms allow-popups${foreign ? ' allow-same-origin' : ''}`)
    // While the page is loading, the node below can be seen.
    this.frame.onload = () => {
      this.frame.style.background = '#0b0e30'
    }
    this.frame.src = url.href
    return true
  }

  protected override onLoad() {
    const { frame } = this
    frame.allow = 'autoplay; fullscreen'
    frame.referrerPolicy = 'no-referrer'
    // Some browsers draw the canvas white beside a fully opaque frame, so the frame is a tiny bit transparent.
    frame.style.cssText = 'position:absolute;z-index:3;border:0;opacity:0.999'
  }

  protected override onEnable() {
    stage.canvas?.parentElement?.append(this.frame)
  }

  protected override onDisable() {
    this.frame.remove()
  }

  protected override update(seconds: number) {
    this.follow()
    this.sinceCheck += seconds
    if (this.sinceCheck < coverCheck) return
    this.sinceCheck = 0
    this.frame.style.visibility = isCovered(this.node) ? 'hidden' : 'visible'
  }

  private follow() {
    const { box, view } = this.node
    const { a, d, tx, ty } = view.worldTransform
    const place = [tx + a * box.x, ty + d * box.y, a * box.width, d * box.height].map(n => `${Math.round(n)}px`)
    if (place.join() === this.placed) return
    this.placed = place.join()
    const [left, top, width, height] = place
    Object.assign(this.frame.style, { left, top, width, height, borderRadius: `${a * this.radius}px` })
  }
}
