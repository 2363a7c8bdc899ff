/*
 * Opens windows with `AudioPool` tables under one shared root node, works the switches through
 * `AudioController`, and compares the names of the clips that can be heard. A pool registers
 * itself with the controller when its window opens, so each test calls `open` before it plays
 * anything. The tests share the root and the stored switches, which are therefore reset before
 * each one.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { listen } from '#engine/sound/testing'
import { AudioController } from './AudioController'
import { AudioPool } from './AudioPool'
import { AudioTypes } from './AudioTypes'
import * as pools from './pools'

const root = new Node()
Node.plant(root)

/**
 * Gives the clips audible at the moment of the call, not a log: a clip that is muted or stopped
 * disappears from the next result.
 */
let heard: ReturnType<typeof listen>
beforeEach(() => {
  root.destroyChildren()
  Tool.setItem('@Sound', false)
  Tool.setItem('@Music', false)
  heard = listen()
})

function open(pool: AudioPool) {
  const window = new Node()
  window.attach(pool)
  root.add(window)
  return window
}

describe('the sound switch', () => {
  it('switches effects on and off, even if they are playing', () => {
    open(new AudioPool(pools.AudioPoolSlots))
    AudioController.playSound(AudioTypes.SPIN)
    expect(heard()).toEqual([])
    AudioController.enableSound(true)
    AudioController.playSound(AudioTypes.SPIN)
    // The slots table has no key for this one, so `getAudioClip` returns null and nothing is added
    // to the list.
    AudioController.playSound(AudioTypes.EXPLODE)
    expect(heard()).toEqual(['reelTurn'])
    AudioController.enableSound(false)
    // A stop that is requested while the switch is off does not end the spin. It runs on muted and
    // is heard again two steps later.
    AudioController.stopSound(AudioTypes.SPIN)
    expect(heard()).toEqual([])
    AudioController.enableSound(true)
    expect(heard()).toEqual(['reelTurn'])
    AudioController.stopSound(AudioTypes.SPIN)
    expect(heard()).toEqual([])
  })

  // The first two rows share one table object. The last table has `musicRuns`, so its music is
  // only muted, while the others stop and start theirs. The same results must hold for both ways.
  it.each([
    ['Ba Cay', new AudioPool(pools.AudioPoolBaCay), 'teaHouse'],
    ['Tien Len', new AudioPool(pools.AudioPoolTienLenMN), 'teaHouse'],
    ['Xoc Dia', new AudioPool(pools.AudioPoolXocXoc), 'riverFair'],
    ["Texas hold'em", new AudioPool(pools.AudioPoolCardGame), 'teaHouse'],
  ])('also controls the music of %s, unless the player has switched the music off', (_, pool, music) => {
    open(pool)
    Tool.setItem('@Music', true)
    AudioController.enableSound(true)
    expect(heard()).toEqual([music])
    AudioController.enableSound(false)
    expect(heard()).toEqual([])

    Tool.setItem('@Music', false)
    AudioController.enableSound(true)
    expect(heard()).toEqual([])
    AudioController.enableMusic(true)
    expect(heard()).toEqual([music])
    AudioController.enableMusic(false)
    AudioController.enableSound(true)
    expect(heard()).toEqual([])
  })

  // This table lists its music in `muted`: the sound switch sets `mute`, the music switch plays or
  // stops. Here the music first runs muted and becomes audible when the sound is switched on.
  it('switches off the music of Baccarat, which needs both switches', () => {
    open(new AudioPool(pools.AudioPoolBacarat))
    AudioController.enableSound(false)
    AudioController.enableMusic(true)
    expect(heard()).toEqual([])
    AudioController.enableSound(true)
    expect(heard()).toEqual(['teaHouse'])
  })

  it('does nothing when the pool has no sound with the name in `guard`', () => {
    // Null removes the sound that `guard` names. `enableSound` of the pool then returns at once,
    // so the spin is still heard after switching off.
    open(new AudioPool(pools.AudioPoolSlots, { normalWin: null }))
    AudioController.enableSound(true)
    AudioController.playSound(AudioTypes.SPIN)
    AudioController.playSound(AudioTypes.NORMAL_WIN)
    AudioController.enableSound(false)
    expect(heard()).toEqual(['reelTurn'])
  })
})

it('does not start music again that is already playing', () => {
  open(new AudioPool(pools.AudioPoolSlots))
  AudioController.enableSound(true)
  AudioController.enableMusic(true)
  AudioController.playSound(AudioTypes.BIG_WIN)
  // The `isPlaying` check in the pool makes this second call do nothing.
  AudioController.enableMusic(true)
  expect(heard()).toEqual(['riverFair', 'bigWin'])
})

it.each([
  [true, true, ['riverFair', 'chip']],
  [true, false, ['chip']],
  [false, true, ['riverFair']],
  [false, false, []],
])('a game opens with the stored switches: sound %s, music %s', (sound, music, expected) => {
  Tool.setItem('@Sound', sound)
  Tool.setItem('@Music', music)
  open(new AudioPool(pools.AudioPoolXocXoc))
  AudioController.playSound(AudioTypes.CHIP_SELECT)
  expect(heard()).toEqual(expected)
})

it('plays the sounds of the window that was opened last, and none after it was closed', () => {
  Tool.setItem('@Sound', true)
  open(new AudioPool(pools.AudioPoolSlots))
  const table = open(new AudioPool(pools.AudioPoolXocXoc))
  AudioController.playSound(AudioTypes.SPIN)
  AudioController.playSound(AudioTypes.CHIP_SELECT)
  expect(heard()).toEqual(['chip'])
  // The slots window is still open, but its pool does not take over again. The music call below
  // would reveal that, since slots have music too.
  table.destroy()
  AudioController.playSound(AudioTypes.CHIP_SELECT)
  AudioController.enableMusic(true)
  expect(heard()).toEqual([])
})
