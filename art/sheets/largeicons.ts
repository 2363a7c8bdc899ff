import { each, type Sheet } from '../sheet'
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
  'mobile-phone',
  'money-with-wings',
  'newspaper',
  'scroll',
  'shield',
  'speech-balloon',
  'trophy',
  'wrapped-gift',
]

/** Icons of `ui` and `uimore` for `largeIcon`. Phones also need them in full size, because there they are as large as on monitors. */
export const sheet: Sheet = {
  scale: 1.5,
  small: 1.5,
  quality: 80,
  drawings: each(icons, 'large', name => raised(name, 112, 12)),
}
