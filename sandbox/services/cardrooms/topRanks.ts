import { someNames } from '../taixiu/crowd'

/** Amounts come as text. */
export const topRanks = () =>
  someNames(20).map((DisplayName, at) => ({
    ServiceID: 1 + (at % 3),
    DisplayName,
    AwardFormat: (Math.floor(96_000_000 / (at + 1) ** 0.8 / 1000) * 1000).toLocaleString('vi-VN'),
  }))
