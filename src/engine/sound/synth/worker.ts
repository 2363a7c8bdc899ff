/*
 * Builds the sound whose name arrives in a message, as an effect if `effects` has that name and
 * otherwise as music, and posts the samples back.
 */
import type { EffectName, MusicName, SoundName } from '../audio'
import { effects } from '../effects/effects'
import { pieces } from '../music/pieces'
import { buildEffect } from './buildEffect'
import { buildMusic } from './buildMusic'

/** A calculated sound. */
export interface Built {
  name: SoundName
  sampleRate: number
  channels: Float32Array<ArrayBuffer>[]
}

addEventListener('message', ({ data: name }: MessageEvent<SoundName>) => {
  const built = name in effects ? buildEffect(effects[name as EffectName]) : buildMusic(pieces[name as MusicName])
  const message: Built = { name, ...built }
  // The buffers are moved, not copied, so the arrays are empty here afterwards.
  postMessage(message, { transfer: built.channels.map(samples => samples.buffer) })
})
