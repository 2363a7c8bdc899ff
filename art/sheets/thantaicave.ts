/*
 * Gives `caveSheet` the thantai colours, from which it makes the sheet.
 */
import { caveSheet } from '../things/treasure'

export const sheet = caveSheet('thantai', {
  air: ['#2a040d', '#7c1a1c', '#c8502a'],
  light: '#ffd667',
  stone: ['#24030b', '#4a0c16'],
  rim: '#ffd98a',
})
