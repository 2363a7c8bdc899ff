/** Operators of phone cards, by the payment host's codes. */
export const CardOperatorCode = {
  VIETTEL: 'VT',
  MOBIFONE: 'Mobi',
  VINAPHONE: 'Vina',
  ZING: 'ZING',
  VCOIN: 'VCOIN',
} as const
export type CardOperatorCode = (typeof CardOperatorCode)[keyof typeof CardOperatorCode]

/** The same operators as players read them. */
export const CardType = {
  VIETTEL: 'VIETTEL',
  MOBIFONE: 'MOBIFONE',
  VINAPHONE: 'VINAPHONE',
  ZING: 'ZING',
  VCOIN: 'VCOIN',
} as const
export type CardType = (typeof CardType)[keyof typeof CardType]

const operators = ['VIETTEL', 'MOBIFONE', 'VINAPHONE'] as const

/** Histories carry longer codes that hold the operator's. An unknown code is shown as it came. */
export function getCardTypeByCode(code: string): string {
  const operator = operators.find(name => code.includes(CardOperatorCode[name]))
  return operator ? CardType[operator] : code
}
