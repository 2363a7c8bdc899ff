import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { type ImageUrl, imageUrl } from '#engine/widgets/imageUrl'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { Banner } from './readBanner'

export const bannerSize = { width: 272, height: 552 }

const own = 'banner'
const cut = { ...bannerSize, radius: 28 }

/** The portal's own banner. It is drawn here and needs no picture from a server. */
export const ownPage = (open: () => void) =>
  new Node({
    ...bannerSize,
    children: [picture(own, bannerSize), button({ text: 'Nhận ngay', width: 200, y: -200, press: open })],
  })

interface Notice {
  icon: FrameName
  title: string
  action: string
  open: () => void
}

/** A banner with news for one player. */
export const noticePage = ({ icon, title, action, open }: Notice) =>
  new Node({
    ...bannerSize,
    children: [
      picture('panel', bannerSize),
      picture('glow', { width: 270, height: 330, y: -20, tint: '#7a6bff', opacity: 190 }),
      picture('rays', { width: 256, height: 256, y: -20, tint: '#ffb45a', opacity: 170 }),
      picture(icon, { width: 160, height: 160, y: -20 }),
      text(title, 'display', { wrap: 240, lineHeight: 46, size: 36, y: 164 }),
      button({ text: action, width: 210, y: -200, press: open }),
    ],
  })

/** A banner from the portal's list. Until its picture is loaded, the own banner is shown. */
export class BannerPage extends Pressable {
  private readonly image: ImageUrl
  private address: string | undefined

  constructor({ picture, open }: Banner) {
    super()
    this.image = imageUrl({ ...bannerSize, frame: own, cut })
    new Node({ ...bannerSize, children: [this.image] }).attach(this)
    this.address = picture
    if (!open) return
    this.onPress = open
    this.listen('Xem ngay')
  }

  /** Loads its picture, the first time. */
  async prepare() {
    const { address } = this
    this.address = undefined
    if (!address) return
    await this.whileAlive(this.image.load(address))
    if (this.image.isEmpty) this.image.frame = own
  }
}
