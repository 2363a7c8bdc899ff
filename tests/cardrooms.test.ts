/*
 * Plays card games through the real client, against a portal whose cards, clock and faults the
 * tests control. A test fixes the hands before the round starts, presses buttons as a player
 * would, and compares the screen with the calls and balances that the portal recorded. The
 * portal's clock moves on by `pass`, so the order of presses and passed seconds matters.
 */
import { beforeEach, expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const limits = { calls: 80 }

const portal = usePortal()
const pass = (seconds: number) => portal.control.pass({ seconds })
const deal = (game: string, ...result: string[]) => portal.control.force({ game, result })
const callsOf = (target: string) => portal.control.calls({ target })
const balanceOf = (name: string) => portal.control.accounts().find(({ userName }) => userName === name)!.Balance

let player: Player
beforeEach(async () => {
  // Clearing comes before entering, so the counts in a test include what the client calls from its
  // login on.
  portal.control.clearCalls()
  player = await portal.enter({ as: 'demo01' })
})

/** Opens a table and starts a game against bots. */
async function start(game: string) {
  await player.press(game)
  await player.press('Cược 10.000')
  await player.sees('Rời bàn')
  pass(4)
  await player.press('BẮT ĐẦU')
}

test('Tiến Lên draws little, and after a lost connection and a reload the player still has his cards', async () => {
  deal(
    'tienlen',
    '3s 3d 5c 6h 7s 8d 8h 10c Jh Qh Ks Ad 2h',
    '3c 4s 4c 6s 7c 9s 9c 10s Js Qs Kc As 2s',
    '3h 4d 5s 6c 7d 8s 9d 10d Jd Qd Qc Kd 2c',
  )
  await start('TIẾN LÊN MN')
  await player.sees('3 bích')
  pass(2)
  await player.sees('Xếp bài')
  const calls = await player.drawsSettled(2)
  console.log(`Tiến Lên, at the table: ${calls} draw calls a frame`)
  expect(calls).toBeGreaterThan(0)
  expect(calls).toBeLessThan(limits.calls)

  // The pair must still be playable after this, so the client has to get its hand back from the
  // portal.
  portal.control.drop({ hub: 'tlmnHub', forget: true })
  // This second call shows that the player is at his table again.
  await expect.poll(() => callsOf('UnregisterLeaveRoom').length).toBe(2)
  await player.press('3 bích')
  await player.press('3 rô')
  await player.press('ĐÁNH')
  await player.missesSoon('3 bích')
  // Cards are sent by number, not by their place in the hand: 3 rô is second in the deal but goes
  // out as 2. The match also fails if there is a second call.
  expect(callsOf('DanhBai')).toMatchObject([{ input: [[0, 2]] }])

  await player.open('demo01')
  await player.press('TIẾN LÊN MN')
  await player.sees('5 chuồn')
  await player.sees('Rời bàn')
  await player.missesSoon('3 bích')
})

test('two players play against each other; after a lost call the button can be pressed again', async () => {
  const other = await portal.enter({ as: 'demo02' })
  for (const one of [player, other]) {
    await one.press('TIẾN LÊN MN SOLO')
    await one.press('Cược 10.000')
    await one.sees('Rời bàn')
  }
  const before = [balanceOf('demo01'), balanceOf('demo02')] as const
  deal('tienlensolo', '3s 3d 5c 5h 7s 8d 8h 10c Jh Qh Ks Ad Ah', '4s 5d 6c 7h 9s 10h Jc Qd Kh 2s 2c 2d 2h')
  pass(3)
  // One call is refused; the second press gets through and the cards are dealt.
  portal.control.fault({ target: 'StartGame', kind: 'refuse', code: -999, message: '' })
  await player.press('BẮT ĐẦU')
  await player.hears('Lỗi không xác định (-999)')
  await player.press('BẮT ĐẦU')
  await player.sees('3 bích')
  pass(2)
  // With four twos a player wins at once.
  await expect.poll(() => balanceOf('demo02')).toBe(before[1] + 50_000)
  expect(balanceOf('demo01')).toBe(before[0] - 50_000)
})

test('Mậu Binh sends the arranged cards and shows who has won', async () => {
  deal(
    'maubinh',
    'Ks Kh Kd 9c 9s Ah Jh 8h 6h 3h Qc Qd 10s',
    '2s 2c 4s 5d 7c Js Jc 9h 10h 5h Kc 7s As',
    '2d 4c 5s 6d 8s 8c 9d 10d 3s 3c Qs Ad 7d',
  )
  await start('MẬU BINH')
  await player.press('Đổi chi')
  await player.press('XONG')
  await player.sees('Xếp lại')
  const [first, second] = callsOf('CheckChi').map(({ input }) => (input as number[][])[0]!)
  // The 13 cards form lines of 5, 5 and 3. The swap puts places 5 to 9 before places 0 to 4 and
  // leaves the last three alone.
  expect(second).toEqual([...first!.slice(5, 10), ...first!.slice(0, 5), ...first!.slice(10)])
  expect(callsOf('FinishGame')).toMatchObject([{ input: [second] }])
  // Read before the clock moves on to the payment. Six stakes of 10.000 to each of two bots make
  // the 120.000 checked below.
  const before = balanceOf('demo01')
  // By now both bots have finished, and the hands are being compared.
  pass(30)
  await player.missesSoon('Xếp lại')
  // For lines in the wrong order a player pays six stakes to each of the others.
  expect(balanceOf('demo01')).toBe(before - 120_000)
  await player.press('Rời bàn')
  await player.sees('Cược 10.000')
})
