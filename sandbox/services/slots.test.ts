/*
 * Plays the slots as a client does and checks the prizes, the balance and the history. Each test
 * starts with the next player from the list and a fresh Egypt window in `client` and `game`.
 * `force` queues outcomes, and `join` and `spin` make a call and wait for its push, so the helpers
 * work only on that window. Other slots are opened inside their own tests.
 */
import { beforeEach, expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { SpinResult } from '#games/slots/engine/results'
import { TestClient, type TestWindow, useSandbox } from '../testing'
import { slotGames } from './slots/games'

const sandbox = useSandbox()
let client: TestClient
let game: TestWindow
/**
 * Each spin takes one order from the queue, in the order given here, so a test can prepare several
 * spins at once.
 */
const force = (...results: unknown[]) => {
  for (const result of results) sandbox.control.force({ game: 'haitac', result })
}
const { PLAY_NOW, PLAY_TRY, SPIN, SPIN_TRY, FREE_SPIN, PLAY_BONUS, PLAY_X2_GAME, FINISH_X2_GAME } = MethodHubName
const { JOIN_GAME, RESULT_SPIN, RESULT_FREE_SPIN, UPDATE_USER_BALANCE, RESULT_X2_GAME } = MethodHubOnName
/**
 * The text `1,2,3` and so on up to 25. In room 2, with 1,000 per line, such a spin costs 25,000.
 */
const allLines = Array.from({ length: 25 }, (_, i) => i + 1).join()

/**
 * Each of the eight tests takes one name from the front, so free spins or open games of one test
 * do not reach the next. A ninth test needs a ninth name, since `shift` on an empty list gives
 * undefined.
 */
const players = ['demo01', 'demo02', 'vip01', 'vip02', 'loan01', 'debt01', 'app01', 'new01']
beforeEach(async () => {
  client = await new TestClient(sandbox.address).signIn(players.shift())
  game = await client.open('egypt.', HubName.EgyptHub)
})

const balance = async () => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance as number
async function join(room = 2) {
  await game.call(PLAY_NOW, room)
  return (await game.push(JOIN_GAME))[0]
}
async function spin(...forced: unknown[]): Promise<SpinResult> {
  // The orders must be queued before the call, because the hub takes one as soon as the spin
  // arrives.
  force(...forced)
  await game.call(SPIN, allLines, 1)
  return (await game.push(RESULT_SPIN))[0]
}

it('takes the stake, pays the winning lines and adds the spin to the history', async () => {
  const before = await balance()
  expect(await join()).toMatchObject({ RoomID: 2, BetValue: 1000, IsPlayTry: false, BonusGame: { BonusData: null } })
  const { SpinData, Account, BonusGame } = await spin('win')
  expect(SpinData.PrizeLines).toContainEqual({ LineID: 1, Items: [6, 7, 8] })
  expect(SpinData.DoubleSet).toBe(SpinData.PaylinePrize)
  expect(BonusGame?.BonusData).toBeNull()
  // The balance in the reply already contains both sides: 25 lines at 1,000 are taken off and the
  // prize is added.
  expect(Account.TotalStar).toBe(before - 25_000 + SpinData.PaylinePrize)
  expect(await balance()).toBe(Account.TotalStar)
  const [row] = await client.get('egypt./api/egypt/GetHistory', { top: '50' })
  expect(row).toMatchObject({
    SpinID: SpinData.SpinID,
    TotalBetValue: 25_000,
    SlotsData: (SpinData.SlotsData as number[]).join(),
  })
})

it('keeps free spins while the player is away, and ends them also when the last one wins the jackpot', async () => {
  await join()
  // Queues three outcomes: this spin brings two free spins, the first of them loses and the second
  // wins the jackpot.
  const { SpinData } = await spin({ freeSpins: 2 }, 'lose', 'jackpot')
  expect(SpinData.TotalFreeSpin).toBe(2)
  // A paid spin is refused while free spins are left. The refusal comes before an order is taken,
  // so 'lose' still waits for the free spin below.
  expect(await game.call(SPIN, allLines, 1)).toMatchObject({ R: -1004 })
  await game.call(FREE_SPIN)
  expect((await game.push(RESULT_FREE_SPIN))[0].FreeSpinData.TotalFreeSpin).toBe(1)

  await game.close()
  game = await client.open('egypt.', HubName.EgyptHub)
  // He asks for room 1 but is put back into room 2, where the free spins were won, and the one
  // that is left is still there.
  expect(await join(1)).toMatchObject({ RoomID: 2, SpinData: { TotalFreeSpin: 1 } })
  const before = await balance()
  await game.call(FREE_SPIN)
  const [{ FreeSpinData }] = await game.push(RESULT_FREE_SPIN)
  expect(FreeSpinData).toMatchObject({ IsJackpot: true, TotalFreeSpin: 0 })
  expect(FreeSpinData.PaylinePrize).toBeGreaterThan(1_000_000)
  // A free spin takes no stake, so the balance rises by the full prize.
  expect(await balance()).toBe(before + FreeSpinData.PaylinePrize)
  expect(await game.call(FREE_SPIN)).toMatchObject({ R: -1007 })
})

it('pays a bonus game once, after the last pick or when the client asks for the remaining picks', async () => {
  await join()
  // The first round makes every pick itself; the second makes one and then asks for the rest.
  for (const hurry of [false, true]) {
    const { BonusGame, Account } = await spin('bonus')
    const steps = BonusGame!.BonusData!
    await game.call(PLAY_BONUS, 1, 4)
    // Joining again shows the unfinished bonus game, with one step done and the picked position
    // followed by a comma.
    expect((await join()).BonusGame).toMatchObject({ CurrentStep: 1, Position: '4,' })
    // Jumping from step 1 to step 12 plays all remaining picks at once.
    if (hurry) await game.call(PLAY_BONUS, 12, 1)
    else for (let step = 2; step <= steps.length; step++) await game.call(PLAY_BONUS, step, step + 3)
    // The balance sent with the spin does not contain the bonus prize yet; it is added when the
    // last pick is done.
    expect(await game.push(UPDATE_USER_BALANCE)).toEqual([Account.TotalStar + BonusGame!.PrizeValue])
    // The finished game cannot be claimed again.
    expect(await game.call(PLAY_BONUS, 12, 1)).toMatchObject({ R: -1006 })
  }
})

it('doubles a win, and pays it when the player stops', async () => {
  const turn = (result: boolean) => sandbox.control.force({ game: 'haitac/x2', result })
  await join()
  const first = await spin('win')
  const stake = first.SpinData.DoubleSet
  turn(true)
  await game.call(PLAY_X2_GAME)
  expect((await game.push(RESULT_X2_GAME))[0]).toMatchObject({ Step: 1, RoundPrize: 2 * stake, IsStop: false })
  // A running double-up is part of the join reply, so a client can continue it.
  expect((await join()).X2Game).toEqual({ RoundPrize: 2 * stake, Step: 1 })
  await game.call(FINISH_X2_GAME)
  // The win was already paid with the spin, so collecting adds only the difference: a win of 5,000
  // doubled to 10,000 raises the balance by 5,000.
  const collected = { IsStop: true, RoundPrize: 2 * stake, Balance: first.Account.TotalStar + stake }
  expect((await game.push(RESULT_X2_GAME))[0]).toMatchObject(collected)

  const { Account, SpinData } = await spin('win')
  turn(false)
  await game.call(PLAY_X2_GAME)
  // A lost turn takes the win that was already paid back from the balance.
  const lost = { IsStop: true, RoundPrize: 0, Balance: Account.TotalStar - SpinData.DoubleSet }
  expect((await game.push(RESULT_X2_GAME))[0]).toMatchObject(lost)
  expect(await game.call(PLAY_X2_GAME)).toMatchObject({ R: -1008 })
})

it('does not change the real balance in trial play', async () => {
  const before = await balance()
  await game.call(PLAY_TRY)
  const [{ AccountID, Account, IsPlayTry }] = await game.push(JOIN_GAME)
  // In trial play the client gets -1 in place of the player's own id.
  expect([AccountID, IsPlayTry]).toEqual([-1, true])
  force('jackpot')
  await game.call(SPIN_TRY)
  const [result] = await game.push(RESULT_SPIN)
  expect(result.Account.TotalStar).toBeGreaterThan(Account.TotalStar)
  expect(await balance()).toBe(before)
})

it('pays a player who has found all nine pieces', async () => {
  const cowboys = await client.open('cowboys.', HubName.CowboyHub)
  await cowboys.call(PLAY_NOW, 1, 1)
  // The order uses the game's own name, which differs from the label of its subdomain.
  sandbox.control.force({ game: 'thantai', result: 'collected' })
  await cowboys.call(SPIN, '1,2,3')
  const [{ Account, AccumulateGame, SpinData }] = await cowboys.push(RESULT_SPIN)
  expect(AccumulateGame).toMatchObject({ Antiquity: 9, EndTime: 0, PrizeValue: 60 })
  // This push came before the spin but is read only now, so it holds the balance from before the
  // stake.
  const [{ Account: before }] = await cowboys.push(JOIN_GAME)
  // Three lines at 100 cost 300, and the 60 for the nine pieces comes on top of the line prizes.
  expect(Account.TotalStar).toBe(before.TotalStar - 300 + SpinData.PaylinePrize + 60)
})

it('refuses a spin if the operator wants it, and also counts a spin whose result is not sent', async () => {
  await join()
  const before = await balance()
  // The first call is refused without taking the stake. The second is played and changes the
  // balance, but its result is not pushed.
  force('refuse', 'silence')
  expect(await game.call(SPIN, allLines, 1)).toMatchObject({ R: -1003 })
  expect(await balance()).toBe(before)
  await game.call(SPIN, allLines, 1)
  expect(await balance()).not.toBe(before)
  // A push that must not come cannot be awaited, so the messages received so far are searched for
  // it.
  expect(game.messages.some(({ M }) => M?.some(push => push.M === RESULT_SPIN))).toBe(false)
  expect(await game.call(SPIN, '26', 1)).toMatchObject({ R: -11 })
})

it('has a hub for every slot, with a bonus game of its kind', async () => {
  for (const { label, theme, name } of slotGames) {
    const window = await client.open(label, theme.hub)
    await window.call(PLAY_TRY)
    sandbox.control.force({ game: name, result: 'bonus' })
    await window.call(SPIN_TRY)
    const [{ BonusGame }] = await window.push(RESULT_SPIN)
    // The name is the message of a failed check, which tells which slot of the loop it was.
    expect(BonusGame.PrizeValue, name).toBeGreaterThan(0)
    // Asking for step 20 finishes the bonus game at once, whatever its number of picks.
    await window.call(PLAY_BONUS, 20, 1)
    await window.push(UPDATE_USER_BALANCE)
    const { length } = await client.get(`${label}/${theme.api}GetBigWinner`, { top: '50', type: '2' })
    // Trial spins are not recorded, so the list must have entries without the spins of this loop.
    expect(length).toBeGreaterThan(0)
  }
})
