/*
 * Listens to a real `WebSpeaker` through an analyser placed before the audio output. All tests
 * share one speaker, whose effects are ready after `beforeAll`. `play` records each sound in
 * `played`; `afterEach` stops them and waits for full silence, so that no test hears the one
 * before.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import type { SoundName } from './audio'
import { WebSpeaker } from './speaker'

let speaker: WebSpeaker
let ear: AnalyserNode

const until = (check: () => boolean) => vi.waitUntil(check, { timeout: 60_000 })

beforeAll(async () => {
  await userEvent.click(document.body)
  const context = new AudioContext()
  ear = new AnalyserNode(context, { fftSize: 16_384 })
  ear.connect(context.destination)
  // The speaker connects to `context.destination` when it is constructed, so the analyser must
  // take that place first. It was connected to the real output before this, or it would be
  // connected to itself.
  Object.defineProperty(context, 'destination', { value: ear })
  speaker = new WebSpeaker(context)
  // A sound is dropped while it is not calculated. The last one of the list is ready when all are.
  await until(() => !play('sparkle').ended.mock.calls.length)
})

const played = new Set<ReturnType<typeof play>>()
afterEach(async () => {
  for (const sound of played) speaker.stop(sound)
  played.clear()
  await until(() => loudness() === 0)
})

function play(clip: SoundName, { loop = false, gain = 1 } = {}) {
  const sound = { clip, loop, gain, ended: vi.fn() }
  played.add(sound)
  speaker.play(sound)
  return sound
}

/** The average loudness of the last third of a second. */
function loudness() {
  const samples = new Float32Array(ear.fftSize)
  ear.getFloatTimeDomainData(samples)
  return Math.sqrt(samples.reduce((sum, value) => sum + value * value, 0) / samples.length)
}

it.each([
  [1, 'plays an effect to its end'],
  [0, 'plays a muted effect to its end, silently'],
])('at gain %i %s', async gain => {
  await until(() => loudness() === 0)
  const win = play('win', { gain })
  let loudest = 0
  await until(() => {
    loudest = Math.max(loudest, loudness())
    return win.ended.mock.calls.length === 1
  })
  expect(loudest > 0.05).toBe(gain === 1)
  expect(loudest > 0).toBe(gain === 1)
})

it('plays music as soon as it is calculated, and makes it quieter during a big win', async () => {
  play('lanternNight', { loop: true })
  await until(() => loudness() > 0.04)
  const before = loudness()
  // The gain is too small to be heard but not 0, because a muted big win does not lower the music.
  // The music goes down to 0.5 of its volume, which is below the 0.6 awaited here.
  play('jackpot', { loop: true, gain: 0.0001 })
  await until(() => loudness() < 0.6 * before)
})

it('plays only the newest music, and then continues with the one before', async () => {
  play('lanternNight', { loop: true })
  await until(() => loudness() > 0.03)
  // A gain above 0 is enough to become the heard piece, so the other one fades out while this one
  // adds almost nothing.
  const other = play('teaHouse', { loop: true, gain: 0.0001 })
  await until(() => loudness() < 0.005)
  speaker.stop(other)
  await until(() => loudness() > 0.03)
})

it('is silent while the page is hidden, and does not play later what was missed', async () => {
  const hide = (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  play('reelTurnOn', { loop: true })
  const cut = play('jackpot')
  hide(true)
  expect(cut.ended).toHaveBeenCalled()
  await until(() => ear.context.state === 'suspended')
  expect(play('jackpot').ended).toHaveBeenCalled()
  hide(false)
  await until(() => ear.context.state === 'running' && loudness() > 0)
  // The loop that goes on peaks at 0.15 * 0.25 = 0.0375 before the limiter, while a jackpot peaks
  // at 0.7.
  expect(loudness()).toBeLessThan(0.05)
})
