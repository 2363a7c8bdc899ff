import type { Sheet } from '../sheet'
import { raised } from '../things/icons'

/** The emotions that players can send at a table, in the order of the client's list. */
const emotions = [
  'astonished-face',
  'face-with-raised-eyebrow',
  'smiling-face-with-sunglasses',
  'smiling-face-with-hearts',
  'waving-hand',
  'exploding-head',
  'face-with-spiral-eyes',
  'grinning-face-with-sweat',
  'face-with-symbols-on-mouth',
  'face-with-head-bandage',
  'pouting-face',
  'face-screaming-in-fear',
  'oncoming-fist',
  'smiling-face-with-heart-eyes',
  'collision',
  'partying-face',
  'folded-hands',
  'thinking-face',
  'winking-face',
  'drooling-face',
  'yawning-face',
  'beaming-face-with-smiling-eyes',
]

export const sheet: Sheet = {
  scale: 1.75,
  quality: 80,
  drawings: Object.fromEntries(emotions.map((name, i) => [`emotion-${i}`, raised(name, 96)])),
}
