import { beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { finger, untilTouchable } from '#engine/testing'
import { HoldButton } from './HoldButton'

beforeAll(() => openStage())

test.each([
  ['starts automatic play where there is any', vi.fn(), 0],
  ['counts as a short one elsewhere', undefined, 1],
])('a long press %s', async (_, hold, taps) => {
  const tap = vi.fn()
  const frames = { up: 'round-azure', down: 'round-azure', off: 'round-azure' } as const
  const button = new HoldButton({ frames, caption: 'Quay', tap, ...(hold && { hold }) })
  stage.root.add(button)
  await untilTouchable()
  finger(stage.canvas!, 'pointerdown')
  loop.step(1.5)
  finger(stage.canvas!, 'pointerup')
  expect(tap).toHaveBeenCalledTimes(taps)
  if (hold) expect(hold).toHaveBeenCalledOnce()
  button.node.destroy()
})
