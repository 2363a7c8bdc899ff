/*
 * Walks a player along the treasure road with forced results and checks what the server allows at
 * each point. Actions go through the hub, while state comes back as a push, so `stateOf` has to
 * ask and then wait. The second test looks at a new account, whose offers must show that nothing
 * has been paid in.
 */
import { expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { TestClient, type TestWindow, useSandbox } from '../testing'
import type { Offer } from './events/offers'

const sandbox = useSandbox()

/**
 * Orders are queued one by one and used in the same sequence, so they must be given in the order
 * of the actions.
 */
const order = (...results: unknown[]) => {
  for (const result of results) sandbox.control.force({ game: 'treasure', result })
}

async function stateOf(window: TestWindow) {
  await window.call(MethodHubName.TREASURE_GET_CARROT_USER_INFO)
  const [info] = await window.push(MethodHubOnName.TREASURE_GET_CARROT_USER_INFO_SUCCESS)
  return info.CarrotUserInfo
}

it('leads from the first chest past the boss to the next part of the road, and pays each chest once', async () => {
  const client = await new TestClient(sandbox.address).signIn('demo02')
  const window = await client.open('treasure.', HubName.TreasureHub)
  const jump = () => window.call(MethodHubName.TREASURE_CARROT_JUMP_SPIN_CREATE, 1)
  const chest = () => window.call(MethodHubName.TREASURE_CARROT_USER_GET_TREASURE)
  // Each round forces a chest, tries to jump past it, opens it and tries to open it again. Both
  // wrong tries must give a negative `R`.
  for (let treasure = 1; treasure <= 3; treasure++) {
    order('treasure')
    await jump()
    expect(await window.push(MethodHubOnName.TREASURE_CARROT_JUMP_SPIN_CREATE_SUCCESS)).toMatchObject([
      { HasTreasure: true, TreasureID: treasure, BloodMonster: 0 },
    ])
    // The player cannot go on while the chest is closed.
    expect((await jump()).R).toBeLessThan(0)
    await chest()
    expect((await chest()).R).toBeLessThan(0)
  }
  // The first order is for the jump to the fourth chest, the second for the fight with its boss.
  order('treasure', 'kill')
  await jump()
  // The boss still has its 400 blood here, which shows that the jump alone does not use up the
  // order to kill.
  expect(await stateOf(window)).toMatchObject({ TreasureID: 4, StatusTreasure: 1, BloodMonster: 400 })
  await window.call(MethodHubName.TREASURE_CARROT_FIGHT_SPIN_CREATE, 1)
  // This chest is opened over the web route and not the hub, so that both ways are covered.
  const [prize] = await client.get('treasure./api/Treasure/CarrotUserGetTreasure').then(reply => [reply])
  expect(prize.PrizeValue).toBeGreaterThan(0)
  // Opening the chest moves the player on to part 5, with no boss left over.
  expect(await stateOf(window)).toMatchObject({ TreasureID: 5, StatusTreasure: 0, BloodMonster: 0 })
})

it('a new player has not paid in, and is not offered carrots for which he has no points', async () => {
  const client = await new TestClient(sandbox.address).signIn('new01')
  const { List } = await client.get('treasure./api/Treasure/GetCarrotNameKnown')
  // All seven carrots must have status -1, as the account has no points.
  expect(List.map(({ Status }: { Status: number }) => Status)).toEqual(Array(7).fill(-1))
  const { data } = await client.get('api./api/v1/events/nld-x3')
  expect(Object.values(data as Record<string, Offer>).map(({ deposit, status }) => [deposit, status])).toEqual(
    Array(5).fill([0, 0]),
  )
})
