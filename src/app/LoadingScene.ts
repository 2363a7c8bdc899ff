import type { UpdateScreen } from '#core/update/HotUpdate'
import { afterMs } from '#engine/wallclock'

const scene = document.getElementById('loading')!
const part = (name: string) => scene.querySelector<HTMLElement>(name)!
const bar = part('.bar')
const fill = part('.fill')
const percent = part('.percent')
const text = part('.text')
const again = part('button')

/** Milliseconds, as in `index.html`. */
const fadeTime = 250

/** The loading picture. The page shows it before the scripts are loaded, and it fades away when the lobby is ready. */
export const LoadingScene = {
  show(progress) {
    const value = `${Math.round(progress * 100)}%`
    fill.style.width = value
    percent.textContent = value
  },

  say(message) {
    text.textContent = message
  },

  /** A message in place of the progress bar. */
  giveUp(message: string) {
    text.textContent = message
    bar.hidden = true
  },

  /** A button in place of the progress bar, until it is pressed. */
  offerRetry(message, retry) {
    LoadingScene.giveUp(message)
    again.hidden = false
    again.onclick = () => {
      again.hidden = true
      bar.hidden = false
      text.textContent = ''
      retry()
    }
  },

  close() {
    // The lobby below can be used at once.
    scene.style.pointerEvents = 'none'
    scene.style.opacity = '0'
    afterMs(fadeTime, () => scene.remove())
  },
} satisfies UpdateScreen & { giveUp(message: string): void; close(): void }
