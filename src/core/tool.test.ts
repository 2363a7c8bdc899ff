/*
 * Checks the functions of `Tool`, largely with tables of inputs and expected texts. Many of them
 * are pure and need no preparation. The test of local dates freezes the clock, and the device
 * tests replace storage and tags through `useDevice`; both are undone afterwards, so that later
 * tests see the real ones.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { useDevice } from '#engine/device'
import { Tool } from './tool'

describe('amounts', () => {
  // `formatMoneyToKMB` cuts the amount without its sign, so -1500 gives -1.5K. The three after it
  // round down with the sign: -1500 / 1000 is -1.5 and becomes -2K. They also set dots only from
  // five digits on, hence 1234M but 12.345K.
  it.each([
    [999, '999', '999', '999', '999', '999'],
    [1000, '1.000', '1K', '1K', '1000', '1000'],
    [1010, '1.010', '1.01K', '1K', '1010', '1010'],
    [1100, '1.100', '1.1K', '1K', '1100', '1100'],
    [12345, '12.345', '12.34K', '12K', '12.345', '12.345'],
    [999999, '999.999', '999.99K', '999K', '999.999', '999.999'],
    [1000000, '1.000.000', '1M', '1M', '1M', '1000K'],
    [1999999, '1.999.999', '1.99M', '1M', '1M', '1999K'],
    [12345678, '12.345.678', '12.34M', '12M', '12M', '12.345K'],
    [1234567890, '1.234.567.890', '1.23B', '1234M', '1234M', '1234M'],
    [-1500, '-1.500', '-1.5K', '-2K', '-1500', '-1500'],
    [-2500000, '-2.500.000', '-2.5M', '-3M', '-3M', '-2500K'],
  ])('%i', (value, ...texts) => {
    const { formatNumber, formatMoneyToKMB, formatNumberK, formatNumberM, formatNumberKTX } = Tool
    // The order must match the columns of the table above.
    const formats = [formatNumber, formatMoneyToKMB, formatNumberK, formatNumberM, formatNumberKTX]
    expect(formats.map(format => format(value))).toEqual(texts)
  })

  // Numbers lose their decimals, and texts are read up to the first character that is no digit, so
  // '1.234' gives 1. Zero is an amount and stays visible, while null and an empty text show
  // nothing.
  it.each([
    [0, '0'],
    ['0', '0'],
    [null, ''],
    ['', ''],
    [Number.NaN, ''],
    [1234.99, '1.234'],
    [-0.5, '0'],
    ['1.234', '1'],
    ['12abc', '12'],
    ['abc', 'NaN'],
  ])('reads %j as "%s"', (value, text) => {
    expect(Tool.formatNumber(value)).toBe(text)
  })

  it('does not shorten thousands when K is not allowed', () => {
    // With K excluded no unit fits, so the full number is shown. The million below still gets its
    // unit: 1234567 / 10000 is cut to 123 hundredths, which is 1.23M.
    expect(Tool.formatMoneyToKMB(123456, false)).toBe('123.456')
    expect(Tool.formatMoneyToKMB(1234567, false)).toBe('1.23M')
  })

  it('reads an amount that a player has typed', () => {
    // The dots must go before parsing, which would otherwise stop at the first one and return 1.
    // An empty field gives NaN, so callers have to check for it.
    expect(Tool.removeDot('+1.234.567')).toBe(1234567)
    expect(Tool.removeDot('')).toBeNaN()
  })
})

describe('times', () => {
  afterEach(() => vi.useRealTimers())

  // Negative times count as zero. 200000 seconds are 55 hours, so two days (172800) are taken off
  // and the remaining 27200 seconds give 07:33:20.
  it.each([
    [-5, '00:00:00', '00:00:00'],
    [3725.9, '01:02:05', '01:02:05'],
    [86399, '23:59:59', '23:59:59'],
    [86400, '24:00:00', '1N 00:00:00'],
    [200000, '55:33:20', '2N 07:33:20'],
    [360000, '100:00:00', '4N 04:00:00'],
  ])('%d seconds', (seconds, time, withDay) => {
    expect(Tool.convertSecondToTime(seconds)).toBe(time)
    expect(Tool.convertSecondToTimeWithDay(seconds)).toBe(withDay)
  })

  // The digits are copied from the text without a `Date`, so neither the "Z" nor the time zone of
  // the computer changes the result. Fractions of a second are ignored.
  it.each(['2024-03-05T07:08:09', '2024-03-05T07:08:09.123', '2024-03-05T07:08:09Z'])(
    "shows the servers' clock: %s",
    text => {
      expect(Tool.convertUTCTime(text)).toBe('05-03-2024 07:08')
      expect(Tool.convertUTCTime2(text)).toBe('07:08:09')
      expect(Tool.convertUTCTimeNew(text)).toBe('07:08:09\n05-03-2024')
      expect(Tool.convertUTCDate(text)).toBe('05-03-2024')
    },
  )

  // The space or line break between the two empty parts must be trimmed away too.
  it('shows nothing when the server has sent no time', () => {
    expect([Tool.convertUTCTime(null), Tool.convertUTCTimeNew(''), Tool.convertUTCDate('?')]).toEqual(['', '', ''])
  })

  it('counts days back into the month before', () => {
    // Month 2 is March, and 2024 is a leap year, so one day back is 29 February.
    vi.useFakeTimers({ now: new Date(2024, 2, 1, 1, 5) })
    expect(Tool.getLocalDateNow()).toBe('2024-03-01')
    expect(Tool.getLocalDateNow(2)).toBe('2024-02-28')
    expect(Tool.getLocalDateNow2(1)).toBe('02/29/2024')
    // The argument counts hours here, not days: two hours before 01:05 is 23:05 of the day before.
    expect(Tool.getLocalDateNow3(2)).toBe('23:05 29/02/2024')
    expect(Tool.getLocalMonth()).toBe(3)
    expect(Tool.formatDate(new Date())).toBe('01/03/2024')
  })
})

// Empty means that the parameter is there without a value, null that it is missing or cannot be
// decoded, as with a lone "%". The brackets in `a[0]` have to be escaped, or the pattern would
// read them as a set of characters.
it.each([
  ['b', '?a=1&b=2', '2'],
  ['a', '?a&b=2', ''],
  ['a', '?a=&b=2', ''],
  ['a', '?a=a+b%21#end', 'a b!'],
  ['a[0]', '?a[0]=1', '1'],
  ['a', '?ba=1', null],
  ['a', '?a=100%', null],
  ['a', '', null],
])('finds the parameter %s in "%s"', (name, query, value) => {
  expect(Tool.getParameterByName(name, `https://portal.example/${query}`)).toBe(value)
})

describe('on a device', () => {
  const kept = new Map<string, string>()
  const tags: string[][] = []
  let restore: () => void
  beforeEach(() => {
    restore = useDevice({
      storage: {
        get: key => kept.get(key) ?? null,
        set: (key, value) => void (value === null ? kept.delete(key) : kept.set(key, value)),
      },
      sendTag: (key, value) => void tags.push([key, value]),
    })
  })
  afterEach(() => restore())

  // Readers get the text 'false', which counts as true in a condition, so they must compare it
  // with the word.
  it('stores switches and numbers as text, and deletes a key with null', () => {
    Tool.setItem('@Sound', false)
    Tool.setItem('@TimeGetOTP', 0)
    expect([Tool.getItem('@Sound'), Tool.getItem('@TimeGetOTP')]).toEqual(['false', '0'])
    Tool.setItem('@Sound', null)
    expect(Tool.getItem('@Sound')).toBeNull()
  })

  it('marks the device only in a native Android app', () => {
    Tool.sendTagOneSignal(7, 'An')
    expect(tags).toEqual([])
    // Adds to the device from `beforeEach`: its `sendTag` still fills `tags`.
    useDevice({ isNative: true, system: 'Android' })
    Tool.sendTagOneSignal(7, 'An')
    expect(tags).toEqual([
      ['AccountID', '7'],
      ['AccountName', 'An'],
    ])
  })

  it('returns whether the text was really copied', async () => {
    useDevice({ copyText: async () => false })
    expect(await Tool.copyToClipboard('a')).toBe(false)
  })
})

// Codes are compared without trimming or changing case, so 'BIDV ' with its space is a code of its
// own and 'bidv' is unknown.
it('knows the banks by exactly the codes that the servers send', () => {
  expect(['BIDV ', 'MB', 'MB ', 'PVCOM', 'bidv'].map(Tool.getIndexSpriteFrameBank)).toEqual([2, 4, 4, 15, -1])
})

it('removes parts of texts and lists', () => {
  expect(Tool.listToMatrix([1, 2, 3, 4, 5, 6, 7], 3)).toEqual([[1, 2, 3], [4, 5, 6], [7]])
  expect(Tool.arrUnique([3, 1, 3, 2, 1])).toEqual([3, 1, 2])
  expect(Tool.removeStr('a\r\nb\r\nc', '\r\n')).toBe('abc')
  expect([Tool.rtrim('1.500', '0'), Tool.rtrim('000', '0'), Tool.rtrim('', '0')]).toEqual(['1.5', '', ''])
  // When both objects have a key, the value of the first one stays.
  expect(Tool.mergeJSON({ a: 1 }, { a: 2, b: 3 })).toEqual({ a: 1, b: 3 })
})

it('shuffles without losing an item, and never returns the upper limit', () => {
  const list = Array.from({ length: 50 }, (_, index) => index)
  // `shuffle` changes the list it gets, so it works on a copy and `list` remains for the
  // comparison.
  expect(Tool.shuffle([...list]).sort((a, b) => a - b)).toEqual(list)
  // With 500 draws from two values, it is practically impossible that one of them never comes.
  const drawn = new Set(Array.from({ length: 500 }, () => Tool.getRandomFromTo(2, 4)))
  expect([...drawn].sort()).toEqual([2, 3])
})

it('creates ids in the usual form, each only once', () => {
  const ids = Array.from({ length: 100 }, Tool.generateUUID)
  expect(new Set(ids).size).toBe(100)
  // The third group must start with 4 and the fourth with 8, 9, a or b. `generateUUID` sets 4 and
  // a there, and the other digits are random.
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
})
