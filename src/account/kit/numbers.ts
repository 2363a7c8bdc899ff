/** Enough of a linked number for its owner to know it by. */
export const maskedNumber = (number: string) => `*******${number.slice(-3)}`

/** Where a phone number is registered: what the player chooses, and the digits that go in front. */
export const areas = [
  { value: '886', text: '+886(Đài Loan)' },
  { value: '82', text: '+82(Hàn Quốc)' },
  { value: '81', text: '+81(Nhật Bản)' },
  { value: '84', text: '+84(Việt Nam)' },
  { value: '', text: 'Khác' },
] as const
export type Area = (typeof areas)[number]['value']

/** A number as it is dialled from abroad: the area takes the place of the leading 0. */
export const fullNumber = (area: Area, number: string) => (area ? area + number.replace(/^0/, '') : number)
