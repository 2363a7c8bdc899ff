/*
 * Drives a real input in the browser to check how `MoneyBox` handles deleted dots and pasted
 * amounts.
 */
import { beforeAll, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { openStage } from '#core/testing'
import { stage } from '#engine/stage'
import { moneyBox } from './moneyBox'

beforeAll(() => openStage())

test('keys delete the digits on both sides of a dot, and pasted amounts may have other separators', async () => {
  const box = moneyBox({ placeholder: 'Số tiền' })
  stage.root.add(box)
  const input = document.querySelector<HTMLInputElement>('input[placeholder="Số tiền"]')!
  box.amount = 1_234_567
  input.focus()
  const press = async (key: string, cursor: number) => {
    input.setSelectionRange(cursor, cursor)
    await userEvent.keyboard(`{${key}}{${key}}`)
    return box.text
  }
  // Backspace first removes a dot, so the 4 before it goes too: 123.567. The second one removes
  // the 3.
  expect(await press('Backspace', '1.234.'.length)).toBe('12.567')
  expect(await press('Delete', '12'.length)).toBe('127')
  // Setting `value` from a script fires no event, so the field would not notice the text without
  // this one.
  const paste = (text: string) => {
    input.value = text
    input.dispatchEvent(new InputEvent('input', { inputType: 'insertFromPaste' }))
    return box.amount
  }
  const millions = [
    '1,000,000',
    '1 000 000',
    '1.000.000',
    '1.000.000,00',
    '1,000,000.5',
    '1 000 000,00 đ',
    '1000000,00',
    '1000000.00',
    '1 000 000.00',
  ]
  for (const text of millions) expect([text, paste(text)]).toEqual([text, 1_000_000])
})
