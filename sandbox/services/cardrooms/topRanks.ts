import { someNames } from '../../names'

/** Some servers send the amount as text. */
export const topRanks = () =>
  someNames(20).map((DisplayName, at) => {
    const Award = Math.floor(96_000_000 / (at + 1) ** 0.8 / 1000) * 1000
    return { ServiceID: 1 + (at % 3), DisplayName, Award, AwardFormat: Award.toLocaleString('vi-VN') }
  })
