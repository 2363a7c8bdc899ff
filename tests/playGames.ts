import { gzipSync } from 'node:zlib'
import type { Response } from 'playwright'
import { beforeAll, expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const kilobyte = 1024
const limits = { scripts: 80 * kilobyte, calls: 100 }

export interface Game {
  /** The caption of the game's tile. */
  tile: string
  /** A button that shows that the game is loaded and the player can bet. */
  ready: string
  /** The steps of one round: buttons to press, and fields with the text to enter. */
  round: readonly (string | readonly [field: string, text: string])[]
  /** The message that the player gets then. */
  told: string
  /** The buttons that lead back to the lobby. */
  leave: readonly string[]
  /** Decides the result in the sandbox. A random one can begin a bonus game, and then the message does not come. */
  force?: { game: string; result: unknown }
}

/** Counts the scripts that are loaded from now on. */
function countScripts({ page }: Player) {
  const sizes: Promise<number>[] = []
  const measure = (response: Response) => {
    if (response.request().resourceType() === 'script')
      sizes.push(response.body().then(body => gzipSync(body).byteLength))
  }
  page.on('response', measure)
  return async () => {
    // A script that comes while the page closes can no longer be read.
    page.off('response', measure)
    return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  }
}

/** Opens each game, plays a round, leaves it and measures how much it needs. */
export function playGames(games: readonly Game[]) {
  const portal = usePortal()
  // Now all live tables take bets, and they go on doing so: time passes there only when a test says so.
  beforeAll(() => portal.control.pass({ seconds: 6 }))
  test.each(games)('$tile can be played, and needs little', async ({ tile, ready, round, told, leave, force }) => {
    const player = await portal.enter({ as: 'demo01' })
    // What runs behind the lobby is loaded a moment later.
    await player.page.waitForLoadState('networkidle')
    const scripts = countScripts(player)
    await player.press(tile)
    await player.sees(ready)
    const bytes = await scripts()
    if (force) portal.control.force(force)
    for (const step of round) await (typeof step === 'string' ? player.press(step) : player.fill(...step))
    await player.hears(told)
    await expect.poll(player.hearsMusic).toBe(true)
    const { calls, uploads } = await player.draws(1)
    console.log(`${tile}: ${bytes >> 10} kB of scripts; ${calls} draw calls and ${uploads} uploads a frame`)
    expect(bytes).toBeGreaterThan(0)
    expect(bytes).toBeLessThan(limits.scripts)
    expect(calls).toBeGreaterThan(0)
    expect(calls).toBeLessThan(limits.calls)
    for (const button of leave) await player.press(button)
    await player.missesSoon(ready)
    await player.sees(tile)
  })
}
