/*
 * Checks the exact JSON that `Hub` sends for the calls of many games. Each case connects a new hub
 * through a false socket, makes one call and compares the first text that was sent. The false
 * socket, the rank and the position are set up here, so the expected arguments are fixed.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import type { AccountInfo } from '#core/account'
import { LoginController } from '#core/controllers/LoginController'
import { Hub } from './Hub'
import { HubName } from './hubs'
import { ServerConnector } from './ServerConnector'

let sent: string[]

/** A socket that is open at once. */
class OpenSocket extends EventTarget {
  /**
   * `readyState` equals `OPEN` from the start, so a call can be sent although no open event ever
   * comes. Without that event no ping is sent first, and the call is the first text.
   */
  static OPEN = 1
  readyState = 1
  send(text: string) {
    sent.push(text)
  }
  close() {}
}

vi.stubGlobal('WebSocket', OpenSocket)
afterAll(() => vi.unstubAllGlobals())

beforeEach(() => {
  sent = []
  LoginController.setLoginResponse({ RankID: 4 } as AccountInfo)
  ServerConnector.setLatitude(10.5)
  ServerConnector.setLongitude(106.7)
})

const nobody = { onHubOpen() {}, onHubClose() {}, onHubError() {}, onHubMessage() {} }

const { BauCuaHub, BlockBusterHub, ChatHub, CowboyHub, Dader77Hub, EgyptHub, LodeHub, LuckyDiceHub } = HubName
const { CaoThapHub, MonkeyHub, SicboHub, TexasPokerHub, ThreeCardsHub, TLMNHub } = HubName

// In [1, 4] the 1 is the device type and the 4 is the rank from `beforeEach`. The 1 after the room
// has two sources: for ThreeCardsHub it is fixed in `Hub`, for CowboyHub it is the device type.
it.each<[HubName, (hub: Hub) => void, string, unknown[]?]>([
  [EgyptHub, hub => hub.enterLobby(), 'EnterLobby'],
  [SicboHub, hub => hub.enterLobby(), 'EnterLobby', [1, 4]],
  [TLMNHub, hub => hub.enterLobby(), 'EnterLobby', [1, 4]],
  [EgyptHub, hub => hub.playNow(2), 'PlayNow', [2]],
  [BauCuaHub, hub => hub.playNow(), 'PlayNow'],
  [CowboyHub, hub => hub.playNow(2), 'PlayNow', [2, 1]],
  [ThreeCardsHub, hub => hub.playNow(2), 'PlayNow', [2, 1]],
  [TLMNHub, hub => hub.playNow(2), 'PlayNow', [2, 1, 10.5, 106.7]],
  [TexasPokerHub, hub => hub.playNowCardGame(2, 500, true), 'PlayNow', [2, 1, 500, true, 10.5, 106.7]],
  [TexasPokerHub, hub => hub.buyIn(2, 500, false), 'BuyIn', [2, 1, 500, false]],
  [EgyptHub, hub => hub.spin('1,2,3'), 'Spin', ['1,2,3', 1]],
  [CowboyHub, hub => hub.spin('1,2,3'), 'Spin', ['1,2,3']],
  [BlockBusterHub, hub => hub.spin('', 2), 'Spin', [2, 1]],
  [Dader77Hub, hub => hub.spin('1,2,3', 2), 'Spin', [2, '1,2,3', 1]],
  [CaoThapHub, hub => hub.betGameCaoThap(2, 1), 'Spin', [2, 1, 1]],
  [EgyptHub, hub => hub.playBonus(1, 5), 'PlayBonusGame', [1, 5]],
  [LuckyDiceHub, hub => hub.bet(1000, 2), 'Bet', [1000, 2, 1]],
  [SicboHub, hub => hub.bet(1000, 2), 'Bet', [1000, 2]],
  [TexasPokerHub, hub => hub.bet(1000, 3), 'Bet', [1000, 3]],
  [ThreeCardsHub, hub => hub.bet(1000), 'Bet', [1000]],
  [MonkeyHub, hub => hub.bet(1000), 'Bet', [1000, 1]],
  [LodeHub, hub => hub.lodeBet(1, 1000, '07,70'), 'Bet', [1, 1000, '07,70', 1]],
  [ThreeCardsHub, hub => hub.betOther(9, 500), 'BetOthers', [9, 500]],
  [TLMNHub, hub => hub.danhBai([3, 4]), 'DanhBai', [[3, 4]]],
  [ChatHub, hub => hub.register(), 'RegisterChat', ['taixiu', 4]],
  [ChatHub, hub => hub.sendMessage('chào'), 'SendMessage', ['chào', 'taixiu']],
  [SicboHub, hub => hub.sendRoomMessage('chào'), 'SendMessage', ['chào']],
])('%s: the call has the form that its server expects', (hubName, call, method, args) => {
  const hub = new Hub()
  hub.connect(nobody, hubName, 'token', { channel: 'taixiu' })
  call(hub)
  // Comes before the check, so that a failed case does not leave its connection open.
  hub.disconnect()
  // A case without arguments expects no `A` at all, not an empty list. `I` is 0 because the hub is
  // new.
  expect(JSON.parse(sent[0]!)).toEqual({ H: hubName, M: method, ...(args && { A: args }), I: 0 })
})
