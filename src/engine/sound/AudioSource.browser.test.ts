/*
 * Checks what is heard of a source while its node is shown, hidden or destroyed, and while it is
 * muted. Before each test the children of the shared root are destroyed and `heard` is renewed;
 * `put` then attaches a source to a new node under that root. The last test also plays effects
 * through `audio` itself.
 */
import { beforeEach, expect, it } from 'vitest'
import { Node } from '../node'
import { AudioSource } from './AudioSource'
import { audio } from './audio'
import { listen } from './testing'

const root = new Node()
Node.plant(root)

let heard: ReturnType<typeof listen>
beforeEach(() => {
  root.destroyChildren()
  heard = listen()
})

function put(source: AudioSource) {
  const node = new Node()
  node.attach(source)
  root.add(node)
  return source
}
const music = () => put(new AudioSource({ clip: 'teaHouse', loop: true, playOnLoad: true }))

it('a muted sound continues without being heard', () => {
  const source = music()
  source.mute = true
  expect([source.isPlaying, heard()]).toEqual([true, []])
  source.mute = false
  expect(heard()).toEqual(['teaHouse'])
})

it('is silent while its node is hidden; afterwards music continues, but an effect does not', () => {
  const sources = [music(), put(new AudioSource({ clip: 'win', playOnLoad: true }))]
  expect(heard()).toEqual(['teaHouse', 'win'])
  for (const { node } of sources) node.active = false
  expect(heard()).toEqual([])
  // Without `loop`, a call while hidden leaves `isDue` false, so nothing is kept for the node's
  // return.
  sources[1]!.play()
  for (const { node } of sources) node.active = true
  expect(heard()).toEqual(['teaHouse'])
})

it('does not restart music that was stopped while its node was hidden', () => {
  const source = music()
  source.node.active = false
  // Hiding has already cleared `isHeard` and set `isDue`. This call must still clear `isDue`, or
  // `onEnable` would start the music again.
  source.stop()
  source.node.active = true
  expect([source.isPlaying, heard()]).toEqual([false, []])
})

it('stops when its node is destroyed', () => {
  const source = music()
  source.node.destroy()
  expect([source.isPlaying, heard()]).toEqual([false, []])
  source.play()
  expect(heard()).toEqual([])
})

it('stops all effects, but not the music', () => {
  music()
  audio.playEffect('coin')
  audio.playEffect('coin', 0.5)
  expect(heard()).toEqual(['teaHouse', 'coin', 'coin'])
  audio.stopEffects()
  expect(heard()).toEqual(['teaHouse'])
})
