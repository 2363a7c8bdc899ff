import type { UpdateScreen } from '#core/update/HotUpdate'

const scene = document.getElementById('loading')!
const bar = scene.querySelector<HTMLElement>('.bar')!
const fill = scene.querySelector<HTMLElement>('.fill')!
const text = scene.querySelector<HTMLElement>('.text')!

/** The page's own first picture: it stands before any script has loaded, and goes when the lobby is there. */
export const LoadingScene = {
  show(progress) {
    const percent = `${Math.round(progress * 100)}%`
    fill.style.width = percent
    text.textContent = percent
  },

  say(message) {
    text.textContent = message
  },

  /** The button stands in place of the bar until it is pressed. */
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
    scene.style.opacity = '0'
    scene.style.pointerEvents = 'none'
    scene.addEventListener('transitionend', () => scene.remove())
  },
} satisfies UpdateScreen & { close(): void }
