import type { Check } from '#core/kit/form'
import { Tool } from '#core/tool'

/** The ways to bet, with the server's numbers. */
export const LodeType = { DE: 1, DE_DAU: 2, DE_CUOI: 3, LO: 4, XIEN2: 5, XIEN3: 6, XIEN4: 7 } as const
export type LodeType = (typeof LodeType)[keyof typeof LodeType]

export interface WayToBet {
  title: string
  /** How many numbers there are. They begin with 0. If there are 100, each is written with two digits. */
  numbers: 10 | 100
  most: number
  /** True if all numbers together are one bet with one stake. Then the player has to choose exactly `most` numbers. */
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
  /** In the order in which the player has chosen them. */
  numbers: readonly number[]
  /** The stake for each number, or for all together. */
  stake: number
}

export const digitsOf = (type: LodeType) => (waysToBet[type].numbers === 10 ? 1 : 2)

export const writeNumber = (type: LodeType, number: number) => String(number).padStart(digitsOf(type), '0')

/** Writes the numbers for the server, such as "05,37". */
export const writeNumbers = ({ type, numbers }: Pick<Bet, 'type' | 'numbers'>) =>
  numbers.map(number => writeNumber(type, number)).join(',')

export const totalOf = ({ type, numbers, stake }: Bet) => (waysToBet[type].together ? stake : stake * numbers.length)

/** The conditions for a bet. The player sees the text of the first one that is not met. */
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
