// Looks at a screen: npm run look -- <scene | address> [out.png] [1398x786] [step ...]
// Steps: "press=ĐĂNG NHẬP" "fill=Mật khẩu|demo123456" "click=100,200" "wait=500" "shot=/tmp/a.png" "captcha"
// A bare scene name opens the stage page of a running dev server (npm run dev); LOOK_SERVER names another one.
import { chromium as browser } from 'playwright'
import { chromium } from './chromium.mjs'

const [target = '', out = '/tmp/look.png', size = '1398x786', ...steps] = process.argv.slice(2)
const server = process.env.LOOK_SERVER ?? 'http://127.0.0.1:5173'
const address = target.startsWith('http') ? target : `${server}/stage.html?a11y=1&scene=${target}`
const [width, height] = size.split('x').map(Number)

const window = await browser.launch({ executablePath: chromium() })
const page = await window.newPage({ viewport: { width, height } })
page.on('pageerror', error => console.log('error:', error.stack))
page.on('console', message => {
  if (!message.text().includes('GL Driver')) console.log(`${message.type()}:`, message.text())
})

/** A button's title is its caption, and sometimes what it shows after a colon. */
const captioned = name => new RegExp(`^${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}($|: )`)

const take = {
  press: async name => {
    const button = page.getByTitle(captioned(name)).last()
    await button.focus({ timeout: 5000 })
    await button.click({ timeout: 5000 })
  },
  fill: text => {
    const [label, value] = text.split('|')
    return page.getByLabel(label, { exact: true }).last().fill(value, { timeout: 5000 })
  },
  click: at => page.mouse.click(...at.split(',').map(Number)),
  wait: ms => page.waitForTimeout(Number(ms)),
  shot: path => page.screenshot({ path }),
  eval: async code => console.log(await page.evaluate(code)),
  /** Reads the newest captcha from the sandbox and types it. */
  captcha: async () => {
    const reply = await fetch(new URL('/sandbox/captcha', address), { method: 'POST', body: '{}' })
    const text = await reply.json()
    await page.getByLabel('Mã captcha').last().fill(String(text))
  },
}

await page.goto(address)
await page.waitForTimeout(Number(process.env.LOOK_WAIT ?? 2000))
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
