/*
 * Adds a looping clip to the sounds of `AudioPoolEgypt` and matches it to the state of the game at
 * each update.
 */
import { AudioPool } from '#core/sound/AudioPool'
import { AudioTypes } from '#core/sound/AudioTypes'
import { AudioPoolEgypt } from '#core/sound/pools'
import type { SlotGame } from '../SlotGame'
import { isSpining } from '../state'

const turnOn = 'TURN_ON'

const { slots, keys, guard } = AudioPoolEgypt
const table = {
  slots: { ...slots, turnOn: { clip: 'reelTurnOn', loop: true } },
  keys: { ...keys, [turnOn]: 'turnOn' },
  guard,
} as const

/** The sounds of a slot. The sound of the turning reels ends when the last one has stopped. */
export class SlotSounds extends AudioPool {
  constructor(private readonly game: SlotGame) {
    super(table)
  }

  protected override update() {
    const { state } = this.game
    const [start, rest] = [this.getAudioClip(AudioTypes.SPIN)!, this.getAudioClip(turnOn)!]
    const isHeard = isSpining(state) && !state.isChoosingRoom
    // The loop takes over when the start sound has run out, and ends with the phase 'turning'. The
    // list of rooms silences both, even during a spin.
    const goesOn = isHeard && state.phase === 'turning' && !start.isPlaying
    if (!isHeard) start.stop()
    if (!goesOn) rest.stop()
    else if (!rest.isPlaying) rest.play()
  }
}
