import { device } from '#engine/device'

const scene = document.getElementById('loading')!
const fill = scene.querySelector<HTMLElement>('.fill')!
const text = scene.querySelector<HTMLElement>('.text')!

const failedText = 'Không tải được dữ liệu. Vui lòng thử lại!'

/** The page's own first picture: it stands before any script has loaded, and goes when the lobby is there. */
export const LoadingScene = {
  /** 0 to 1. */
  show(progress: number) {
    const percent = `${Math.round(progress * 100)}%`
    fill.style.width = percent
    text.textContent = percent
  },

  /** Offers another try in place of the bar. */
  fail() {
    const again = document.createElement('button')
    again.textContent = 'Thử lại'
    again.onclick = () => device.page.reload()
    text.textContent = failedText
    fill.parentElement!.replaceWith(again)
  },

  close() {
    scene.style.opacity = '0'
    scene.style.pointerEvents = 'none'
    scene.addEventListener('transitionend', () => scene.remove())
  },
}
