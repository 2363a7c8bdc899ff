/*
 * Draws the stages, buttons and symbols of the small games in windows. Symbols are numbered by
 * their place in a list, while the past cards are named by suit. The spin button has a pressed
 * picture only for its ready state.
 */
import type { Sheet } from '../sheet'
import { jackpotPlate } from '../things/capsules'
import { aceMark, bombMark, pastCard, pastFrame, stage, symbol, winCapsule } from '../things/miniGames'
import { spinButton } from '../things/spinButton'
import { suits } from '../things/suits'

/**
 * Numbers start at 1: `kimcuong-1` is the gem stone and `fruit-1` the cherries. Moving an icon
 * within its list gives its number to another picture, so the order must stay in step with
 * whatever uses these numbers.
 */
const named = (name: string, icons: readonly string[]) =>
  Object.fromEntries(icons.map((icon, i) => [`${name}-${i + 1}`, symbol(icon)]))

/** The games that open in a window over the lobby, except the dice tables. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 84,
  drawings: {
    'minigame-poker': stage(['#ff9fc0', '#c22f70', '#560d45']),
    'minigame-caothap': stage(['#35b8a6', '#127a76', '#052f3a']),
    'minigame-kimcuong': stage(['#a6e8ff', '#4a63f0', '#22157c']),
    'minigame-tq': stage(['#ffd08a', '#d4622a', '#5d1420']),
    'minigame-jackpot': jackpotPlate(52),
    'minigame-bomb': bombMark,
    'minigame-win': winCapsule,
    'minigame-spin': spinButton('ready'),
    'minigame-spin-down': spinButton('ready', true),
    'minigame-spin-off': spinButton('off'),
    'minigame-ace': aceMark(false),
    'minigame-ace-lit': aceMark(true),
    ...Object.fromEntries(suits.map(suit => [`minigame-past-${suit}`, pastCard(suit)])),
    'minigame-past-frame': pastFrame,
    ...named('kimcuong', ['gem-stone', 'crown', 'ring', 'bell', 'star', 'cherries']),
    ...named('fruit', [
      'cherries',
      'lemon',
      'watermelon',
      'grapes',
      'tangerine',
      'star',
      'four-leaf-clover',
      'bell',
      'gem-stone',
    ]),
  },
}
