/*
 * Runs the windows of four card rooms against tables from the sandbox or against pushes written by
 * hand. serverOf supplies a table of bots, opened creates a window whose calls are recorded, and
 * seated joins the two for Tiến Lên. A test then presses buttons, tells pushes, and answers,
 * refuses or drops recorded calls by their index, and looks at what was sent, which buttons exist
 * and which messages appeared. The order of push and answer is often the very thing under test.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { moneyOrderText } from '#core/net/answer'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { hasCardSeat } from '#core/session/cardSeat'
import { openStage } from '#core/testing'
import { Tool } from '#core/tool'
import { leaksOf, nodesIn, watchLeaks } from '#engine/leaks'
import { loop } from '#engine/loop'
import { listen } from '#engine/sound/testing'
import { stage } from '#engine/stage'
import { button, press } from '#engine/testButtons'
import { faultsDuring } from '#engine/testing'
import type { Push } from '#sandbox/hub'
import { seeded } from '#sandbox/seeded'
import { BaCayTable } from '#sandbox/services/cardrooms/bacay/Table'
import { dealFor } from '#sandbox/services/cardrooms/deal'
import type { CardTable, TableHouse } from '#sandbox/services/cardrooms/House'
import { HoldemTable } from '#sandbox/services/cardrooms/holdem/Table'
import { MauBinhTable } from '#sandbox/services/cardrooms/maubinh/Table'
import { bot } from '#sandbox/services/cardrooms/Sitter'
import { TienLenTable } from '#sandbox/services/cardrooms/tienlen/Table'
import * as bacay from './bacay/3cay.game'
import { BCState } from './bacay/codes'
import { PKAction, PKPhrase } from './holdem/codes'
import * as holdem from './holdem/poker.game'
import type { CardRoomView } from './kit/room/CardRoomView'
import * as maubinh from './maubinh/maubinh.game'
import * as tienlen from './tienlen/tienlenMN.game'

beforeAll(() => openStage())
// Buttons are looked up by their text, so a window left on the stage could be found by the next
// test. Restoring the spies keeps counted messages from carrying over.
afterEach(() => {
  stage.root.destroyChildren()
  vi.restoreAllMocks()
})

/**
 * A push is a list with the method's name first; the hub's message wants the name as M and the
 * remaining values as A.
 */
const tell = (view: CardRoomView, pushes: readonly Push[]) =>
  view.connection.session.onHubMessage({ M: pushes.map(([M, ...A]) => ({ M, A })) })

/**
 * A server's table at which bots play; the view looks over the shoulder of one of them. They play the same games each
 * time: by chance, one of twenty would be over as soon as the cards are dealt.
 */
function serverOf(open: (house: TableHouse) => CardTable & { joined(viewer: number): Push }) {
  const told: Push[] = []
  // Making the bots and each tick run inside byChance, so that both draw on the same seeded
  // chance.
  const byChance = seeded(7)
  const sitters = byChance(() => [0, 1, 2, 3].map(id => bot(id, 1000, [])))
  const { id } = sitters[1]!
  const table = open({
    // A table hands over a function that makes the pushes for one viewer. It is called for the
    // watched bot alone, so told holds what he would receive.
    tell: make => told.push(...make(id)),
    deal: (players, each, from) => dealFor(players, each, [], from),
    rest: () => {},
  })
  for (const sitter of sitters) table.sit(sitter)
  // The window must take the watched bot for its own player, so his id becomes the user's id
  // before any push is told.
  LoginController.setUserId(id)
  return {
    joined: () => table.joined(id),
    second: () => {
      // Emptied before the tick, so the result holds the pushes of this second alone; what was
      // told while the bots sat down is dropped by the first call. A copy is returned because the
      // list is used again.
      told.length = 0
      byChance(() => table.tick())
      return [...told]
    },
  }
}

/**
 * Each row gives the name for the test's title, the game's module and a maker for its table. The
 * last test takes the first two rows by index, so their order matters.
 */
