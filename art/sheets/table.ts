import { each, type Sheet } from '../sheet'
import { ring } from '../things/avatar'
import { bowlOnTable, coinOnPlate, plateOnTable } from '../things/bowl'
import { chipOnTable, chipValues } from '../things/chips'
import { softShadow } from '../things/controls'
import { dieOnTable, pips } from '../things/dice'
import { cardPlace, dealerMark } from '../things/handTable'
import { raised } from '../things/icons'
import { emptySeat, seatPlate } from '../things/seat'

/** What lies on the tables of many games and stands around them. */
export const sheet: Sheet = {
  scale: 2,
  quality: 78,
  drawings: {
    ...each(chipValues, 'chip', chipOnTable),
    ...each(pips, 'die', dieOnTable),
    bowl: bowlOnTable,
    plate: plateOnTable,
    'plate-coin-red': coinOnPlate(true),
    'plate-coin-white': coinOnPlate(false),
    'ring-silver': ring('#ffffff', '#8a90c8'),
    'seat-plate': seatPlate(false),
    'seat-plate-won': seatPlate(true),
    'seat-empty': emptySeat,
    shadow: softShadow,
    'card-place': cardPlace,
    'mark-dealer': dealerMark,
    'icon-rooster': raised('rooster'),
  },
}
