/*
 * Drives a `SlotGame` without views: the tests press its buttons, play the part of the server, and
 * compare the calls sent, the events heard and the state. `enter` gives each test a new game that
 * is already in a room. The popups are replaced by functions that write into the shared list
 * `told`, which is emptied before each test. `BalanceController` and `PopupController` are shared
 * by all tests, so a balance or a spy outlives its test unless it is set again or restored.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
import { PopupController, type SlotsPopups, type SystemPopups } from '#core/popups/PopupController'
import type { JoinGame, SpinResult } from './results'
import { sampleBonus, sampleGame } from './sampleGame'
import { canSpin, controlsOf } from './state'

// PixiJS, which controllers bring along, asks which browser it runs in.
vi.hoisted(() => Object.assign(globalThis, { navigator: { userAgent: '' } }))

/**
 * '1,2,…,25', which `sendSpin` sends while all lines are chosen.
 */
const lines = Array.from({ length: 25 }, (_, i) => i + 1).join(',')
/**
 * The tests read it in two ways: `told.splice(0)` also empties it, so that a later check sees only
 * newer messages.
 */
const told: string[] = []
let busy = false

beforeEach(() => {
  told.length = 0
  const tell = (text: string) => void told.push(text)
  PopupController.setPopupView({
    alive: true,
    setBusy: on => void (busy = on),
    showMessage: tell,
    showMessageError: tell,
    showNote: tell,
  } as Partial<SystemPopups> as SystemPopups)
  PopupController.setPopupSlotsView({ alive: true, showSlotsMessage: tell } as Partial<SlotsPopups> as SlotsPopups)
})

/**
 * With 25 lines a spin costs 25 × 1000 = 25,000. An `AccountID` below 0 would make it trial play.
 */
const room = {
  AccountID: 1,
  RoomID: 2,
  BetValue: 1000,
  IsPlayTry: false,
  Account: { TotalStar: 5_000_000 },
  SpinData: { Jackpot: 0, PaylinePrize: 0, TotalFreeSpin: 0 },
} satisfies JoinGame

/**
 * Keeps the `AccountID` of `room`, so it counts as real money. The cast hides that `SpinData` has
 * only a jackpot here.
 */
const result = (TotalStar: number) => ({ ...room, Account: { TotalStar }, SpinData: { Jackpot: 7 } }) as SpinResult

/**
 * `joined` replaces whole fields of the joining record. `calls` is still empty afterwards, so the
 * number given to `connection.answer` or `connection.fail` is the index of a call made by the
 * test, from 0.
 */
function enter(joined: Partial<JoinGame> = {}) {
  const { game, connection, calls } = sampleGame('4', joined)
  const results: number[] = []
  game.on('result', ({ Account }) => results.push(Account.TotalStar))
  /** Sends a result and then reports the same as the views at the end of a round. */
  const finish = (balance: number) => {
    // The order matters: only a game in phase `asked` takes the result and goes to `turning`, and
    // only `ready` brings it back to `idle`, where it can spin again.
    game.onResult(result(balance))
    game.reelsStopped()
    game.ready()
  }
  return { game, connection, calls, results, finish }
}

// The second result comes in phase `turning`, so it only updates the balance and emits no
// `result`. The click after `reelsStopped` is ignored too, because the phase is then `showing`.
it('sends a spin once, however often it is pressed, and takes one result for it', () => {
  const { game, calls, results, finish } = enter()
  for (let i = 0; i < 3; i++) game.spinClicked()
  expect(calls).toEqual([['spin', lines]])
  game.onResult(result(4_975_000))
  game.spinClicked()
  game.onResult(result(4_975_000))
  expect([calls.length, results]).toEqual([1, [4_975_000]])
  expect(BalanceController.getBalance()).toBe(4_975_000)
  game.reelsStopped()
  game.spinClicked()
  expect(calls.length).toBe(1)
  game.ready()
  game.spinClicked()
  finish(4_950_000)
  expect(calls.length).toBe(2)
})

