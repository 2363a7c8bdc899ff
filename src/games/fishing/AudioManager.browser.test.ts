/*
 * Plays through a fake speaker that records each sound it is given, and compares the record before
 * and after both switches are turned.
 */
import { expect, test } from 'vitest'
import { audio, type Sound } from '#engine/sound/audio'
import { AudioManager } from './AudioManager'

test('music that is switched off continues without being heard, and effects are not played', () => {
  // Keeps the sound objects themselves. Their `gain` is a getter, so the one music entry reads 0
  // first and 1 later, without a second play.
  const heard: { clip: string; gain: number }[] = []
  const speaker = { play: (sound: Sound) => heard.push(sound), tune: () => {}, stop: () => {} }
  audio.connect(speaker)
  AudioManager.playBackgroundMusic('riverFair')
  AudioManager.toggle('IsMusic')
  AudioManager.toggle('IsSound')
  AudioManager.playEffect('coin')
  expect(heard.map(sound => [sound.clip, sound.gain])).toEqual([['riverFair', 0]])
  AudioManager.toggle('IsMusic')
  AudioManager.toggle('IsSound')
  AudioManager.playEffect('coin')
  expect(heard.map(sound => [sound.clip, sound.gain])).toEqual([
    ['riverFair', 1],
    ['coin', 1],
  ])
})
