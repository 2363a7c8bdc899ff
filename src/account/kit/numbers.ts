/** Shows only the last three digits of a phone number. */
export const maskedNumber = (number: string) => `*******${number.slice(-3)}`

/** Countries of phone numbers: the text in the menu, and the digits before the number. */
export const areas = [
  { value: '886', text: '+886(Đài Loan)' },
  { value: '82', text: '+82(Hàn Quốc)' },
  { value: '81', text: '+81(Nhật Bản)' },
  { value: '84', text: '+84(Việt Nam)' },
  { value: '', text: 'Khác' },
] as const
export type Area = (typeof areas)[number]['value']

/** The number with the code of its country, which replaces the first 0. */
export const fullNumber = (area: Area, number: string) => (area ? area + number.replace(/^0/, '') : number)