// Phase `turning` makes the game call `setTurning` with true, which holds back a balance that is
// merely read. `showBalance` shows it regardless, as another game would. After `reelsStopped` a
// read balance reaches the label at once.
it('an account that is read while the reels turn does not reveal the win, and other games can show theirs', () => {
  const { game } = enter()
  const shown: number[] = []
  const label = { updateBalance: (balance: number) => void shown.push(balance) }
  BalanceController.addBalanceView(label)
  game.spinClicked()
  const won = result(9_000_000)
  game.onResult(won)
  BalanceController.readBalance(9_000_000)
  expect(shown).toEqual([])
  BalanceController.showBalance()
  expect(shown).toEqual([9_000_000])
  game.reelsStopped()
  BalanceController.readBalance(9_500_000)
  expect(shown).toEqual([9_000_000, 9_500_000])
  BalanceController.removeBalanceView(label)
})

// `goOn` checks for the other device before it looks at `isAutoSpin`, so no second spin is sent.
it('automatic spins end when the player is told that he plays on another device', () => {
  const { game, calls, finish } = enter()
  game.autoSpinClicked()
  const news = vi.spyOn(PopupController, 'isOtherDevice', 'get').mockReturnValue(true)
  finish(4_975_000)
  game.goOn()
  expect([calls.length, game.state.isAutoSpin]).toEqual([1, false])
  // Without this the getter would go on returning true and end the automatic spins of later tests.
  news.mockRestore()
})

it('refuses to spin without lines or money, and stops a run of spins then', () => {
  const { game, calls, finish } = enter({ Account: { TotalStar: 25_000 } })
  game.chooseLines([])
  game.spinClicked()
  game.autoSpinClicked()
  expect(told.splice(0)).toEqual(['Bạn chưa chọn dòng đặt', 'Bạn chưa chọn dòng đặt'])
  // `chooseLines` sorts by number, so [3, 1] is sent as '1,3'. The two lines cost 2 × 1000 = 2000,
  // which is why a balance of 1999 stops the run.
  game.chooseLines([3, 1])
  game.autoSpinClicked()
  expect(calls).toEqual([['spin', '1,3']])
  finish(1999)
  game.goOn()
  expect([calls.length, told, game.state.isAutoSpin, canSpin(game.state)]).toEqual([
    1,
    ['Số dư không đủ để quay'],
    false,
    true,
  ])
})

it('enables the spin button again after a refused spin, and says so when an error of the server has ended it', () => {
  const { game, connection, finish } = enter()
  game.autoSpinClicked()
  // Without an error code the call is only accepted. The phase stays `asked` until the result
  // comes.
  connection.answer(0)
  expect(canSpin(game.state)).toBe(false)
  finish(5_000_000)
  game.goOn()
  // The hub shows this refusal itself.
  connection.answer(1, -1003)
  expect([canSpin(game.state), game.state.isAutoSpin, told]).toEqual([true, false, []])
  // Replaces the reading of the account, which the error below must cause exactly once.
  const read = vi.spyOn(LobbyController, 'refreshAccountInfo').mockImplementation(() => undefined)
  game.autoSpinClicked()
  connection.fail(2)
  expect([canSpin(game.state), game.state.isAutoSpin, told]).toEqual([true, false, [moneyOrderText]])
  expect(read).toHaveBeenCalledTimes(1)
  read.mockRestore()
})

// Closing in phase `asked` returns the game to `idle` with a warning, but without a connection it
// can't spin. The answer to `playNow` keeps the two chosen lines instead of taking all 25. The
// late result finds nobody waiting, so only its balance of 4,100,000 counts.
it('a connection that is lost during a spin leaves it in doubt: the spin is not sent again, and the room is taken again', () => {
  const { game, calls, results } = enter()
  game.chooseLines([1, 2])
  game.autoSpinClicked()
  game.onClose()
  expect(told).toEqual([moneyOrderText])
  game.spinClicked()
  expect([controlsOf(game.state).spin, game.state.isAutoSpin]).toEqual([false, false])
  game.retakeRoom()
  game.onJoinGame({ ...room, Account: { TotalStar: 4_000_000 } })
  game.onResult(result(4_100_000))
  expect(calls).toEqual([
    ['spin', '1,2'],
    ['playNow', 2],
  ])
  expect([canSpin(game.state), game.state.lines, BalanceController.getBalance(), results]).toEqual([
    true,
    [1, 2],
    4_100_000,
    [],
  ])
})

