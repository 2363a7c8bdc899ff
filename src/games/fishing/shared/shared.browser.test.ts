/*
 * Checks the code shared by the portal and the fishing game: action broadcasts, the balance seen
 * through Configs, and the sound switches. The tests go through module-level objects, so the last
 * one turns its switches on again.
 */
import { expect, test } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { audio, type Sound } from '#engine/sound/audio'
import { AudioManager } from './AudioManager'
import { BroadcastReceiver } from './BroadcastReceiver'
import { Configs } from './Configs'

test('calls the listeners of an action in order, except those of destroyed views', () => {
  const heard: string[] = []
  const [first, second] = [{ alive: true }, { alive: true }]
  BroadcastReceiver.register('MOVE', data => heard.push(`first ${data}`), first)
  BroadcastReceiver.register('OTHER', () => heard.push('other'), first)
  // This runs between the two listeners of `first`. On the first send `first 1` is heard, then
  // `first` dies, so `again 1` is skipped within that same send.
  BroadcastReceiver.register('MOVE', () => (first.alive = false), second)
  BroadcastReceiver.register('MOVE', data => heard.push(`again ${data}`), first)
  BroadcastReceiver.send('MOVE', 1)
  BroadcastReceiver.send('MOVE', 2)
  expect(heard).toEqual(['first 1'])
})

test('the fishing game reads the newest balance of the portal when it is told about a change', () => {
  const seen: number[] = []
  BroadcastReceiver.register('USER_UPDATE_COIN', () => seen.push(Configs.Login.Coin), { alive: true })
  BalanceController.updateRealBalance(128_450)
  expect(seen).toEqual([128_450])
})

test('music that is switched off continues without being heard, and effects are not played', () => {
  const heard: { clip: string; gain: number }[] = []
  const speaker = { play: (sound: Sound) => heard.push(sound), tune: () => {}, stop: () => {} }
  audio.connect(speaker)
  AudioManager.playBackgroundMusic('riverFair')
  Configs.App.IsMusic = Configs.App.IsSound = false
  BroadcastReceiver.send('ON_AUDIO_CHANGED')
  AudioManager.playEffect('coin')
  // The speaker keeps the sound objects themselves, so the gain is read at the time of the check,
  // not when the music began.
  expect(heard.map(sound => [sound.clip, sound.gain])).toEqual([['riverFair', 0]])
  Configs.App.IsMusic = Configs.App.IsSound = true
  AudioManager.playEffect('coin')
  // The music is still the same single entry, so it was never started again.
  expect(heard.map(sound => [sound.clip, sound.gain])).toEqual([
    ['riverFair', 1],
    ['coin', 1],
  ])
})
