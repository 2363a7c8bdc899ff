import { halfLand } from '../kit/landscape'
import { group } from '../kit/shape'
import { type Drawing, each, type Sheet } from '../sheet'
import { coin } from '../things/coin'
import { fishKinds, fishPicture, fishShadow } from '../things/fishKinds'
import {
  aim,
  castNet,
  gun,
  gunColours,
  gunStand,
  loudspeaker,
  notes,
  shot,
  soundSign,
  toolButton,
  turningArrows,
} from '../things/guns'
import { raised } from '../things/icons'
import { glowLight, rayLight } from '../things/lights'
import { bubble, lightNet, reef } from '../things/reef'
import { seatPlate } from '../things/seat'

const types = [0, 1, 2, 3] as const
const around = (width: number, height: number, draw: Drawing['draw']): Drawing => ({
  width,
  height,
  pad: 20,
  draw: into => draw(group(into, width / 2, height / 2)),
})

/** There is no picture for the eighth kind. It looks like the ninth. */
const kinds = Object.fromEntries(
  fishKinds.flatMap((kind, i) =>
    i === 8
      ? []
      : [
          [`fishing-fish-${i}`, fishPicture(kind)],
          [`fishing-shadow-${i}`, fishShadow(kind)],
        ],
  ),
)

export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'fishing-reef': halfLand(reef),
    ...kinds,
    ...each(types, 'fishing-gun', type => around(240, 110, into => gun(into, type))),
    ...each(types, 'fishing-shot', type => around(200, 60, into => shot(into, 40, 0, 0, gunColours[type]))),
    ...each(types, 'fishing-net', type => around(200, 200, into => castNet(into, 0, 0, 190, gunColours[type]))),
    'fishing-stand': {
      width: 176,
      height: 84,
      pad: 16,
      draw: into => gunStand(into, 88, 84, { top: false, own: false }),
    },
    'fishing-stand-own': {
      width: 176,
      height: 84,
      pad: 16,
      draw: into => gunStand(into, 88, 84, { top: false, own: true }),
    },
    'fishing-plate': seatPlate(false),
    'fishing-aim': around(110, 110, into => aim(into, 0, 0, 96)),
    'fishing-bubble': around(40, 40, into => bubble(into, 0, 0, 18)),
    'fishing-coin': around(64, 64, into => coin(into, 0, 0, 64)),
    'fishing-glow': glowLight,
    'fishing-rays': rayLight,
    'fishing-light': { width: 256, height: 256, pad: 16, draw: into => lightNet(group(into, -16, -16), 256, 16) },
    'fishing-auto': toolButton('azure', 108, into => turningArrows(group(into, 0, -16))),
    'fishing-auto-on': toolButton('gold', 108, into => turningArrows(group(into, 0, -16), '#5b2500')),
    'fishing-tool': toolButton('night', 82),
    'fishing-tool-off': toolButton('off', 82),
    'fishing-fast': raised('high-voltage'),
    'fishing-snipe': raised('bullseye'),
    'fishing-sound-on': soundSign(loudspeaker, true),
    'fishing-sound-off': soundSign(loudspeaker, false),
    'fishing-music-on': soundSign(notes, true),
    'fishing-music-off': soundSign(notes, false),
  },
}
