export interface Browser {
  name: string
  version: string
}

/** Most browsers also give the names of others. The first match in this order is the right one. */
const browsers: readonly [name: string, sign: RegExp][] = [
  ['Edge', /Edg\w*\/([\d.]+)/],
  ['Opera', /OPR\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
]

export function browserOf(userAgent: string): Browser {
  for (const [name, sign] of browsers) {
    const version = sign.exec(userAgent)?.[1]
    if (version) return { name, version }
  }
  return { name: '', version: '' }
}

export const systemVersionOf = (userAgent: string): string =>
  /(?:Windows NT|Android|OS X|OS) ([\d._]+)/.exec(userAgent)?.[1]?.replaceAll('_', '.') ?? ''
