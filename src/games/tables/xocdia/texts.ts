import { XXGate } from './rules'

const bets: Readonly<Record<number, string>> = {
  [XXGate.ODD]: 'LẺ',
  [XXGate.THREE_UP]: 'LẺ (3 ĐEN)',
  [XXGate.THREE_DOWN]: 'LẺ (3 TRẮNG)',
  [XXGate.EVEN]: 'CHẴN',
  [XXGate.FOUR_UP]: 'CHẴN (4 ĐEN)',
  [XXGate.FOUR_DOWN]: 'CHẴN (4 TRẮNG)',
}

const details: Readonly<Record<number, string>> = {
  [XXGate.THREE_UP]: ' (3 ĐEN, 1 TRẮNG)',
  [XXGate.THREE_DOWN]: ' (3 TRẮNG, 1 ĐEN)',
  [XXGate.FOUR_UP]: ' (4 ĐEN)',
  [XXGate.FOUR_DOWN]: ' (4 TRẮNG)',
}

/** Where a bet lay, by its gate. */
export const betText = (gate: number | string) => bets[Number(gate)] ?? ''

/** What came out, by the winning gates as the server writes them: "1,2". */
export function resultText(gates: string | null | undefined) {
  if (!gates) return ''
  const won = gates.split(',').map(Number)
  const side = won.includes(XXGate.ODD) ? 'LẺ' : 'CHẴN'
  // An even result without a second gate is two and two.
  if (won.length === 1) return 'CHẴN (2 ĐEN, 2 TRẮNG)'
  return side + won.map(gate => details[gate] ?? '').join('')
}
