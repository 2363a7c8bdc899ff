/*
 * Gives `caveSheet` the ruvadiru colours, from which it makes the sheet.
 */
import { caveSheet } from '../things/treasure'

export const sheet = caveSheet('ruvadiru', {
  air: ['#04231f', '#0f5c48', '#3c8f3f'],
  light: '#ffe08a',
  stone: ['#03150f', '#0a2f24'],
  rim: '#d9f59a',
})
