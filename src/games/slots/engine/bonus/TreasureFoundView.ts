/*
 * Draws a chest in front of a halo of rays as an animated figure and sets it on a picture with a
 * title and a start button. The constructor builds and attaches the nodes; `onEnable` then asks
 * the figure for its `found` clip. The clip finds its targets by path, so the paths in `clips`
 * have to match the names given in `draw`.
 */
import { backOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { SlotSkin } from '../SlotSkin'
import { BonusGameStartView } from './BonusGameStartView'
import type { BonusGameView } from './BonusGameView'

/**
 * A key holds a time in seconds, a value and sometimes an ease. The chest grows from 0.4 to 1 in
 * the first 0.4 s, swells to 1.05 at 1.2 s and is back at 1 at 2 s, while the rays turn by 40
 * degrees.
 */
const jumping: FigureData = {
  draw: () =>
    new Node({
      children: [
        picture('rays', { name: 'rays', width: 760, height: 760, tint: '#ffc94d', opacity: 90 }),
        picture('slot-chest-full', { name: 'chest', width: 336, height: 300 }),
      ],
    }),
  clips: {
    found: {
      seconds: 2,
      tracks: [
        {
          path: 'chest',
          property: 'scale',
          keys: [
            [0, 0.4],
            [0.4, 1, backOut],
            [1.2, 1.05, sineInOut],
            [2, 1, sineInOut],
          ],
        },
        {
          path: 'rays',
          property: 'angle',
          keys: [
            [0, 0],
            [2, 40],
          ],
        },
      ],
    },
  },
}

/** The first panel of a bonus game: a chest jumps up, and there is a button to start. */
export class TreasureFoundView extends BonusGameStartView {
  private readonly animStart = figure(jumping, { y: 26 })

  constructor(frame: BonusGameView, { pictures, bonus }: SlotSkin) {
    super(frame)
    const start = button({ text: 'BẮT ĐẦU', width: 260, y: -232, press: this.startClicked })
    const title = label({ text: bonus.found, style: 'display', size: 56, y: 214 })
    const size = { width: 1156, height: 560 }
    new Node({ ...size, children: [picture(pictures.bonus, size), this.animStart, title, start] }).attach(this)
  }

  protected override onEnable() {
    super.onEnable()
    this.animStart.play(0, 'found')
  }
}
