/*
 * Gives `caveSheet` the haitac colours, from which it makes the sheet.
 */
import { caveSheet } from '../things/treasure'

export const sheet = caveSheet('haitac', {
  air: ['#120a2c', '#2a1a4c', '#3a2350'],
  light: '#ff9a3a',
  stone: ['#0d0722', '#1a0f30'],
  rim: '#8f6ad8',
})
