import { each, type Sheet } from '../sheet'
import { device } from '../things/devices'
import { raised } from '../things/icons'

const icons = [
  'bank',
  'credit-card',
  'crown',
  'envelope',
  'gear',
  'handshake',
  'hourglass-done',
  'identification-card',
  'locked',
  'locked-with-key',
  'loudspeaker',
  'money-with-wings',
  'newspaper',
  'scroll',
  'shield',
  'speech-balloon',
  'trophy',
  'wrapped-gift',
]

/**
 * Icons of `ui` and `uimore` for `largeIcon`. Phones also need them in full size, because there they are as large as on
 * monitors.
 */
export const sheet: Sheet = {
  scale: 1.5,
  small: 1.5,
  quality: 80,
  drawings: {
    ...each(icons, 'large', name => raised(name, 112, 12)),
    ...each(['mobile-phone', 'code-app', 'wallet'], 'large', name => device(name, 112, 12)),
  },
}