const rooms = [
  ['Tiến Lên', tienlen, (house: TableHouse) => new TienLenTable(1, 1000, 4, house)],
  ['Mậu Binh', maubinh, (house: TableHouse) => new MauBinhTable(1, 1000, 4, house)],
  ['Ba Cây', bacay, (house: TableHouse) => new BaCayTable(1, 1000, house)],
  ["Hold'em", holdem, (house: TableHouse) => new HoldemTable(1, 1000, house)],
] as const

it.each(rooms)('%s: a table at which is played for long holds no more than at first', async (_, game, open) => {
  const server = serverOf(open)
  const { view } = await opened(game)
  tell(view, [server.joined()])
  // Plays the given number of seconds, with one tick of the server and four steps of 0.25 in the
  // window for each, and returns the highest count of nodes. The peak is taken because the count
  // rises and falls within a game.
  const most = (seconds: number) => {
    let nodes = 0
    for (let second = 0; second < seconds; second++) {
      const pushes = server.second()
      if (pushes.length > 0) tell(view, pushes)
      for (let part = 0; part < 4; part++) loop.step(0.25)
      nodes = Math.max(nodes, nodesIn(view.node))
    }
    return nodes
  }
  const atFirst = most(400)
  // The same table plays on for 800 seconds more, and its peak has to stay below 1.1 times the
  // first: after 1000 nodes, 1100 would already fail.
  expect(most(800)).toBeLessThan(atFirst * 1.1)
})

it.each(rooms)('%s: twenty openings leave nothing behind', async (_, game, open) => {
  // The table is made before the measuring starts, so that opening and destroying the window is
  // what gets measured.
  const server = serverOf(open)
  const { after, before } = await leaksOf(watchLeaks(), async () => {
    const { view } = await opened(game)
    tell(view, [server.joined()])
    loop.step(0.3)
    view.node.destroy()
    loop.step(0.3)
  })
  expect(after).toEqual(before)
})

