import { beforeAll, expect, test, vi } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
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
  // A button that appears right after a press in the same place takes no touch yet.
  await new Promise(resolve => setTimeout(resolve, 500))
  const finger = (type: string) =>
    stage.canvas!.dispatchEvent(
      new PointerEvent(type, { clientX: 699, clientY: 393, pointerId: 7, pointerType: 'touch', bubbles: true }),
    )
  finger('pointerdown')
  loop.step(1.5)
  finger('pointerup')
  expect(tap).toHaveBeenCalledTimes(taps)
  if (hold) expect(hold).toHaveBeenCalledOnce()
  button.node.destroy()
})
