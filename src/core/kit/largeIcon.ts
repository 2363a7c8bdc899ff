import { loadSheet } from '#assets/sheets'
import type { FrameName } from '#engine/frames'
import { Picture, type PictureProps } from '#engine/widgets/picture'

type IconOf<Name> = Name extends `large-${infer Icon}` ? `icon-${Icon}` : never

/** Icons that the sheet `largeicons` also has in a large size. */
export type LargeIconName = IconOf<FrameName>

class LargeIcon extends Picture {
  constructor(
    private readonly icon: LargeIconName,
    props: PictureProps,
  ) {
    super({ ...props, frame: icon })
  }

  protected override onLoad() {
    const show = () => {
      this.frame = this.icon.replace('icon-', 'large-') as FrameName
    }
    // Without the file, the small icon stays.
    this.whileAlive(loadSheet('largeicons')).then(show, () => {})
  }
}

/**
 * An icon that is shown much larger than in buttons and lists. Its sheet is loaded when the first one is seen. Until
 * then, the small icon is stretched.
 */
export const largeIcon = (icon: LargeIconName, props: PictureProps) => new LargeIcon(icon, props)

/** The icon of a page's subject, very faint in its lower right corner. It fills the space that little content leaves. */
export const faintIcon = (icon: LargeIconName, props: PictureProps = {}) =>
  largeIcon(icon, { width: 320, height: 320, opacity: 20, pin: { right: 12, bottom: 12 }, ...props })