// `giveUpSpin` resets only phase `asked`, so a round in phase `turning` survives. On the return
// `onJoinGame` then sets just `isConnected` and emits no `join`, which would be the sign of a
// fresh start.
it('goes on showing a result when the connection is lost', () => {
  const { game } = enter()
  const joins: unknown[] = []
  game.on('join', record => joins.push(record))
  game.spinClicked()
  game.onResult(result(4_000_000))
  game.onClose()
  game.retakeRoom()
  game.onJoinGame({ ...room, Account: { TotalStar: 4_000_000 } })
  expect([joins, game.state.phase, game.state.isConnected]).toEqual([[], 'turning', true])
})

// A refused pick marks the game as not connected and asks for the room again. That mark makes
// `onJoinGame` treat the answer as a return and reopen the bonus game from the server's record.
it('loads the present state of the bonus game when the server refuses a pick', () => {
  const { game, connection, calls } = enter({ BonusGame: sampleBonus })
  game.playBonus(1, 3)
  connection.answer(0, -99)
  expect([calls.at(-1), game.isWaiting]).toEqual([['playNow', 2], true])
  const stands = { ...sampleBonus, CurrentStep: 1, Position: '3,' }
  game.onJoinGame({ ...room, BonusGame: stands })
  expect([game.state.bonus, game.isWaiting]).toEqual([stands, false])

  // Now the server pays while there is no connection.
  const heard: number[] = []
  game.on('bonusOver', balance => heard.push(balance))
  game.onClose()
  game.retakeRoom()
  // This record has no `BonusGame`, which means that the bonus game has ended, so its balance is
  // taken as the final one.
  game.onJoinGame({ ...room, Account: { TotalStar: 7_000_000 } })
  expect([heard, BalanceController.getBalance()]).toEqual([[7_000_000], 7_000_000])
})

// A double-up from the joining record counts as begun. When the next record lacks it, it must have
// ended, so the game shows the balance, tells the player and closes it.
it('shows the balance of the server when a double-up has ended without a connection, and says so', () => {
  const { game } = enter({ X2Game: { RoundPrize: 700, Step: 1 } })
  const shown: number[] = []
  BalanceController.addBalanceView({ updateBalance: value => shown.push(value) })
  game.playX2()
  game.onClose()
  game.retakeRoom()
  game.onJoinGame({ ...room, Account: { TotalStar: 4_999_300 } })
  expect([shown.at(-1), game.state.doubleUp, game.isWaiting]).toEqual([4_999_300, null, false])
  expect(told).toEqual(['Ván nhân đôi đã kết thúc'])
})

// With `isBegun` false, a record without `X2Game` proves nothing, so the offer survives both
// returns, first closed and then open. `playX2` sets `isBegun`, and after the refusal the same
// record ends the double-up.
it('keeps a double-up whose first card was not picked when the connection is lost', () => {
  const { game, connection, calls } = enter()
  game.offerX2(700, null)
  const comeBack = () => {
    game.onClose()
    game.retakeRoom()
    game.onJoinGame(room)
  }
  comeBack()
  game.x2Clicked()
  comeBack()
  expect(game.state.doubleUp).toMatchObject({ stake: 700, isOpen: true })
  // The server no longer knows of it.
  game.playX2()
  connection.answer(calls.length - 1, -1008)
  game.onJoinGame(room)
  expect(game.state.doubleUp).toBe(null)
})

// The refusal of the repeated `playNow` leads to `loseRoom`, which goes back to the first state
// and keeps only the choice of fast spins.
it('shows the list of rooms when the server does not give the player his room back', () => {
  const { game, connection } = enter({ BonusGame: sampleBonus })
  game.onClose()
  game.retakeRoom()
  connection.answer(0, -1005)
  expect(game.state).toMatchObject({ isChoosingRoom: true, bonus: null, room: null, phase: 'idle' })
  expect(game.isWaiting).toBe(false)
})

