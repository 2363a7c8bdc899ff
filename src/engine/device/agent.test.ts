/*
 * Runs whole user agent texts through both functions and compares the browser, its version and the
 * system's version with the expected ones.
 */
import { expect, it } from 'vitest'
import { browserOf, systemVersionOf } from './agent'

const webkit = 'AppleWebKit/537.36 (KHTML, like Gecko)'

// The Edge row also names Chrome and Safari, so it passes only while Edge is tried first.
// Underscores in system versions become dots: 10_15_7 gives 10.15.7.
it.each([
  [`Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${webkit} Chrome/124.0.0.0 Safari/537.36`, 'Chrome 124.0.0.0', '10.0'],
  [`Mozilla/5.0 (Windows NT 10.0) ${webkit} Chrome/124.0 Safari/537.36 Edg/124.0.1`, 'Edge 124.0.1', '10.0'],
  [`Mozilla/5.0 (Linux; Android 14; Pixel 8) ${webkit} Chrome/124.0 Mobile Safari/537.36`, 'Chrome 124.0', '14'],
  [
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_4_1 like Mac OS X) ${webkit} Version/17.4.1 Mobile/15E148 Safari/604.1`,
    'Safari 17.4.1',
    '17.4.1',
  ],
  [`Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${webkit} Version/17.4 Safari/605.1.15`, 'Safari 17.4', '10.15.7'],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:125.0) Gecko/20100101 Firefox/125.0', 'Firefox 125.0', ''],
  ['Node.js/20', ' ', ''],
])('%s', (userAgent, browser, system) => {
  const { name, version } = browserOf(userAgent)
  expect([`${name} ${version}`, systemVersionOf(userAgent)]).toEqual([browser, system])
})
