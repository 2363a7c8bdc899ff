/*
 * Tells a test whether music can be heard, without any real sound. It wraps the audio methods
 * before the page uses them, remembers looping sources with their volume, and forgets them when
 * they stop.
 */
import type { Page } from 'playwright'

declare global {
  interface Window {
    hearsMusic(): boolean
  }
}

/** Runs in the page before its own scripts. It notes which repeated sounds play, and how loud they are. */
function listenInPage() {
  const playing = new Map<AudioNode, AudioParam>()
  const volumes = new WeakMap<AudioParam, number>()
  const { setTargetAtTime } = AudioParam.prototype
  AudioParam.prototype.setTargetAtTime = function (volume, ...when) {
    volumes.set(this, volume)
    return setTargetAtTime.call(this, volume, ...when)
  }
  const source = AudioBufferSourceNode.prototype as unknown as Record<
    'connect' | 'stop',
    (...args: unknown[]) => unknown
  >
  const { connect, stop } = source
  source.connect = function (this: AudioBufferSourceNode, ...to) {
    // `loop` must be set before `connect`, and the source must lead straight into a gain node,
    // whose volume is looked up later.
    if (this.loop) playing.set(this, (to[0] as GainNode).gain)
    return connect.apply(this, to)
  }
  source.stop = function (this: AudioBufferSourceNode, ...when) {
    playing.delete(this)
    return stop.apply(this, when)
  }
  window.hearsMusic = () => [...playing.values()].some(volume => (volumes.get(volume) ?? 0) > 0)
}

export const listenTo = (page: Page) => page.addInitScript(listenInPage)
