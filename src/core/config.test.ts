/*
 * Checks the lookups and small rules behind `Config`, from game names and stakes to hosts and hub
 * labels. Tests may replace the settings or the device, and `afterEach` puts both back. The page's
 * counters and the current game are not reset.
 */
import { afterEach, describe, expect, it } from 'vitest'
import { device, useDevice } from '#engine/device'
import { Config } from './config'
import { GameId } from './config/games'
import { configure, settings } from './config/settings'
import { RoomController } from './controllers/RoomController'
import { HubName } from './net/hubs'

const shipped = { ...settings() }
/**
 * Does nothing until a test replaces the device, so `afterEach` can call it after every test.
 */
let restore = () => {}
afterEach(() => {
  configure(shipped)
  restore()
  restore = () => {}
})

const onHost = (hostName: string) => {
  // Replaces only the host name and keeps the page's other properties.
  restore = useDevice({ page: { ...device.page, hostName } })
}

it.each([
  [16, 'ĐÊM THƯỢNG HẢI'],
  [GameId.BAUCUA, 'Bầu Cua'],
  [GameId.BUM_BUM, ''],
  [GameId.ESPORTS, ''],
])('the name of game %s is "%s"', (gameId, name) => {
  expect(Config.getGameName(gameId)).toBe(name)
})

it('knows the stakes of the rooms, and what is a big win there', () => {
  expect(Config.getRoomValue(GameId.BLOCK_BUSTER, 7)).toBe(100_000)
  expect(Config.getRoomValue(1, 4)).toBe(10_000)
  expect(Config.getRoomValue(GameId.MINI_POKER, 5)).toBeUndefined()
  expect([1, 2, 3, 7].map(Config.getMultiplierByRoomId)).toEqual([80, 100, 50, 50])
  expect([100, 300, 1000, 3000, 2500].map(Config.getMultiplierByTotalBet)).toEqual([80, 80, 100, 100, 50])
})

it('marks players with their edition', () => {
  expect(Config.getServiceName(1)).toBe('<color=#32CB09>[B1]</color> ')
  expect(Config.getServiceNameNoFormat(101)).toBe('[B4] ')
  expect(Config.getServiceNameNoFormat(0)).toBe('[B1] ')
  expect(Config.getServiceName(4)).toBeUndefined()
  expect(Config.currency()).toBe('ZOL')
})

it('gives each connection and each window a new number', () => {
  // The counters start at 0 and 10 and grow before they return. An earlier call in this file would
  // shift these numbers.
  expect([Config.getTID(), Config.getTID()]).toEqual([1, 2])
  expect([Config.getZINDEX(), Config.getZINDEX()]).toEqual([11, 12])
})

// `isNative` decides first, so iOS in a browser gives 1. A native system other than iOS gives 2.
it.each([
  [false, 'iOS', 1],
  [true, 'iOS', 3],
  [true, 'Android', 2],
  [true, 'other', 2],
] as const)('sends the servers the right kind of device: native %s, %s', (isNative, system, type) => {
  restore = useDevice({ isNative, system })
  expect(Config.getDeviceType()).toBe(type)
})

describe('hosts', () => {
  it('are all in use in the default settings', () => {
    // This host is not blocked, so the index is -1, where `newHosts` has no entry, and the result
    // is an empty text.
    onHost('portal.example')
    expect([Config.checkErrorDomain(), Config.getNewDomain(), Config.isAlternateEdition()]).toEqual([false, '', false])
  })

  it('know which host has replaced them', () => {
    // The blocked host stands at 0 and 2. The last place counts, so its replacement is `c`, not
    // `a`.
    configure({ blockedHosts: ['old.example', 'older.example', 'old.example'], newHosts: ['a', 'b', 'c'] })
    onHost('old.example')
    expect([Config.checkErrorDomain(), Config.getNewDomain()]).toEqual([true, 'c'])
  })
})

// The operator's code may stand anywhere in the text, but case matters: `mobi` does not contain
// `Mobi` and comes back unchanged.
it.each([
  ['VT_100K', 'VIETTEL'],
  ['xxMobi', 'MOBIFONE'],
  ['Vina', 'VINAPHONE'],
  ['mobi', 'mobi'],
])('reads the operator from the card code %s', (code, type) => {
  expect(Config.getCardTypeByCode(code)).toBe(type)
})

it('cuts only long names', () => {
  expect(Config.formatName('abcdef', 4)).toBe('abcd..')
  expect(Config.formatName('abcd', 4)).toBe('abcd')
})

// Index 0 alone does not tell Belarus from an unknown code. Only the empty name does.
it('shows the name of Belarus, but the first flag', () => {
  expect([Config.getNationByNationCode('BY'), Config.getIndexByNation('BY')]).toEqual(['Belarus', 0])
  expect([Config.getNationByNationCode('KS'), Config.getIndexByNation('KS')]).toEqual(['Hàn Quốc', 8])
  expect([Config.getNationByNationCode('??'), Config.getIndexByNation('??')]).toEqual(['', 0])
})

it('finds the services of both Tiến Lên games, which share a hub name', () => {
  // The hub name is the same in both calls, so the current game has to be set before each lookup.
  RoomController.setGameId(GameId.TIEN_LEN_MN)
  expect(Config.getSubDomainByHub(HubName.TLMNHub)).toBe('tlmn.')
  RoomController.setGameId(GameId.TIEN_LEN_MN_SOLO)
  expect(Config.getSubDomainByHub(HubName.TLMNHub)).toBe('tlmnsolo.')
  expect(Config.getSubDomainByHub(HubName.VietlotHub)).toBeUndefined()
})