it.each(rooms)('%s: players without a name can sit at the table', async (_, game, open) => {
  const [name, ...told] = serverOf(open).joined()
  // The names are replaced in the JSON text, so they are found at any depth: "NickName":"p1"
  // becomes "NickName":null. The push's own name is kept apart and put back in front.
  const nameless = JSON.parse(JSON.stringify(told).replace(/"NickName":"[^"]*"/g, '"NickName":null')) as unknown[]
  const { view } = await opened(game)
  expect(faultsDuring(() => tell(view, [[name, ...nameless]]))).toEqual([])
})

/** A game's window whose calls are kept instead of sent. The first one enters the server's lobby. */
async function opened(game: { load(report: () => void): Promise<unknown>; create(): CardRoomView }, isLetIn = true) {
  await game.load(() => {})
  const view = game.create()
  const connection = sampleConnection()
  // The spy has to be in place before onHubOpen, which makes the first call. That call has index
  // 0; with isLetIn false it stays open, and the test answers it itself.
  vi.spyOn(view.connection, 'call').mockImplementation(connection.call)
  stage.root.add(view)
  view.connection.session.onHubOpen()
  if (isLetIn) connection.answer(0)
  return { connection, view }
}

/** A player at a table of Tiến Lên. */
async function seated() {
  const server = serverOf(house => new TienLenTable(1, 1000, 4, house))
  const { connection, view } = await opened(tienlen)
  const [name, room, turn] = server.joined() as [MethodHubOnName, object, object]
  // Tells the same push again under a chosen SessionID. The number used before means coming back
  // to the same table, another number means a new one.
  const join = (table: number) => tell(view, [[name, { ...room, SessionID: table }, turn]])
  let heard = 0
  /** What the player has sent since the last look. */
  const sent = () => {
    const names = connection.sent.slice(heard).map(([name]) => name)
    heard = connection.sent.length
    return names
  }
  /** The connection is there again. Returns a function that lets the player in. */
  const enter = () => {
    view.connection.session.onHubOpen()
    // The index is kept now, because a test may cause further calls before it lets the player in.
    const call = connection.sent.length - 1
    return () => {
      connection.answer(call)
      for (let part = 0; part < 16; part++) loop.step(0.25)
    }
  }
  join(1)
  // Forgets the calls made by entering and by the first join, so that a test sees just its own.
  sent()
  return { join, connection, enter, sent, server, view }
}

it('a player who sits already does not hear that the answer to his call was lost', async () => {
  const { join, connection, view } = await seated()
  // He has to lose his seat first, so that the button for choosing a stake is there to be pressed.
  tell(view, [[MethodHubOnName.PLAYER_LEAVE, LoginController.getUserId(), '']])
  const message = vi.spyOn(PopupController, 'showMessageError')
  press('Cược 10.000')
  const call = connection.sent.length - 1
  // The table arrives while the call is still open. When that call is then given up, the player
  // already has what he asked for.
  join(2)
  connection.giveUp(call)
  expect(message).not.toHaveBeenCalled()
})

it('a wish to leave outlives a lost connection, but not the table', async () => {
  const { join, sent } = await seated()
  press('Rời bàn')
  // The same table comes again, and the wish is registered a second time without another press.
  join(1)
  expect(sent()).toEqual(['registerLeaveRoom', 'registerLeaveRoom'])
  // At another table the wish is void: the two pushes lead to two calls that unregister it, and to
  // none that registers it.
  join(2)
  join(2)
  expect(sent()).toEqual(['unRegisterLeaveRoom', 'unRegisterLeaveRoom'])
})

it('a wish to leave that nobody answers is told again, until the player takes it back', async () => {
  const { connection, sent } = await seated()
  const silence = () => connection.giveUp(connection.sent.length - 1)
  press('Rời bàn')
  silence()
  expect(sent()).toEqual(['registerLeaveRoom', 'registerLeaveRoom'])
  // Kept before the next press, which sends a call of its own and would shift the last index.
  const second = connection.sent.length - 1
  press('Rời bàn')
  // The lost call belongs to a wish that has been taken back, so it must not be sent once more.
  connection.giveUp(second)
  expect(sent()).toEqual(['unRegisterLeaveRoom'])
})

it('who has to leave is told so like an error, unless he has asked for it', async () => {
  const { join, view } = await seated()
  const [message, error] = [vi.spyOn(PopupController, 'showMessage'), vi.spyOn(PopupController, 'showMessageError')]
  const leave = (text: string) => tell(view, [[MethodHubOnName.PLAYER_LEAVE, LoginController.getUserId(), text]])
  leave('Số dư không đủ để chơi tiếp.')
  expect(error).toHaveBeenCalledExactlyOnceWith('Số dư không đủ để chơi tiếp.')
  // A new table is needed for the second case, since the first push has ended his seat.
  join(2)
  press('Rời bàn')
  leave('Bạn đã rời phòng.')
  expect(message).toHaveBeenCalledExactlyOnceWith('Bạn đã rời phòng.')
  expect(error).toHaveBeenCalledOnce()
})

it('after a lost connection the table stays, unless the server has no seat for the player any more', async () => {
  const { connection, enter, join, sent, view } = await seated()
  const comeBack = (answer?: number) => {
    view.connection.session.onHubClose()
    // The server lets the player in and says nothing of a table.
    enter()()
    // After entering, the client sends unRegisterLeaveRoom although nothing was pressed. The
    // answer shows whether the seat still exists: a plain one keeps the table, -231 ends it.
    expect(sent()).toEqual(['enterLobby', 'unRegisterLeaveRoom'])
    connection.answer(connection.sent.length - 1, answer)
  }
  comeBack()
  expect(button('Rời bàn')).toBeTruthy()
  comeBack(-231)
  // The second press comes while the first call is unanswered, and must not ask for another table.
  press('Cược 10.000')
  press('Cược 10.000')
  expect(sent()).toEqual(['playNow'])
  join(3)
  press('Rời bàn')
  expect(sent().at(-1)).toBe('registerLeaveRoom')
})

it.each([
  ['loading the page anew', false],
  ['a lost connection', true],
])('after %s, the table can come before the answer that lets the player in', async (_, isLost) => {
  const { enter, join, sent, view } = await seated()
  if (isLost) view.connection.session.onHubClose()
  // The hub is open from here on, but the answer to the entering call is held back until letIn
  // runs. In the case of a lost connection, the table's push is told in between.
  const letIn = enter()
  if (isLost) join(1)
  letIn()
  sent()
  press('Rời bàn')
  expect(sent()).toEqual(['registerLeaveRoom'])
})

it('the seat is remembered until the server frees the player; who comes back too late is told so', async () => {
  const { join, view } = await seated()
  const isKept = () => hasCardSeat(GameId.TIEN_LEN_MN)
  expect(isKept()).toBe(true)
  tell(view, [[MethodHubOnName.PLAYER_LEAVE, LoginController.getUserId(), '']])
  expect(isKept()).toBe(false)
  join(1)

  // The next window knows of the seat, as after a reload.
  const message = vi.spyOn(PopupController, 'showMessageError')
  // A second window, created while the seat is still remembered. It gets no table, so it asks the
  // server with unRegisterLeaveRoom.
  const { connection } = await opened(tienlen)
  loop.step(1)
  expect(connection.sent.at(-1)).toEqual(['unRegisterLeaveRoom'])
  connection.answer(connection.sent.length - 1, -231)
  loop.step(0.1)
  expect(message).toHaveBeenLastCalledWith('Bạn đã rời phòng do mất kết nối.')
  expect(isKept()).toBe(false)
})

it('a refused wish to leave keeps the player at the table, unless he has no seat any more', async () => {
  const { connection, sent } = await seated()
  const refuse = (code: number) => connection.answer(connection.sent.length - 1, code)
  press('Rời bàn')
  // After this refusal the wish counts as not made: the next press registers it anew instead of
  // taking it back.
  refuse(-99)
  press('Rời bàn')
  expect(sent()).toEqual(['registerLeaveRoom', 'registerLeaveRoom'])
  refuse(-231)
  // With -231 the table is gone, and the player can choose a stake again.
  expect(button('Cược 10.000')).toBeTruthy()
})

it('the music follows its own switch: without effects it plays on', async () => {
  for (const key of ['@Sound', '@Music'] as const) Tool.setItem(key, true)
  const heard = listen()
  await seated()
  press('Cài đặt')
  // Switches the effects off; the music must still be heard until its own switch is pressed.
  press('Âm thanh')
  expect(heard()).toContain('teaHouse')
  press('Nhạc nền')
  expect(heard()).not.toContain('teaHouse')
})

it('what the table has shown needs no answer: the player can go on', async () => {
  const { sent, server, view } = await seated()
  const turn = (...actions: number[]) =>
    tell(view, [[MethodHubOnName.START_ACTION_TIMER, LoginController.getUserId(), 20, actions]])
  turn(1000)
  press('BẮT ĐẦU')
  let pushes: Push[] = []
  // Ticks until a second brings the start of a game. The window is told that last batch alone; the
  // pushes before it are skipped.
  while (!pushes.some(([name]) => name === MethodHubOnName.START_GAME)) pushes = server.second()
  tell(view, pushes)
  turn(1, 2)
  press('Bỏ lượt')
  // startGame has never been answered here. The cards on the table settle it, so the next action
  // can be sent.
  expect(sent()).toEqual(['startGame', 'boLuot'])
})

it('Ba Cây: a bet that the table shows needs no answer, and a refused side bet can be asked for again', async () => {
  const { connection, view } = await opened(bacay)
  const [me, ann, bob, banker] = [11, 12, 13, 14]
  LoginController.setUserId(me)
  const player = (id: number) => ({
    Account: { AccountID: id, NickName: `p${id}`, Avatar: 1, Star: 90_000 },
    Status: 1,
    FedChicken: false,
  })
  const room = {
    OwnerID: banker,
    Positions: [me, ann, bob, banker, 0, 0, 0],
    MinBet: 1000,
    SessionID: 1,
    CurrentGameLoopID: 1,
    Players: Object.fromEntries([me, ann, bob, banker].map(id => [id, player(id)])),
    GameLoop: { Phrase: BCState.BETTING, BetLogs: { [me]: 1000 }, FedChickenLogs: [] },
  }
  tell(view, [[MethodHubOnName.JOIN_GAME, room, { Time: 15, TotalTime: 15 }]])
  // The table shows that the pot was fed: the button needs no answer.
  const fed = () => connection.sent.filter(([name]) => name === 'feedChicken').length
  press('Nuôi gà')
  // The first call is still open, so this press sends nothing.
  press('Nuôi gà')
  expect(fed()).toBe(1)
  // The push shows that the pot was fed, which settles the open call. A new game then begins, and
  // feeding is possible once more.
  tell(view, [
    [MethodHubOnName.FEED_CHICKEN, me, 1000],
    [MethodHubOnName.START_GAME, room, { Time: 3, TotalTime: 3 }],
    [MethodHubOnName.START_BETTING_TIME, room, { Time: 15, TotalTime: 15 }],
  ])
  press('Nuôi gà')
  expect(fed()).toBe(2)
  const asked = () => connection.sent.filter(([name]) => name === 'betOther').map(([, id]) => id)
  const refuse = () => connection.answer(connection.sent.length - 1, -15)

  const message = vi.spyOn(PopupController, 'showMessageError')
  press('Biên 1K với p12')
  // The button is gone while its call is open, and returns after the refusal.
  expect(() => button('Biên 1K với p12')).toThrow()
  refuse()
  expect(message).toHaveBeenLastCalledWith('Đặt cược lỗi (-15)')
  press('Biên 1K với p12')
  expect(asked()).toEqual([ann, ann])

  // One of the two is asked: there is nothing left to ask everybody for.
  press('Biên 2K')
  // The first two ids are from the two bets of 1K. The bet of 2K adds one call for ann and one for
  // bob, and none for the banker.
  expect(asked()).toEqual([ann, ann, ann, bob])
  refuse()
  expect(() => button('Biên 2K')).toThrow()
})

it('Ba Cây: a table that comes before the player has been let in is asked for', async () => {
  const server = serverOf(house => new BaCayTable(1, 5000, house))
  const { connection, view } = await opened(bacay, false)
  tell(view, [server.joined()])
  // The entering call is left out. The stake in the new call, 5000, is that of the table which was
  // pushed too early.
  expect(connection.sent.slice(1)).toEqual([['playNow', 5000]])
  connection.answer(0)
  tell(view, [server.joined()])
  expect(button('Rời bàn')).toBeTruthy()
})

it('Mậu Binh: only the last answer to XONG counts', async () => {
  const server = serverOf(house => new MauBinhTable(1, 1000, 4, house))
  const { connection, view } = await opened(maubinh)
  tell(view, [server.joined()])
  let pushes: Push[] = []
  while (!pushes.some(([name]) => name === MethodHubOnName.START_GAME)) pushes = server.second()
  tell(view, pushes)
  press('XONG')
  // The index of the first XONG is kept, because the presses that follow send more calls.
  const first = connection.sent.length - 1
  press('Xếp lại')
  press('XONG')
  connection.giveUp(first)
  // Xếp lại shows that the player still counts as finished: losing the outdated call has changed
  // nothing. Losing the latest one brings XONG back.
  expect(button('Xếp lại')).toBeTruthy()
  connection.giveUp(connection.sent.length - 1)
  expect(button('XONG')).toBeTruthy()
})

it("Hold'em: a refused bet is told and can be made again, and a bet that the table shows needs no answer", async () => {
  const { connection, view } = await opened(holdem)
  const me = 11
  LoginController.setUserId(me)
  const player = { Account: { NickName: 'p', Avatar: 1 }, Chips: 50_000, Status: 1, Cards: [], BetInRound: 0 }
  const turn = { AccountID: me, Actions: [{ Action: PKAction.CHECK, Min: 0, Max: 0 }] }
  const GameLoop = { Phrase: PKPhrase.FLOP, Pot: 2000, CommunityCards: [], CurrentState: turn }
  const table = { SessionID: 1, MinBet: 1000, Positions: [me, 12], Players: { [me]: player, 12: player }, GameLoop }
  tell(view, [[MethodHubOnName.JOIN_GAME, { ...table, ClientElapsed: 9 }]])

  const message = vi.spyOn(PopupController, 'showMessageError')
  press('XEM')
  expect(() => button('XEM')).toThrow()
  connection.answer(connection.sent.length - 1, -15)
  expect(message).toHaveBeenLastCalledWith('Đặt cược lỗi (-15)')
  press('XEM')
  tell(view, [[MethodHubOnName.NOTIFY_FINISH_ACTIONS, me, { Action: PKAction.CHECK, Amount: 0, BetInRound: 0 }]])
  // The pushed action is the one he asked for, so the cut connection gives no message and the
  // count stays at one.
  connection.cut()
  expect(message).toHaveBeenCalledOnce()

  tell(view, [[MethodHubOnName.NOTIFY_START_ACTIONS, 14, turn]])
  press('XEM')
  // Here he asked to check but the push says fold. His own call is therefore not confirmed, and
  // its loss is reported.
  tell(view, [[MethodHubOnName.NOTIFY_FINISH_ACTIONS, me, { Action: PKAction.FOLD, Amount: 0, BetInRound: 0 }]])
  connection.cut()
  expect(message, 'the server has folded for him').toHaveBeenCalledTimes(2)

  BalanceController.setBalance(1000)
  const account = vi.spyOn(LobbyController, 'awaitAccountInfo')
  // The first press finds the balance of 1000 too low. The mocked query raises it to 900,000,
  // which the purchases further down need.
  account.mockImplementation(async () => BalanceController.setBalance(900_000))
  press('Mua thêm chip')
  expect(message).toHaveBeenLastCalledWith('Số dư không đủ để mua thêm chip.')
  // Lets the query's promise settle, so that a window opened by its answer would be found by the
  // next line.
  await Promise.resolve()
  expect(() => button('MUA CHIP'), 'no window opens late over a game').toThrow()
  message.mockClear()
  const buy = () => {
    press('Mua thêm chip')
    press('MUA CHIP')
  }
  buy()
  // The push shows the new chips before the connection is cut, so the purchase counts as done and
  // no error may appear.
  tell(view, [[MethodHubOnName.UPDATE_ACCOUNT, { AccountID: me, Star: 640_000 }, 310_000]])
  connection.cut()
  expect(message, 'the chips have arrived').not.toHaveBeenCalled()
  // Without that push the outcome of the purchase is open. A cut connection and a failed call must
  // both end in the same text about the order.
  for (const end of [() => connection.cut(), () => connection.fail(connection.sent.length - 1)]) {
    message.mockClear()
    buy()
    end()
    expect(message).toHaveBeenLastCalledWith(moneyOrderText)
  }

  // The record of the next phase still contains the turn that is over.
  tell(view, [[MethodHubOnName.NOTIFY_CHANGE_PHRASE, { ...table, ClientElapsed: 5 }]])
  expect(() => button('XEM')).toThrow()
})

it.each([
  [...rooms[0], 'Xếp bài'],
  [...rooms[1], 'XONG'],
] as const)('%s: who has cards can play, even with the status of a viewer', async (_, game, open, action) => {
  const server = serverOf(open)
  const { view } = await opened(game)
  tell(view, [server.joined()])
  // Counts nothing until a game starts; then it is set to 4, and the loop runs for four more
  // seconds.
  let seconds = Infinity
  while (seconds-- > 0) {
    const pushes = server.second()
    if (pushes.some(([name]) => name === MethodHubOnName.START_GAME)) seconds = 4
    // The status is changed in the text of the pushes, so it is found at any depth. The first
    // push, from joined, keeps its values.
    tell(view, JSON.parse(JSON.stringify(pushes).replaceAll('"Status":1', '"Status":0')) as Push[])
  }
  expect(button(action)).toBeTruthy()
})
