/*
 * Opens the operator's pages of the sandbox in turn, fills their empty fields, presses each submit
 * button and expects status 200.
 */
import type { Response } from 'playwright'
import { expect, test } from 'vitest'
import { usePortal } from './player'

const portal = usePortal()

/** The pages with forms, and the fields that are empty at first. */
const pages = { '': { game: 'taixiu' }, otp: { account: 'otp01' }, md5: { text: '1-2-3' } }

/** The pages read these again and again. */
const readings = ['state', 'accounts', 'calls', 'captcha', 'payments', 'codes']
/**
 * The wait at a click must skip the answers to this polling, or it would take one of them for the
 * answer to the button.
 */
const isOrder = (answer: Response) => !readings.some(name => answer.url().endsWith(`/sandbox/${name}`))

test("the sandbox accepts every form of the operator's pages", async () => {
  const { page } = await portal.enter()
  for (const [name, fields] of Object.entries(pages)) {
    await page.goto(`${portal.address}/sandbox/${name}`, { waitUntil: 'networkidle' })
    for (const [field, text] of Object.entries(fields)) await page.locator(`[name="${field}"]`).last().fill(text)
    const buttons = await page.locator('form [type="submit"]').all()
    // A page without buttons would otherwise pass, because the loop would not run.
    expect(buttons).not.toEqual([])
    for (const button of buttons) {
      const [answer] = await Promise.all([page.waitForResponse(isOrder), button.click()])
      expect(answer.status(), `${await button.textContent()}: ${await answer.text()}`).toBe(200)
    }
  }
})