const owed = { ...room.SpinData, TotalFreeSpin: 5 }
const unfinished = { RoundPrize: 700, Step: 1 }
// Each row gives the changed fields of the record and the part of the state to compare; other
// fields are not checked. The order of precedence is bonus game, free spins, double-up. A
// `BonusGame` whose `BonusData` is null counts as none.
it.each<[string, Partial<JoinGame>, object]>([
  ['nothing', {}, { freeSpins: null, bonus: null, doubleUp: null }],
  ['free spins', { SpinData: owed }, { freeSpins: 5 }],
  ['free spins of a promotion', { SpinData: { ...room.SpinData, EventFreeSpin: 3 } }, { freeSpins: 3 }],
  [
    'a bonus game before free spins',
    { BonusGame: sampleBonus, SpinData: owed },
    { bonus: sampleBonus, freeSpins: null },
  ],
  ['no bonus game', { BonusGame: { ...sampleBonus, BonusData: null } }, { bonus: null }],
  ['a double-up', { X2Game: unfinished }, { doubleUp: { stake: 700, game: unfinished, isOpen: true } }],
  ['free spins before a double-up', { X2Game: unfinished, SpinData: owed }, { doubleUp: null, freeSpins: 5 }],
])('when the player enters a room, he goes on with what he has not finished: %s', (_, joined, state) => {
  expect(enter(joined).game.state).toMatchObject(state)
})

// While the bonus game is open, the 5 free spins wait in `owedFreeSpins`, and `closeBonus` moves
// them to `freeSpins`. From then on `checkBalance` passes even with a balance of 0.
it('free spins wait for the bonus game, cost nothing, and have a call of their own', () => {
  const { game, calls } = enter({ BonusGame: sampleBonus, SpinData: owed, Account: { TotalStar: 0 } })
  game.spinClicked()
  expect(calls).toEqual([])
  game.closeBonus(150_000)
  expect(game.state.freeSpins).toBe(5)
  game.spinClicked()
  game.onResult(result(9000))
  expect([calls, BalanceController.getBalance()]).toEqual([[['freeSpin']], 9000])
})

// The real balance of 77 must stay untouched. `onResult` stores nothing for a negative
// `AccountID`; the trial balance changes only in `showBalance`. The last spin is refused because
// 20,000 is less than the stake of 25,000.
it('trial play has its own call and its own money', () => {
  const { game, connection, calls } = enter({ AccountID: -1, Account: { TotalStar: 30_000 } })
  BalanceController.updateRealBalance(77)
  game.spinClicked()
  connection.fail(0)
  expect(told.splice(0)).toEqual([noAnswerText])
  game.spinClicked()
  game.onResult({ ...result(20_000), AccountID: -1 })
  game.showBalance({ ...result(20_000), AccountID: -1 })
  expect([calls, BalanceController.getBalance(), BalanceController.getTryBalance()]).toEqual([
    [['spinTry'], ['spinTry']],
    77,
    20_000,
  ])
  game.reelsStopped()
  game.ready()
  game.spinClicked()
  expect([calls.length, told]).toEqual([2, ['Số dư không đủ để quay']])
})

// The second `enterRoom` is ignored, as the answer for room 4 is still owed. Room 0 is sent as
// `playTry`.
it('asks for one room at a time, and removes the busy overlay also after a refusal or a lost connection', () => {
  const { game, connection, calls } = enter()
  game.enterRoom(4)
  game.enterRoom(1)
  expect([calls, busy]).toEqual([[['playNow', 4]], true])
  connection.answer(0, -12)
  expect(busy).toBe(false)
  game.enterRoom(0)
  game.onClose()
  expect([calls.at(-1), busy]).toEqual([['playTry'], false])
})

// The refusal returns the phase to `idle`, and from then on going back is allowed.
it('leaves the room only between spins', () => {
  const { game, connection } = enter()
  game.spinClicked()
  game.backClicked()
  expect([told, game.state.isChoosingRoom]).toEqual([['Bạn không thể thoát khi đang quay!'], false])
  connection.answer(0, -1)
  game.backClicked()
  expect(game.state.isChoosingRoom).toBe(true)
})

// Rooms count from 1, so room 2 reads the second number, 200. The text '100' has no second number
// and trial play has no jackpot of its own, so both report just the list.
it('reports the jackpots of all rooms, and that of the player’s room', () => {
  const { game } = enter()
  const heard: unknown[] = []
  game.on('jackpots', values => heard.push(values))
  game.on('jackpot', value => heard.push(value))
  game.onJackpots('100|200|300|400')
  game.onJackpots('100')
  game.onJoinGame({ ...room, AccountID: -1 })
  game.onJackpots('1|2|3|4')
  expect(heard).toEqual([[100, 200, 300, 400], 200, [100], [1, 2, 3, 4]])
})
