/*
 * Checks the analytics events at the point where they are handed to `rec`, so the whole path from
 * the public `DDNA` functions through `record` runs for real. The controllers hold the player's
 * state and are shared by the tests, so it is set anew before each one. Most tests call one
 * function and compare the last event, and tables cover the variants of spins and payments.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AccountInfo } from '#core/account'
import { DDNA } from '#core/analytics'
import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { useDevice } from '#engine/device'
import { faultsDuring } from '#engine/testing'
import { DDNARewardType, DDNAShopName, DDNATransactionName } from './names'
import { type AnalyticsEvent, rec } from './rec'

// With `spy`, the module keeps its real functions and Vitest only notes their calls.
vi.mock('./rec', { spy: true })

/**
 * Contains the events since the last `mockClear`, oldest first.
 */
const events = () => vi.mocked(rec).mock.calls.map(([event]) => event)
const last = () => events().at(-1) as AnalyticsEvent & { eventParams: Record<string, unknown> }

// The guest test clears the login, so the player must be restored here. Clearing the calls lets
// tests count events from zero.
beforeEach(() => {
  vi.mocked(rec).mockClear()
  LoginController.setUserId(7)
  LoginController.setNickname('An')
  LoginController.setLoginResponse({ RankName: 'Vàng', VP: 30 } as AccountInfo)
  BalanceController.updateRealBalance(900)
})
// Runs after a failed test too, so a fixed date cannot reach the next test.
afterEach(() => vi.useRealTimers())

const uuid = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/
/**
 * The same shape that `money` builds for an amount.
 */
const gets = (virtualCurrencyAmount: number) => ({
  virtualCurrencies: [
    { virtualCurrency: { virtualCurrencyName: 'ZOL', virtualCurrencyType: 'PREMIUM', virtualCurrencyAmount } },
  ],
})

// Both events share a session but have their own ids. After `removeSessionId` the next event must
// get a new session.
it('contains the player, the event and the session, which ends with the logout', () => {
  DDNA.gameStarted()
  DDNA.shopEntered(DDNAShopName.TOPUP)
  const [first, second] = events()
  expect(first).toEqual({
    eventName: 'gameStarted',
    userID: '7',
    eventUUID: expect.stringMatching(uuid),
    sessionID: expect.stringMatching(uuid),
    eventParams: { platform: 'WEB', displayName: 'An', userScore: 900, rank: 'Vàng', vp: 30 },
  })
  expect(second!.sessionID).toBe(first!.sessionID)
  expect(second!.eventUUID).not.toBe(first!.eventUUID)
  DDNA.removeSessionId()
  DDNA.gameStarted()
  expect(last().sessionID).not.toBe(first!.sessionID)
})

// A null result passes the check for trial spins and then throws while the parameters are built.
// For the signed-in player that is one isolated fault, and `rec` is not reached. For a guest,
// `record` returns before the parameters are built, so nothing is thrown or sent.
it('sends nothing for a guest, and never throws an error', () => {
  const broken = () => DDNA.spinSummary('4', false, null as never)
  expect(faultsDuring(broken)).toHaveLength(1)
  LoginController.clear()
  DDNA.clientDevice()
  broken()
  expect(events()).toEqual([])
})

const spin = { SpinID: 5, IsJackpot: false, PrizeLines: [1, 2] }
const slot = { ...spin, TotalBet: 2500, TotalPrize: 800 }

// Each row has a title, a game id, the pushed result, the expected parameters, and the expected
// stake and prize. For Kim Cương, "1,3,5,7,9" gives 5 lines, so a stake of 500 is 100 per line,
// and the prize is the 60 of `PaylinePrize`. Its id is a number, while the others are strings.
it.each([
  [
    'a slot',
    '4',
    { SpinData: slot, TotalLine: 25, BetValue: 100, BonusGame: { BonusData: '1' } },
    { game: 'ZEV_ORO', linesBet: 25, numberWinningLines: 2, betPerLine: 100, winBonus: true },
    [2500, 800],
  ],
  [
    'a free spin',
    '2',
    { SpinData: { ...slot, TotalBet: 0, PrizeLines: null }, TotalLine: 25, BetValue: 100 },
    { game: 'RUVADIRU', isFreeSpin: true, winBonus: false, numberWinningLines: 0 },
    [0, 800],
  ],
  [
    'Kim Cương',
    7,
    { ...spin, TotalBet: 500, PaylinePrize: 60, LinesData: '1,3,5,7,9' },
    { game: 'DADER77', linesBet: 5, numberWinningLines: 2, betPerLine: 100, isFreeSpin: false },
    [500, 60],
  ],
  [
    'Mini Poker without a prize',
    '11',
    { ...spin, TotalBet: 100, TotalPrize: 0 },
    { linesBet: 1, numberWinningLines: 0, betPerLine: 100 },
    [100, 0],
  ],
  [
    'Mini Poker with a prize',
    '11',
    { ...spin, TotalBet: 100, TotalPrize: 250 },
    { game: 'MINI_POKER', numberWinningLines: 1 },
    [100, 250],
  ],
  [
    'Divaza Rado',
    '12',
    { ...spin, TotalBet: 100, TotalPrize: 250 },
    { game: 'BLOCK_BUSTER', linesBet: 1, numberWinningLines: 2, betPerLine: 100 },
    [100, 250],
  ],
])('contains the result of a spin: %s', (_, gameId, result, params, [stake, prize]) => {
  DDNA.spinSummary(gameId, true, result)
  expect(last()).toMatchObject({ eventName: 'spinSummary', eventParams: { ...params, isAutoSpin: true, sID: 5 } })
  expect(last().eventParams).toMatchObject({ productsSpent: gets(stake!), productsReceived: gets(prize!) })
  // The trial spin must add nothing, so the count stays at the one event of the first call.
  DDNA.spinSummary(gameId, true, { ...result, IsPlayTry: true })
  expect(events()).toHaveLength(1)
})

