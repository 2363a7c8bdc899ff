import { Component } from '#engine/component'
import { quadIn, quadOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'

/** The figure hops when the player wins. After that it rocks slowly. */
const hopping = (frame: FrameName): FigureData => ({
  draw: () => picture(frame, { name: 'mascot', width: 152, height: 152 }),
  clips: {
    win: {
      seconds: 0.9,
      tracks: [
        {
          path: 'mascot',
          property: 'y',
          keys: [
            [0, 0],
            [0.15, 34, quadOut],
            [0.3, 0, quadIn],
            [0.5, 22, quadOut],
            [0.7, 0, quadIn],
          ],
        },
      ],
    },
    loop: {
      seconds: 2,
      tracks: [
        {
          path: 'mascot',
          property: 'angle',
          keys: [
            [0, 0],
            [0.5, -5, sineInOut],
            [1.5, 5, sineInOut],
            [2, 0, sineInOut],
          ],
        },
      ],
    },
  },
})

/** The figure beside the reels. It moves when the player wins, and shows how many times his stake he has won. */
export class Mascot extends Component {
  private readonly spineWin
  // This first text has all letters that a win can need. They are drawn now, and not while the win is shown.
  private readonly times = richText({ size: 24, pieces: [{ text: 'THẮNG x0123456789,', bold: true }] })
  private readonly tag

  constructor(frame: FrameName, shade: string) {
    super()
    this.spineWin = figure(hopping(frame), { y: 56 })
    this.tag = row({ padding: [4, 16], y: -43, active: false }, [picture('tag-gold', { pin: everywhere }), this.times])
    const light = picture('glow', { width: 400, height: 360, y: 56, tint: shade, opacity: 90 })
    new Node({ children: [light, this.spineWin, this.tag] }).attach(this)
  }

  show(times: number) {
    this.spineWin.play(0, 'win')
    this.spineWin.queue(0, 'loop', true)
    const told = times >= 10 ? Math.round(times) : Math.floor(times * 10) / 10
    this.times.pieces = [{ text: `THẮNG x${String(told).replace('.', ',')}`, bold: true, colour: colour.onGold }]
    // Nothing is shown if the player has won less than his stake.
    this.tag.active = told >= 1
  }

  hide() {
    this.spineWin.clearTracks()
    this.spineWin.setToSetupPose()
    this.tag.active = false
  }
}
