/*
 * Spins the lucky wheel with forced results and with failures, and compares the messages with the
 * balance and the number of calls in the sandbox. It is one long test whose counts build on each
 * other, so the order of its steps matters.
 */
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()
const target = 'luckyrotation/Spin'
const spins = () => portal.control.calls({ target }).length
const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo01')!.Balance

async function spin(player: Player) {
  await player.press('QUAY')
  // The form with the captcha must be open before its field can be filled.
  await player.sees('Đổi mã captcha')
  await player.answerCaptcha()
  await player.press('XÁC NHẬN')
}

test('the wheel gives the prizes of the server, and tells the player when the result is not known', async () => {
  const player = await portal.enter({ as: 'demo01' })
  const before = balance()
  await player.press('Vòng quay')
  portal.control.force({ game: 'luckywheel', result: [3, 4] })
  await spin(player)
  await player.hears('Bạn đã nhận được 10 lượt quay Kim Cương và 50.000 ZOL')
  expect(balance()).toBe(before + 50_000)

  await player.press('QUAY')
  await player.press('XÁC NHẬN')
  await player.hears('Vui lòng nhập mã xác nhận')
  await player.fill('Mã captcha', 'sai')
  // The empty captcha was refused without a call, so only the first spin counts.
  expect(spins()).toBe(1)
  await player.press('XÁC NHẬN')
  await player.hears('Mã xác nhận không chính xác')

  // No answer comes, so the player cannot know whether this spin was counted.
  portal.control.fault({ target, kind: 'fail' })
  await spin(player)
  await player.hears('Chưa nhận được trả lời')
  // The wrong captcha was the second call, and the unanswered spin is the third.
  expect(spins()).toBe(3)

  portal.control.force({ game: 'luckywheel', result: [12, 6] })
  await spin(player)
  await player.hears('Bạn đã nhận được 20.000 ZOL')
  expect(spins()).toBe(4)
})
