/** Operators of phone cards, with the codes of the payment service. */
export const CardOperatorCode = {
  VIETTEL: 'VT',
  MOBIFONE: 'Mobi',
  VINAPHONE: 'Vina',
  ZING: 'ZING',
  VCOIN: 'VCOIN',
} as const
export type CardOperatorCode = (typeof CardOperatorCode)[keyof typeof CardOperatorCode]

/** The names of the same operators, as players read them. */
export const CardType = {
  VIETTEL: 'VIETTEL',
  MOBIFONE: 'MOBIFONE',
  VINAPHONE: 'VINAPHONE',
  ZING: 'ZING',
  VCOIN: 'VCOIN',
} as const
export type CardType = (typeof CardType)[keyof typeof CardType]

const operators = ['VIETTEL', 'MOBIFONE', 'VINAPHONE'] as const

/** Histories have longer codes, which contain the operator's code. An unknown code is returned unchanged. */
export function getCardTypeByCode(code: string): string {
  const operator = operators.find(name => code.includes(CardOperatorCode[name]))
  return operator ? CardType[operator] : code
}
