import { audio, type Sound } from './audio'

/** For tests: replaces the speaker. Returns a function that lists the sounds that can be heard now, the newest last. */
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
