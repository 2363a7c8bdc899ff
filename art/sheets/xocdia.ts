import { each, type Sheet } from '../sheet'
import { raised } from '../things/icons'
import { box, felts, gate, gateWon, reelWindow, table } from '../things/liveTable'
import { besideDial, largeGate, room, smallGate } from '../things/xocdia'

export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'xocdia-table': table(1096, 500, 150, felts.red),
    'xocdia-even': largeGate(-1),
    'xocdia-odd': largeGate(1),
    'xocdia-even-won': gateWon(430, 190, besideDial(-1)),
    'xocdia-odd-won': gateWon(430, 190, besideDial(1)),
    'xocdia-small': gate(212, 138, smallGate),
    'xocdia-small-won': gateWon(212, 138, box(212, 138, 22)),
    'xocdia-reel': reelWindow,
    'xocdia-place': raised('round-pushpin'),
    ...each([1, 2, 3, 4], 'xocdia-room', room),
  },
}
