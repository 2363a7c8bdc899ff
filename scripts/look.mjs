// Takes a picture of a screen: npm run look -- <scene | address> [out.png] [1398x786] [step ...]
// Steps: "press=ĐĂNG NHẬP" "fill=Mật khẩu|demo123456" "click=100,200" "wait=500" "shot=/tmp/a.png" "captcha"
// Scenes are those of the stage page on a running dev server (npm run dev). LOOK_SERVER can name another server.
// The steps start when the screen is ready. LOOK_WAIT adds a pause in milliseconds.
import { chromium as browser } from 'playwright'
import { chromium } from './chromium.mjs'
import { scenes } from './names.mjs'

const [target = '', out = '/tmp/look.png', size = '1398x786', ...steps] = process.argv.slice(2)
const server = process.env.LOOK_SERVER ?? 'http://127.0.0.1:5173'

function addressOf(scene) {
  const [, file] = scenes().find(([name]) => name === scene) ?? []
  if (file) return `${server}/stage.html?a11y=1&scene=${scene}&file=${file}`
  console.error(
    `No scene "${scene}". There are:\n${scenes()
      .map(([name]) => name)
      .join(' ')}`,
  )
  process.exit(1)
}

const address = target.startsWith('http') ? target : addressOf(target)
const [width, height] = size.split('x').map(Number)

const window = await browser.launch({ executablePath: chromium() })
const page = await window.newPage({ viewport: { width, height } })
page.on('pageerror', error => console.log('error:', error.stack))
page.on('console', message => {
  if (!message.text().includes('GL Driver')) console.log(`${message.type()}:`, message.text())
})

/** The title of a button is its caption. Some add the shown value after a colon. */
const captioned = name => new RegExp(`^${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}($|: )`)

const take = {
  press: async name => {
    const button = page.getByTitle(captioned(name)).last()
    await button.focus({ timeout: 30_000 })
    await button.click({ timeout: 30_000 })
  },
  fill: text => {
    const [label, value] = text.split('|')
    return page.getByLabel(label, { exact: true }).last().fill(value, { timeout: 30_000 })
  },
  click: at => page.mouse.click(...at.split(',').map(Number)),
  wait: ms => page.waitForTimeout(Number(ms)),
  shot: path => page.screenshot({ path }),
  eval: async code => console.log(await page.evaluate(code)),
  /** Reads the newest captcha from the sandbox and types it into the field. */
  captcha: async () => {
    const reply = await fetch(new URL('/sandbox/captcha', address), { method: 'POST', body: '{}' })
    const text = await reply.json()
    await page.getByLabel('Mã captcha').last().fill(String(text))
  },
}

await page.goto(address)
/** Runs in the page. It returns true when the screen is ready. Pages without a game are ready at once. */
const stands = () =>
  !document.getElementById('game') ||
  ['ready', 'failed'].includes(document.title) ||
  performance.getEntriesByName('lobby').length > 0
await page.waitForFunction(stands, undefined, { timeout: 90_000 })
await page.waitForTimeout(Number(process.env.LOOK_WAIT ?? 1000))
try {
  for (const step of steps) {
    const [name, ...rest] = step.split('=')
    await take[name](rest.join('='))
  }
} catch (error) {
  console.log('failed:', String(error).split('\n')[0])
}
await page.screenshot({ path: out })
await window.close()
