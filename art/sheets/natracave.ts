/*
 * Gives `caveSheet` the natra colours; light and rim are the same.
 */
import { caveSheet } from '../things/treasure'

export const sheet = caveSheet('natra', {
  air: ['#1f0612', '#5a1020', '#8c2a1c'],
  light: '#ffb45c',
  stone: ['#14040c', '#34091a'],
  rim: '#ffb45c',
})
