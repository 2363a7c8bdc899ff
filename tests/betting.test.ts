import { beforeEach, expect, test } from 'vitest'
import { MethodHubOnName } from '#core/net/methods'
import { type Player, usePortal } from './player'

const limits = { calls: 80 }

const portal = usePortal()
const pass = (seconds: number) => portal.control.pass({ seconds })
const callsOf = (target: string) => portal.control.calls({ target })
const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo01')!.Balance

let player: Player
beforeEach(async () => {
  portal.control.clearCalls()
  player = await portal.enter({ as: 'demo01' })
})

/** Makes the next call of this method fail. The player must get a message. */
async function refuse(target: string, act: () => Promise<void>) {
  portal.control.fault({ target, kind: 'refuse', code: -999, message: '' })
  await act()
  await player.hears('Lỗi không xác định (-999)')
}

async function expectCheapTable(name: string) {
  const calls = await player.drawsSettled(2)
  console.log(`${name}: ${calls} draw calls a frame`)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThan(limits.calls)
}

test("hold'em: after a refusal, a lost connection and a reload the player still has his turn, and takes his chips home", async () => {
  const before = balance()
  portal.control.force({ game: 'poker', result: ['As Ah', 'Kh Ks'] })
  portal.control.force({ game: 'poker/board', result: '2c 7d 9h Js 4d' })
  await player.press('TEXAS POKER')
  await player.press('Cược 1.000')
  await player.press('VÀO BÀN')
  await player.sees('Rời bàn')
  const chips = before - balance()
  expect(chips).toBeGreaterThan(0)
  // The new bot begins, and thinks for at most four seconds.
  pass(9)
  await player.sees('XẢ LÁNG')
  await expectCheapTable("Hold'em")

  await refuse('pokerHub/Bet', () => player.press('XẢ LÁNG'))
  await player.sees('XẢ LÁNG')

  portal.control.drop({ hub: 'pokerHub', forget: true })
  await expect.poll(() => callsOf('pokerHub/UnregisterLeaveRoom').length).toBe(2)
  await player.open('demo01')
  await player.press('TEXAS POKER')
  portal.control.fault({ target: 'pokerHub/Bet', kind: 'delay', seconds: 2 })
  await player.press('XẢ LÁNG')
  await player.missesSoon('XẢ LÁNG')
  // Other news arrive before the answer. The player must not be asked again.
  portal.control.push({ hub: 'pokerHub', pushes: [[MethodHubOnName.UPDATE_CONNECTION_STATUS, 0, 1]] })
  await player.page.waitForTimeout(500)
  expect(await player.page.getByTitle('XẢ LÁNG').count()).toBe(0)
  await expect.poll(() => callsOf('pokerHub/Bet').length).toBe(2)
  await player.press('Rời bàn')
  await expect.poll(() => callsOf('pokerHub/RegisterLeaveRoom').length).toBe(1)
  // The bot has kings and pays until the end. A second passes with each check. So the player's late bet is still in
  // time.
  const later = () => {
    pass(1)
    return balance()
  }
  await expect.poll(later, { interval: 500 }).toBe(before + chips)
  await player.sees('Cược 1.000')
})

test('Ba Cây: after a refusal the player can bet again, and he sees his own cards before the others do', async () => {
  // The banker sits next to the player. He wins against the last two players, so he is not asked to sell his seat.
  portal.control.force({ game: 'bacay', result: ['7h 7s 7c', '9h 9s Ac', '8h 2s Ah', '8s 2c As'] })
  await player.press('BA CÂY')
  await player.press('Cược 10.000')
  await player.sees('Rời bàn')
  // Three bots come, the round starts, and bets are possible.
  pass(9)
  await refuse('bacayHub/Bet', () => player.press('ĐẶT CƯỢC'))
  await player.press('ĐẶT CƯỢC')
  await player.press('Nuôi gà')
  await player.missesSoon('Nuôi gà')
  await expectCheapTable('Ba Cây')
  expect(callsOf('bacayHub/FeedChicken')).toHaveLength(1)
  const staked = balance()

  // Betting ends, and the cards are dealt.
  pass(15)
  await player.press('MỞ BÀI')
  await expect.poll(() => callsOf('bacayHub/Flip').length).toBe(1)
  // The players look at their cards, the winners are paid, and after a pause the next round starts.
  pass(22)
  await player.sees('ĐẶT CƯỢC')
  // With three equal cards the player wins against the banker.
  expect(balance()).toBeGreaterThanOrEqual(staked + 20_000)
})
