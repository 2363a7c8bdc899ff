import type { Clip, Key } from '#engine/clips'
import { type FigureData, figure } from '#engine/figure'
import { stack } from '#engine/layout'
import { picture } from '#engine/widgets/picture'

/** Seconds between two flashes of the light. */
const pause = 4
const breath: readonly Key[] = [
  [0, 0],
  [0.7, 255],
  [1.6, 0],
  [pause, 0],
]
const flare: readonly Key[] = [
  [0, 0],
  [0.25, 255],
  [1, 0],
]
const dark: readonly Key[] = [[0, 0]]

/** A movement of the lights. Lights without keys stay dark. */
function clip(seconds: number, lights: Readonly<Record<string, readonly Key[]>>, names: readonly string[]): Clip {
  return { seconds, tracks: names.map(path => ({ path, property: 'opacity', keys: lights[path] ?? dark })) }
}

const light = (name: string, width: number, height: number, x: number) =>
  picture('glow', { name, width, height, x, tint: '#ffc45a', opacity: 0 })

const topNames = ['Lights/Login', 'Lights/Balance']

/** A light behind the sign-in button, and one behind the coin after a sign-in. */
const top: FigureData = {
  draw: () => stack({ name: 'Lights' }, [light('Login', 440, 220, 0), light('Balance', 300, 300, -66)]),
  clips: {
    start_loggedout: clip(1, { 'Lights/Login': flare }, topNames),
    loop_unloggedin: clip(pause, { 'Lights/Login': breath }, topNames),
    start_loggedin: clip(1, { 'Lights/Balance': flare }, topNames),
    loop_loggedin: clip(pause, {}, topNames),
  },
}

const bottomNames = ['Lights/TopUp']

/** A light behind the gold button, but only for signed-in players. */
const bottom: FigureData = {
  draw: () => stack({ name: 'Lights' }, [light('TopUp', 760, 300, 0)]),
  clips: {
    start_logout: clip(0.1, {}, bottomNames),
    loop_unlogin: clip(pause, {}, bottomNames),
    start_login: clip(1, { 'Lights/TopUp': flare }, bottomNames),
    login_loop: clip(pause, { 'Lights/TopUp': breath }, bottomNames),
  },
}

export const skeletonTop = () => figure(top, { x: 0, pin: { left: 478, top: 52 } })
export const skeletonBottom = () => figure(bottom, { y: 10 })
