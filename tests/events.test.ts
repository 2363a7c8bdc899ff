/*
 * Checks the ranking, the deposit reward and the treasure hunt, above all that lost or refused
 * calls neither cost nor pay anything twice. Outcomes and faults are set at the portal before the
 * press that meets them, and the results are read from its record of calls and balances. Tests
 * enter by themselves, because they need different accounts, and share the current player through
 * `player`.
 */
import { beforeEach, expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()
/** The limits for each frame while the wheel turns and the road moves. */
const limits = { calls: 60 }
let player: Player

beforeEach(async () => {
  // A fault that a failed test did not use up would otherwise hit the next test.
  portal.control.clearFaults()
  portal.control.clearCalls()
})

async function enter(as = 'demo01') {
  player = await portal.enter({ as })
}

const calls = (target: string) => portal.control.calls({ target }).length
const balanceOf = (name: string) => portal.control.accounts().find(({ userName }) => userName === name)!.Balance
/**
 * Results are queued in the order given, one for each spin.
 */
const order = (...results: unknown[]) => {
  for (const result of results) portal.control.force({ game: 'treasure', result })
}

test('the trophy opens the ranking of VIP points, with a menu of days', async () => {
  await enter()
  await player.press('Sự kiện')
  await expect.poll(() => calls('api/Quay/GetHonors')).toBe(1)
  await player.press('Ngày')
  // The Swedish format writes year-month-day with leading zeros, which is the form that both the
  // menu and the request use. The day is that of the test machine's time zone.
  const yesterday = new Date(Date.now() - 86_400_000).toLocaleDateString('sv-SE')
  await player.press(yesterday)
  await player.sees(`Ngày: ${yesterday}`)
  const [last] = portal.control.calls({ target: 'api/Quay/GetHonors' }).slice(-1)
  expect(last?.input).toMatchObject({ DateEvent: yesterday })
  await player.press('Thể lệ')
  await player.press('Đóng')
  await player.missesSoon('Thể lệ')
})

test('the reward for a deposit is paid once, even if the answer is lost', async () => {
  await enter()
  const before = balanceOf('demo01')
  await player.press('Nạp X2')
  portal.control.fault({ target: 'reward-nld-x3', kind: 'refuse', code: -1, message: 'Hệ thống bận' })
  await player.press('Nhận thưởng: Ngân hàng +30%')
  await player.hears('Hệ thống bận')
  expect(balanceOf('demo01')).toBe(before)

  // The portal pays the reward, but its answer is lost.
  await player.page.route('**/reward-nld-x3*', async route => {
    // Fetching first lets the request reach the portal and be carried out; the abort then hides
    // the answer from the page. With the abort alone nothing would be paid.
    await route.fetch()
    await route.abort()
  })
  await player.press('Nhận thưởng: Ngân hàng +30%')
  await player.hears('Chưa nhận được trả lời')
  // The client has loaded the card again, and it shows that the reward was taken.
  await player.missesSoon('Nhận thưởng: Ngân hàng +30%')
  // The refused call and the lost one make two, but the balance has grown by one reward since the
  // start.
  expect([calls('reward-nld-x3'), balanceOf('demo01')]).toEqual([2, before + 300_000])
})

/**
 * Waits until 120 is shown, so the account must still have that many. Music is switched off before
 * the hunt opens.
 */
async function openHunt(name: string, { music = true } = {}) {
  await enter(name)
  if (!music) {
    await player.press('Cài đặt')
    await player.press('Nhạc nền')
    // A touch beside the panel closes it.
    await player.page.mouse.click(300, 100)
  }
  await player.press('Săn kho báu')
  await player.sees('Mua cà rốt: 120')
}

test('the hunt leads past chests to a boss, who guards a golden chest', async () => {
  await openHunt('demo02')
  await expect.poll(player.hearsMusic).toBe(true)
  for (const treasure of [1, 2, 3]) {
    order('treasure')
    await player.press('Quay')
    if (treasure === 1) {
      const drawn = await player.drawsSettled(2)
      console.log(`The hunt: ${drawn} draw calls a frame`)
      expect(drawn).toBeGreaterThan(0)
      expect(drawn).toBeLessThan(limits.calls)
    }
    await player.press('Mở kho báu')
    await player.missesSoon('Mở kho báu')
    expect(calls('CarrotUserGetTreasure')).toBe(treasure)
  }
  // Three spins follow: the first leads to the boss, the second takes 45 HP and leaves 355, the
  // third kills him.
  order('treasure', 45, 'kill')
  await player.press('Quay')
  await expect.poll(() => calls('GetCarrotUserInfor'), { timeout: 60_000 }).toBe(2)
  await player.press('Quay')
  await player.hears('Boss còn 355 HP')
  await player.press('Quay')
  const before = balanceOf('demo02')
  await player.hears('Boss còn 0 HP')
  await player.press('Mở kho báu')
  await player.missesSoon('Mở kho báu')
  expect(balanceOf('demo02')).toBe(before + 500_000)
  // Two spins were fights, and the golden chest is the fourth after the three on the road.
  expect([calls('CarrotFightSpinCreate'), calls('CarrotUserGetTreasure')]).toEqual([2, 4])
  await player.press('Quay lại')
  await player.sees('Hải Tặc')
})

test('a spin that is refused or gets no answer costs nothing, and the player can go on', async () => {
  await openHunt('vip01', { music: false })
  portal.control.fault({ target: 'CarrotJumpSpinCreate', kind: 'refuse', code: -99, message: '' })
  await player.press('Quay')
  await expect.poll(() => calls('GetCarrotUserInfor')).toBe(2)
  await player.sees('Mua cà rốt: 120')

  // Both of the next two calls stay without an answer. With the refused one they make the three
  // calls counted below, and the connection is dropped while the third is still waiting.
  portal.control.fault({ target: 'CarrotJumpSpinCreate', kind: 'ignore', times: 2 })
  await player.press('Quay')
  await player.hears('Không kết nối được máy chủ')
  await player.sees('Mua cà rốt: 120')
  await player.press('Quay')
  await expect.poll(() => calls('CarrotJumpSpinCreate')).toBe(3)
  portal.control.drop({ hub: 'TreasureHub' })
  await player.sees('Mua cà rốt: 120')

  order(5)
  await player.press('Quay')
  await player.hears('Thỏ đi 5 bước')
  // The fourth call is the first that gets a result. The music must still be off after the new
  // connection.
  expect(calls('CarrotJumpSpinCreate')).toBe(4)
  expect(await player.hearsMusic()).toBe(false)
})
