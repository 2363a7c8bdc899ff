/*
 * Gives `caveSheet` the thuycung colours, from which it makes the sheet.
 */
import { caveSheet } from '../things/treasure'

export const sheet = caveSheet('thuycung', {
  air: ['#03103a', '#0b2f80', '#125aa8'],
  light: '#7fe9ff',
  stone: ['#020a2a', '#062058'],
  rim: '#7fd9ff',
})
