import type { Sheet } from '../sheet'
import { jackpotPlate } from '../things/capsules'
import { roomWindow } from '../things/slotRoom'
import { spinButton, winningCell } from '../things/spinButton'

/** Pictures that all five-reel slots share. Each theme also has its own sheet. */
export const sheet: Sheet = {
  scale: 2,
  quality: 88,
  drawings: {
    'slot-spin': spinButton('ready'),
    'slot-spin-down': spinButton('ready', true),
    'slot-spin-off': spinButton('off'),
    'slot-stop': spinButton('stop'),
    'slot-stop-down': spinButton('stop', true),
    'slot-cell': winningCell,
    'slot-room-window': roomWindow,
    'slot-room-jackpot': jackpotPlate(54),
  },
}
