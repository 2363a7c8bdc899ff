import { Component } from '#engine/component'
import { device } from '#engine/device'
import { stage } from '#engine/stage'
import { isCovered } from '#engine/widgets/pressable'

/** Looking what lies over the page costs a hit test. */
const coverCheck = 0.1

const webPage = (address: string) => {
  const url = URL.canParse(address) ? new URL(address) : null
  return url && ['https:', 'http:'].includes(url.protocol) ? url : null
}

/** A page of another server over its node. It can neither reach our page nor lead it away. */
export class WebView extends Component {
  private readonly frame = document.createElement('iframe')
  private sinceCheck = 0
  private placed = ''

  /** False for an address that is none of the web. */
  load(address: string): boolean {
    const url = webPage(address)
    if (!url) return false
    const foreign = url.origin !== new URL(device.page.address ?? 'about:blank').origin
    // A page of our own origin that kept it could take off its own fetters.
    this.frame.setAttribute('sandbox', `allow-scripts allow-forms allow-popups${foreign ? ' allow-same-origin' : ''}`)
    // Until the page has come, what lies below shows through.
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
    // Beside a frame that lets nothing shine through, some browsers leave the canvas white.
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
    Object.assign(this.frame.style, { left, top, width, height })
  }
}
