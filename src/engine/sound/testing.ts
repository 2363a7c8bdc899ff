import { audio, type Sound } from './audio'

/** Connects an ear in place of the speaker. It answers with the clips that can be heard just now, the latest last. */
export function listen() {
  const sounds = new Set<Sound>()
  audio.connect({
    play: sound => {
      sounds.delete(sound)
      sounds.add(sound)
    },
    tune: () => {},
    stop: sound => void sounds.delete(sound),
  })
  return () => [...sounds].filter(sound => sound.gain > 0).map(sound => sound.clip)
}
