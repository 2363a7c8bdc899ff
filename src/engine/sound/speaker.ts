import type { Sound, SoundName, Speaker } from './audio'
import { Clips } from './clips'
import { type EffectName, effects } from './effects/effects'

interface Voice {
  gain: GainNode
  /** Null until the sound is calculated. */
  source: AudioBufferSourceNode | null
}

/** How much the pitch of a frequent sound varies. */
const pitchVariation = 0.04

const underBigWin = 0.5

const effectOf = (clip: SoundName) => (clip in effects ? effects[clip as EffectName] : null)

/** Fade time in seconds. Music fades slowly. Effects fade just slowly enough not to click. */
const fadeOf = (clip: SoundName) => (effectOf(clip) ? 0.01 : 0.3)
const stepBack = 0.12

/**
 * Several sounds together can be too loud for the speaker, so a limiter lowers them. The browser's limiter also makes
 * everything a fifth louder; this is corrected here.
 */
function limiterOf(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -3,
    ratio: 20,
    knee: 0,
    attack: 0.002,
    release: 0.1,
  })
  limiter.connect(new GainNode(context, { gain: 0.82 })).connect(context.destination)
  return limiter
}

/** Plays the calculated sounds on the browser's audio device. */
export class WebSpeaker implements Speaker {
  private readonly clips = new Clips(name => this.startWaiting(name))
  private readonly voices = new Map<Sound, Voice>()
  private readonly bigWins = new Set<Sound>()
  private readonly output: AudioNode
  private readonly music: GainNode

  constructor(private readonly context: AudioContext) {
    this.output = limiterOf(context)
    this.music = new GainNode(context)
    this.music.connect(this.output)
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.sleep()
      else context.resume().catch(() => {})
    })
    for (const name of Object.keys(effects)) this.clips.get(name as EffectName)
  }

  play(sound: Sound) {
    this.stop(sound)
    const clip = this.clips.get(sound.clip)
    // A short sound that would come late is dropped. Otherwise all sounds of a hidden page would play at once when it
    // returns.
    if (!sound.loop && (!clip || this.context.state !== 'running')) return sound.ended?.()
    const isEffect = effectOf(sound.clip) !== null
    const voice: Voice = { gain: new GainNode(this.context, { gain: isEffect ? sound.gain : 0 }), source: null }
    voice.gain.connect(isEffect ? this.output : this.music)
    this.voices.set(sound, voice)
    if (clip) this.start(sound, voice, clip)
  }

  tune(sound: Sound) {
    if (effectOf(sound.clip)) this.fade(sound, sound.gain)
    else this.chooseMusic()
  }

  stop(sound: Sound) {
    const voice = this.voices.get(sound)
    if (!voice) return
    const seconds = fadeOf(sound.clip)
    const { currentTime } = this.context
    voice.gain.gain.setTargetAtTime(0, currentTime, seconds)
    voice.source?.stop(currentTime + 5 * seconds)
    this.forget(sound)
  }

  private startWaiting(name: SoundName) {
    for (const [sound, voice] of this.voices) {
      if (sound.clip === name && !voice.source) this.start(sound, voice, this.clips.get(name)!)
    }
  }

  private start(sound: Sound, voice: Voice, buffer: AudioBuffer) {
    const effect = effectOf(sound.clip)
    const playbackRate = effect?.repeats ? 1 + pitchVariation * (2 * Math.random() - 1) : 1
    const source = new AudioBufferSourceNode(this.context, { buffer, playbackRate, loop: sound.loop })
    voice.source = source
    source.connect(voice.gain)
    source.onended = () => {
      voice.gain.disconnect()
      if (this.voices.get(sound) !== voice) return
      this.forget(sound)
      sound.ended?.()
    }
    source.start()
    this.tune(sound)
    if (!effect?.overMusic || sound.gain === 0) return
    this.bigWins.add(sound)
    this.balance()
  }

  private fade(sound: Sound, gain: number) {
    this.voices.get(sound)?.gain.gain.setTargetAtTime(gain, this.context.currentTime, fadeOf(sound.clip))
  }

  /** Only the piece of music that started last is heard. When it stops, the one before continues. */
  private chooseMusic() {
    const pieces = [...this.voices].filter(([sound, { source }]) => source && !effectOf(sound.clip))
    const heard = pieces.findLast(([sound]) => sound.gain > 0)
    for (const piece of pieces) this.fade(piece[0], piece === heard ? piece[0].gain : 0)
  }

  private forget(sound: Sound) {
    this.voices.delete(sound)
    if (!effectOf(sound.clip)) this.chooseMusic()
    if (this.bigWins.delete(sound)) this.balance()
  }

  /** Makes the music quieter during a big win. */
  private balance() {
    const share = this.bigWins.size ? underBigWin : 1
    this.music.gain.setTargetAtTime(share, this.context.currentTime, stepBack)
  }

  /** When the page returns, music continues where it was. Short sounds are over by then. */
  private sleep() {
    for (const sound of [...this.voices.keys()]) {
      if (sound.loop) continue
      this.stop(sound)
      sound.ended?.()
    }
    this.context.suspend().catch(() => {})
  }
}
