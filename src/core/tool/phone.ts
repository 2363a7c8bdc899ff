import { device } from '#engine/device'

/** Returns true when the text was really copied. */
export const copyToClipboard = (text: string): Promise<boolean> => device.copyText(text)

/** Marks this device with the player's data, so that he gets his push messages. */
export function sendTagOneSignal(accountId: string | number, displayName: string) {
  if (!device.isNative || device.system !== 'Android') return
  device.sendTag('AccountID', String(accountId))
  device.sendTag('AccountName', displayName)
}

/** `crypto.randomUUID` is missing on pages without https. */
export function generateUUID(): string {
  const hex = Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => byte.toString(16).padStart(2, '0')).join(
    '',
  )
  return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-a${hex.slice(17, 20)}-${hex.slice(20)}`
}
