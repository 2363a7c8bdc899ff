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

/** The name of the gate of a bet. */
export const betText = (gate: number | string) => bets[Number(gate)] ?? ''

/** The name of a result. The server sends the numbers of the winning gates, such as "1,2". */
export function resultText(gates: string | null | undefined) {
  if (!gates) return ''
  const won = gates.split(',').map(Number)
  const side = won.includes(XXGate.ODD) ? 'LẺ' : 'CHẴN'
  // If only one gate has won, two coins were black and two were white.
  if (won.length === 1) return 'CHẴN (2 ĐEN, 2 TRẮNG)'
  return side + won.map(gate => details[gate] ?? '').join('')
}
