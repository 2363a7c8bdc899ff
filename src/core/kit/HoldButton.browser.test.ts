/*
 * Simulated touches on a button in the stage check which of its callbacks run, for a long press
 * and for a touch that is cancelled.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { finger, untilTouchable } from '#engine/testing'
import { HoldButton } from './HoldButton'

beforeAll(() => openStage())

const frames = { up: 'round-azure', down: 'round-azure', off: 'round-azure' } as const

test.each([
  ['starts automatic play where there is any', vi.fn(), 0],
  ['counts as a short one elsewhere', undefined, 1],
])('a long press %s', async (_, hold, taps) => {
  const tap = vi.fn()
  const button = new HoldButton({ frames, caption: 'Quay', tap, ...(hold && { hold }) })
  stage.root.add(button)
  await untilTouchable()
  finger(stage.canvas!, 'pointerdown')
  // One step of 1.5 seconds passes the limit of 1 second, so `hold` runs here and the release adds
  // no tap. Without `hold`, the release calls `tap`.
  loop.step(1.5)
  finger(stage.canvas!, 'pointerup')
  expect(tap).toHaveBeenCalledTimes(taps)
  if (hold) expect(hold).toHaveBeenCalledOnce()
  button.node.destroy()
})

test('a touch that the phone takes away is no press: it would pay for a spin', async () => {
  const tap = vi.fn()
  const button = new HoldButton({ frames, caption: 'Quay', tap })
  stage.root.add(button)
  await untilTouchable()
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointercancel')
  expect(tap).not.toHaveBeenCalled()
  // The second press shows that a cancelled touch leaves the button usable.
  await untilTouchable()
  finger(stage.canvas!, 'pointerdown')
  finger(stage.canvas!, 'pointerup')
  expect(tap).toHaveBeenCalledOnce()
  button.node.destroy()
})
