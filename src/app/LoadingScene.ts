import type { UpdateScreen } from '#core/update/HotUpdate'

const scene = document.getElementById('loading')!
const bar = scene.querySelector<HTMLElement>('.bar')!
const fill = scene.querySelector<HTMLElement>('.fill')!
const text = scene.querySelector<HTMLElement>('.text')!

/** The loading picture. The page shows it before the scripts are loaded, and it disappears when the lobby is ready. */
export const LoadingScene = {
  show(progress) {
    const percent = `${Math.round(progress * 100)}%`
    fill.style.width = percent
    text.textContent = percent
  },

  say(message) {
    text.textContent = message
  },

  /** A button in place of the progress bar, until it is pressed. */
  offerRetry(message, retry) {
    const again = document.createElement('button')
    again.textContent = 'Thử lại'
    again.onclick = () => {
      again.replaceWith(bar)
      retry()
    }
    text.textContent = message
    bar.replaceWith(again)
  },

  close() {
    scene.remove()
  },
} satisfies UpdateScreen & { close(): void }
