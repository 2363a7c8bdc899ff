/** Nations of accounts, with the servers' codes. */
export const NationCode = {
  Japan: 'JA',
  Korea: 'KS',
  Russia: 'RS',
  Ukraine: 'UP',
  Belarus: 'BY',
  Germany: 'DE',
  Poland: 'PL',
  Taipen: 'TW',
  Sec: 'CZ',
} as const
export type NationCode = (typeof NationCode)[keyof typeof NationCode]

/** There is no flag for Belarus. It gets the first one, like an unknown code. */
const nations: Partial<Record<string, { name: string; flag: number }>> = {
  [NationCode.Belarus]: { name: 'Belarus', flag: 0 },
  [NationCode.Russia]: { name: 'Nga', flag: 1 },
  [NationCode.Ukraine]: { name: 'Ukraina', flag: 2 },
  [NationCode.Germany]: { name: 'Đức', flag: 3 },
  [NationCode.Japan]: { name: 'Nhật Bản', flag: 4 },
  [NationCode.Poland]: { name: 'Ba Lan', flag: 5 },
  [NationCode.Taipen]: { name: 'Đài Loan', flag: 6 },
  [NationCode.Sec]: { name: 'Cộng hoà Séc', flag: 7 },
  [NationCode.Korea]: { name: 'Hàn Quốc', flag: 8 },
}

/** Index of the flag in the lobby's list of flags. */
export const getIndexByNation = (code: string) => nations[code]?.flag ?? 0

export const getNationByNationCode = (code: string) => nations[code]?.name ?? ''
