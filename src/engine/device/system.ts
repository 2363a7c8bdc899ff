import type { Cancel } from '../wallclock'

export type SystemName = 'iOS' | 'Android' | 'Windows' | 'macOS' | 'Linux' | 'other'

const names: readonly [RegExp, SystemName][] = [
  [/iphone|ipad|ipod/i, 'iOS'],
  [/android/i, 'Android'],
  [/windows/i, 'Windows'],
  [/macintosh/i, 'macOS'],
  [/linux|x11|cros/i, 'Linux'],
]

/** An iPad calls itself a Mac, but no Mac has a touch screen. */
export function systemOf(userAgent: string, touchPoints = 0): SystemName {
  const name = names.find(([sign]) => sign.test(userAgent))?.[1] ?? 'other'
  return name === 'macOS' && touchPoints > 1 ? 'iOS' : name
}

/**
 * When the page was hidden, the browser allows the screen to sleep again. So this asks again each time the page comes
 * back.
 */
export function keepScreenOn() {
  const ask = () => {
    if (!document.hidden) navigator.wakeLock?.request('screen').catch(() => {})
  }
  ask()
  document.addEventListener('visibilitychange', ask)
}

export function onForeground(run: () => void): Cancel {
  const look = () => {
    if (!document.hidden) run()
  }
  document.addEventListener('visibilitychange', look)
  return () => document.removeEventListener('visibilitychange', look)
}