// Each row has the type, the name, the call, and what was spent and received. Undefined means that
// the event must not contain that side at all.
it.each([
  ['SALE', 'AGENCY', () => DDNA.cashout(1000), gets(1000), { realCurrency: { realCurrencyAmount: 800 } }],
  ['TRADE', 'TRADE', () => DDNA.trade('Bình', false, 'quà', 50), gets(50), undefined],
  ['PURCHASE', 'VIP', () => DDNA.claimVIP(70), undefined, gets(70)],
  ['PURCHASE', 'VIP_LOAN', () => DDNA.vipSummary(DDNATransactionName.VIP_LOAN, 70), undefined, gets(70)],
  [
    'PURCHASE',
    'BUY_CARROT',
    () => DDNA.buyCarrot(900, 3),
    gets(900),
    { items: [{ item: { itemName: 'CARROT', itemType: 'CARROT', itemAmount: 3 } }] },
  ],
])(
  'contains what the player has paid and received: %s of %s',
  (transactionType, transactionName, act, spent, received) => {
    act()
    const { productsSpent, productsReceived, ...params } = last().eventParams
    expect(last().eventName).toBe('transaction')
    expect(params).toMatchObject({ transactionType, transactionName, platform: 'WEB', displayName: 'An' })
    if (spent) expect(productsSpent).toEqual(spent)
    else expect(productsSpent).toBeUndefined()
    // The match is partial because the cash-out row leaves out `realCurrencyType`.
    if (received) expect(productsReceived).toMatchObject(received)
    else expect(productsReceived).toBeUndefined()
  },
)

it('has the time in place of the session for a card bonus', () => {
  // Only `Date` is faked, so real timers go on. Months count from 0 in `Date.UTC`, so 2 is March,
  // and the expected text has no leading zeros.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2024, 2, 9, 7, 5, 3, 45) })
  DDNA.receiveCardBonus(DDNATransactionName.VINA_BONUS, 20)
  expect(last().eventTimestamp).toBe('2024-3-9 7:5:3.45')
  expect(last()).not.toHaveProperty('sessionID')
  expect(last().eventParams).not.toHaveProperty('platform')
})

// The reward is missing from a jump that won nothing, but an amount of 0 that is passed on purpose
// must still arrive.
it('contains the steps of the treasure hunt, without prizes that were not won', () => {
  DDNA.logEventTreasureSpin(3)
  expect(last().eventParams).toEqual({
    platform: 'WEB',
    displayName: 'An',
    userScore: 900,
    action: 'TREASURE_GET_CARROT_JUMP',
    spent: 3,
  })
  DDNA.logEventTreasureSpin(3, 500, DDNARewardType.COIN)
  expect(last().eventParams).toMatchObject({ spent: 3, rewardAmount: 500, rewardType: 'COIN' })
  DDNA.logEventTreasureDailyBonus(0, DDNARewardType.CARROT)
  expect(last().eventParams).toMatchObject({ rewardAmount: 0, rewardType: 'CARROT' })
})

it('contains data about the device', () => {
  const restore = useDevice({ isNative: true, system: 'iOS', systemVersion: '17.4', language: 'vi', browser: null })
  DDNA.clientDevice()
  // The real device returns before the comparison, so a failed expectation does not leave the
  // false one behind. `toEqual` ignores undefined values, so the missing browser needs no entry.
  restore()
  expect(last().eventParams).toEqual({
    platform: 'IOS',
    operatingSystem: 'IOS',
    operatingSystemVersion: '17.4',
    userLanguage: 'vi',
  })
})

// Ids may be strings or numbers, and an id without an analytics name gives undefined.
it.each([
  ['24', undefined],
  [16, 'THUONGHAI'],
  ['15', 'RUVO_RAZO'],
])('the analytics name of game %s is %s', (id, name) => {
  expect(DDNA.getGameById(id)).toBe(name)
})
