import { afterEach, describe, expect, it } from 'vitest'
import { device, useDevice } from '#engine/device'
import { Config } from './config'
import { GameId } from './config/games'
import { configure, settings } from './config/settings'
import { RoomController } from './controllers/RoomController'
import { HubName } from './net/hubs'

const shipped = { ...settings() }
let restore = () => {}
afterEach(() => {
  configure(shipped)
  restore()
  restore = () => {}
})

const onHost = (hostName: string) => {
  restore = useDevice({ page: { ...device.page, hostName } })
}

it.each([
  [16, 'ĐÊM THƯỢNG HẢI'],
  [GameId.BAUCUA, 'Bầu Cua'],
  [GameId.BUM_BUM, ''],
  [GameId.ESPORTS, ''],
])('names game %s "%s"', (gameId, name) => {
  expect(Config.getGameName(gameId)).toBe(name)
})

it('knows the bets of the rooms, and what counts as a big win in them', () => {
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

it('counts connections and windows up', () => {
  expect([Config.getTID(), Config.getTID()]).toEqual([1, 2])
  expect([Config.getZINDEX(), Config.getZINDEX()]).toEqual([11, 12])
})

it.each([
  [false, 'iOS', 1],
  [true, 'iOS', 3],
  [true, 'Android', 2],
  [true, 'other', 2],
] as const)('tells the servers its kind: native %s, %s', (isNative, system, type) => {
  restore = useDevice({ isNative, system })
  expect(Config.getDeviceType()).toBe(type)
})

describe('hosts', () => {
  it('are served as shipped', () => {
    onHost('portal.example')
    expect([Config.checkErrorDomain(), Config.getNewDomain(), Config.isAlternateEdition()]).toEqual([false, '', false])
  })

  it('lead on to the one that replaced them', () => {
    configure({ blockedHosts: ['old.example', 'older.example', 'old.example'], newHosts: ['a', 'b', 'c'] })
    onHost('old.example')
    expect([Config.checkErrorDomain(), Config.getNewDomain()]).toEqual([true, 'c'])
  })
})

it.each([
  ['VT_100K', 'VIETTEL'],
  ['xxMobi', 'MOBIFONE'],
  ['Vina', 'VINAPHONE'],
  ['mobi', 'mobi'],
])('reads the card operator of %s', (code, type) => {
  expect(Config.getCardTypeByCode(code)).toBe(type)
})

it('cuts long names only', () => {
  expect(Config.formatName('abcdef', 4)).toBe('abcd..')
  expect(Config.formatName('abcd', 4)).toBe('abcd')
})

it('shows Belarus by name, with the first flag', () => {
  expect([Config.getNationByNationCode('BY'), Config.getIndexByNation('BY')]).toEqual(['Belarus', 0])
  expect([Config.getNationByNationCode('KS'), Config.getIndexByNation('KS')]).toEqual(['Hàn Quốc', 8])
  expect([Config.getNationByNationCode('??'), Config.getIndexByNation('??')]).toEqual(['', 0])
})

it('finds both Tien Len games behind their one hub', () => {
  RoomController.setGameId(GameId.TIEN_LEN_MN)
  expect(Config.getSubDomainByHub(HubName.TLMNHub)).toBe('tlmn.')
  RoomController.setGameId(GameId.TIEN_LEN_MN_SOLO)
  expect(Config.getSubDomainByHub(HubName.TLMNHub)).toBe('tlmnsolo.')
  expect(Config.getSubDomainByHub(HubName.VietlotHub)).toBeUndefined()
})
