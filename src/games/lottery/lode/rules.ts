import type { Check } from '#core/kit/form'
import { Tool } from '#core/tool'

/** Ways to bet, by the server's numbers. */
export const LodeType = { DE: 1, DE_DAU: 2, DE_CUOI: 3, LO: 4, XIEN2: 5, XIEN3: 6, XIEN4: 7 } as const
export type LodeType = (typeof LodeType)[keyof typeof LodeType]

export interface WayToBet {
  title: string
  /** From 0 on; with a hundred of them each is written with two digits. */
  numbers: 10 | 100
  most: number
  /** All numbers together are one bet: as many as `most`, for one stake. */
  together: boolean
  minimum: number
}

const each = { numbers: 100, most: 10, together: false, minimum: 5000 } as const
const digit = { ...each, numbers: 10 } as const
const together = { ...each, together: true } as const

export const waysToBet: Readonly<Record<LodeType, WayToBet>> = {
  [LodeType.DE]: { ...each, title: 'Đề', minimum: 1000 },
  [LodeType.DE_DAU]: { ...digit, title: 'Đề đầu' },
  [LodeType.DE_CUOI]: { ...digit, title: 'Đề cuối' },
  [LodeType.LO]: { ...each, title: 'Lô' },
  [LodeType.XIEN2]: { ...together, title: 'Xiên 2', most: 2 },
  [LodeType.XIEN3]: { ...together, title: 'Xiên 3', most: 3 },
  [LodeType.XIEN4]: { ...together, title: 'Xiên 4', most: 4 },
}

export interface Bet {
  type: LodeType
  /** In the order in which they were chosen. */
  numbers: readonly number[]
  /** For each number, or for all together. */
  stake: number
}

export const digitsOf = (type: LodeType) => (waysToBet[type].numbers === 10 ? 1 : 2)

export const writeNumber = (type: LodeType, number: number) => String(number).padStart(digitsOf(type), '0')

/** As the server takes them: "05,37". */
export const writeNumbers = ({ type, numbers }: Pick<Bet, 'type' | 'numbers'>) =>
  numbers.map(number => writeNumber(type, number)).join(',')

export const totalOf = ({ type, numbers, stake }: Bet) => (waysToBet[type].together ? stake : stake * numbers.length)

/** What has to hold before a bet can be confirmed, in the order in which the player is told. */
export function checksOf(type: LodeType, numbers: readonly number[], stake: number | null, balance: number): Check[] {
  const { most, together, minimum } = waysToBet[type]
  return [
    [numbers.length > 0, 'VUI LÒNG CHỌN SỐ!'],
    [stake !== null, 'VUI LÒNG NHẬP TIỀN CƯỢC!'],
    [Number(stake) >= minimum, `TIỀN CƯỢC TỐI THIỂU ${Tool.formatNumber(minimum)}!`],
    [!together || numbers.length === most, `VUI LÒNG CHỌN ${most} SỐ!`],
    [Number(stake) <= balance, 'SỐ DƯ KHÔNG ĐỦ!'],
  ]
}
