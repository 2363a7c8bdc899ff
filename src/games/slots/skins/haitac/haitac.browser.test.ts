/*
 * Plays the slot on a real stage and checks what the player sees, hears and can do. One helper
 * makes a sample game whose requests are answered from a queue and shows its screen, while another
 * makes a single reel without a game. The tests then move time on by stepping the loop, so the
 * seconds in them are game time and not waiting time. The sheets are loaded once for all tests,
 * and the shared stage is emptied after each.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { GameId } from '#core/config/games'
import { AudioController } from '#core/sound/AudioController'
import { openStage } from '#core/testing'
import type { FrameName } from '#engine/frames'
import { leaksOf, watchLeaks } from '#engine/leaks'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { audio, type Sound } from '#engine/sound/audio'
import { stage } from '#engine/stage'
import { finger, untilTouchable } from '#engine/testing'
import { NumberLabel } from '#engine/widgets/numberLabel'
import { shade } from '#engine/widgets/shade'
import { PayLinesView } from '../../engine/lines/PayLinesView'
import { reelsLayout } from '../../engine/reels/reelsLayout'
import { SpinColumnView } from '../../engine/reels/SpinColumnView'
import type { SpinData, SpinResult } from '../../engine/results'
import { playingScreen } from '../../engine/room/playingScreen'
import { SlotSounds } from '../../engine/room/SlotSounds'
import { sampleGame } from '../../engine/sampleGame'
import { canSpin } from '../../engine/state'
import { SlotsConfig } from '../../engine/timings'
import { create, haitac, load } from './haitac.game'

const symbols = [6, 9, 5, 7, 10, 5, 5, 1, 5, 8, 4, 7, 3, 9, 2]
/**
 * Puts a 6 in place of the wild, symbol 1, which lies in the middle of the third reel. Such a
 * result is shown without the 4 s that a wild takes.
 */
const withoutWild = Object.assign([...symbols], { 7: 6 })
const lost = { SlotsData: symbols, PrizeLines: [], PaylinePrize: 0, TotalPrize: 0, TotalFreeSpin: 0 }
const room = { AccountID: 1, RoomID: 2, BetValue: 1000, Account: { TotalStar: 900_000 } }
/**
 * Both parts get the same data, so a result fits whether the theme reads its free spins from
 * SpinData or from FreeSpinData.
 */
const result = (data: Partial<SpinData>) =>
  ({ ...room, SpinData: { ...lost, ...data }, FreeSpinData: { ...lost, ...data } }) as SpinResult

beforeAll(async () => {
  await openStage()
  await load(() => {})
})
afterEach(() => stage.root.destroyChildren())

const pass = (seconds: number) => {
  // The sum of many steps of 0.05 is not exact, and the margin keeps a tiny error from adding a
  // step. One second makes 20 steps, and 0.12 s is rounded up to 3.
  for (let passed = 0; passed < seconds - 1e-9; passed += 0.05) loop.step(0.05)
}

function play(answers: readonly SpinResult[]) {
  const { game, calls } = sampleGame()
  const queue = [...answers]
  // Answers a request as soon as it is made. When the queue is empty the request stays open, and
  // the game goes on waiting.
  game.on('asked', () => {
    const next = queue.shift()
    if (next) game.onResult(next)
  })
  stage.root.add(playingScreen(game, haitac))
  return { game, calls }
}

it('continues automatic spins after each result, until the player wins free spins', () => {
  const { game, calls } = play([result({}), result({ PaylinePrize: 5000 }), result({ TotalFreeSpin: 3 })])
  game.autoSpinClicked()
  // The fifth reel begins to stop after 2.6 s. Then the wild is shown for 4 s, and 0.8 s later the next spin begins.
  pass(7.3)
  // 2.6 + 4 + 0.8 makes 7.4 s, so there is still one request after 7.3 s and a second one after
  // 8.3 s.
  expect(calls.length).toBe(1)
  pass(1)
  expect(calls.length).toBe(2)
  pass(30)
  // The 30 s would be enough for more requests. The number stays at 3 because the free spins have
  // ended the automatic ones, but the player can go on himself.
  expect([calls.length, game.state.isAutoSpin, game.state.freeSpins, canSpin(game.state)]).toEqual([3, false, 3, true])
})

it('stops showing the last result when the player spins again', () => {
  const { game, calls } = play([result({ SlotsData: withoutWild }), result({})])
  game.spinClicked()
  pass(3.3)
  expect(canSpin(game.state)).toBe(true)
  game.spinClicked()
  pass(1)
  // The second spin must still be turning after 1 s. Nothing left over from showing the first
  // result may end it.
  expect([calls.length, game.state.phase]).toEqual([2, 'turning'])
})

it('counts a big win more and more slowly, and the total below does not reach the amount earlier', () => {
  const { game } = play([result({ SlotsData: withoutWild, PaylinePrize: 1_000_000 })])
  game.spinClicked()
  const labels = (node: Node): NumberLabel[] => {
    const own = node.get(NumberLabel)
    return [...(own ? [own] : []), ...node.children.flatMap(labels)]
  }
  // The big amount is known by its size: it is the visible label higher than 140 that no longer
  // shows 0.
  const big = () => labels(stage.root).find(({ node, text }) => node.activeInTree && text !== '0' && node.height > 140)
  // Waits until the counting has begun, so that the times below are measured from there.
  while (!big()) pass(0.05)
  const showing = () => labels(stage.root).filter(({ text }) => text === '1.000.000').length
  pass(1.5)
  // The dots between the thousands must go before the text can be read as a number. More than
  // 800.000 is reached in 1.5 s, and the last part takes about as long again.
  expect(Number(big()!.text.replaceAll('.', ''))).toBeGreaterThan(800_000)
  pass(1.35)
  // After 2.85 s neither label may show the full amount. After 3.15 s both must.
  expect(showing()).toBe(0)
  pass(0.3)
  expect([showing(), big()!.node.scale]).toEqual([2, 1.08])
})

it('plays the sound of the reels until the last one has stopped or the game closes', () => {
  const sounds = new Set<Sound>()
  // A set takes the place of the loudspeaker: it contains the sounds that have been started and
  // not yet stopped.
  audio.connect({
    play: sound => void sounds.add(sound),
    tune: () => {},
    stop: sound => void sounds.delete(sound),
  })
  // A sound that plays with a gain of 0 counts as silent.
  const heard = () => [...sounds].flatMap(({ clip, gain }) => (gain && clip.startsWith('reelTurn') ? [clip] : []))
  const { game } = play([result({}), result({})])
  const window = new Node()
  window.attach(new SlotSounds(game))
  stage.root.add(window)
  AudioController.enableSound(true)
  const spin = () => {
    game.spinClicked()
    pass(1.5)
    expect(heard()).toEqual(['reelTurn'])
    // No clip ends by itself here, so the test ends it. The sound is taken out before its callback
    // runs, and the callback must start the second clip, which lasts until the reels stop.
    for (const sound of sounds) if (sound.clip === 'reelTurn' && sounds.delete(sound)) sound.ended?.()
    pass(1.3)
    expect([game.state.phase, heard()]).toEqual(['turning', ['reelTurnOn']])
  }
  spin()
  // The sound is off while the last reel stops and is turned on again afterwards. The noise of the
  // reels must not come back then.
  AudioController.enableSound(false)
  pass(0.5)
  AudioController.enableSound(true)
  expect([game.state.phase, heard()]).toEqual(['idle', []])
  pass(8)
  spin()
  // Closes the window 2.8 s into the second spin, while the reels can still be heard.
  window.destroy()
  expect(heard()).toEqual([])
})

/** A finger on the spin button, or this far left of it. */
const touch = (type: Parameters<typeof finger>[1], left = 0) => finger(stage.canvas!, type, [1222 - left, 606])

it.each([
  ['a short touch spins once', [0.5], [], { calls: 1, isAutoSpin: false }],
  ['it also spins when the finger leaves the button during the touch', [0.5], [300], { calls: 1, isAutoSpin: false }],
  [
    'a touch of one second starts automatic spins, and its end does nothing more',
    [1.05, 0.5],
    [],
    { calls: 1, isAutoSpin: true },
  ],
])('the spin button: %s', async (_, holds, slides, expected) => {
  // With no answer the first spin does not end, so the number of calls shows just what the touch
  // has caused.
  const { game, calls } = play([])
  await untilTouchable()
  touch('pointerdown')
  for (const seconds of holds) pass(seconds)
  for (const by of slides) touch('pointermove', by)
  // Without a slide this is undefined, and the default of 0 lifts the finger on the button itself.
  touch('pointerup', slides[0])
  pass(0.1)
  expect({ calls: calls.length, isAutoSpin: game.state.isAutoSpin }).toEqual(expected)
})

it('the spin button starts no automatic spins when a window opens above it while it is held', async () => {
  const { game, calls } = play([])
  await untilTouchable()
  touch('pointerdown')
  stage.root.add(shade())
  // These are frames of the browser, which stepping the loop does not bring about.
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  // This is longer than the one second that starts automatic spins, so it is the window above that
  // prevents them. Lifting the finger must not cause a single spin either.
  pass(1.5)
  touch('pointerup')
  expect([calls, game.state.isAutoSpin]).toEqual([[], false])
})

function column() {
  let next = 0
  const upper = new Node()
  const reel = new SpinColumnView({
    pictures: () => haitac.pictures,
    timings: SlotsConfig,
    wild: 1,
    // Gives 7, 8, 9, 7 and so on. The symbols are the same in each run and never the wild.
    randomIcon: () => 7 + (next++ % 3),
    nodeParentWildUpper: upper,
  })
  const stops: number[] = []
  reel.onStopped = () => stops.push(1)
  stage.root.add(reel)
  stage.root.add(upper)
  return { reel, upper, stops }
}

it.each([0.016, 0.1, 0.25])('a reel stops once and exactly in its rows, at frames of %f s', frame => {
  const { reel, stops } = column()
  reel.spin()
  for (let i = 0; i < 20; i++) loop.step(frame)
  reel.stop([4, 5, 6])
  // Sixty steps are 0.96 s at the shortest frame and 15 s at the longest. In both cases the reel
  // must stop once, with its symbols exactly 154 apart and not a little beyond their rows.
  for (let i = 0; i < 60; i++) loop.step(frame)
  expect([stops.length, reel.icons.map(({ node }) => node.y)]).toEqual([1, [154, 0, -154]])
})

/** The different scales that a node has during the next 1.5 s. If it does not move, there is only one. */
const scalesOf = (node: Node) =>
  new Set(
    Array.from({ length: 10 }, () => {
      pass(0.15)
      return node.scale
    }),
  )

const noLines = { nodeLines: [], rims: [], lights: [], hideEffect: () => {}, dim: () => {} }

it.each<[string, (at: number) => boolean, boolean[]]>([
  ['move while the win is shown, and the others do not', () => false, [true, false, true]],
  ['do not move if the skin says so', at => at === 2, [true, false, false]],
])('symbols that win %s', (_, isStill, expected) => {
  const { reel } = column()
  const iconSkeletons = reel.icons
  const view = new PayLinesView({ ...noLines, iconSkeletons, isWildReel: () => false, isStill })
  reel.node.attach(view)
  const moving = () => iconSkeletons.map(({ node }) => scalesOf(node.children[0]!).size > 1)
  // Items counts cells from 1, but isStill gets an index from 0. Cells 1 and 3 win here, and a
  // skin that holds index 2 still leaves just the first one moving.
  view.playEffect([{ LineID: 1, Items: [1, 3] }], -1)
  expect(moving()).toEqual(expected)
  view.stopEffect()
  expect(moving()).toEqual([false, false, false])
})

it('fills a reel with one wild, but keeps wilds in their cells during free spins', () => {
  const { reel, upper } = column()
  const land = (icons: number[]) => {
    reel.spin()
    pass(0.5)
    reel.stop(icons)
    pass(1)
  }
  land([7, 8, 9])
  expect(reel.checkActiveWild(false)).toBe(false)
  land([1, 1, 9])
  // Two wilds in one reel still make a single big one, which lies in the upper node.
  expect([reel.checkActiveWild(false), upper.children.length]).toEqual([true, 1])
  const [wild] = upper.children
  pass(10)
  expect(scalesOf(wild!).size).toBeGreaterThan(1)
  reel.spin()
  expect(upper.children.length).toBe(0)
  const before = reel.node.children.length
  reel.stop([1, 1, 9])
  pass(1)
  // With true the wilds stay in their cells. The two of them are two more children of the reel,
  // and they must outlast the next spin, which lands without a wild, until all symbols are
  // replaced.
  reel.checkActiveWild(true)
  land([7, 8, 9])
  expect(reel.node.children.length).toBe(before + 2)
  reel.randomAllIcon()
  expect(reel.node.children.length).toBe(before)
})

it('needs no picture of a wild in a game where symbol 1 is the jackpot', () => {
  const warn = vi.spyOn(console, 'warn')
  const { game } = sampleGame(GameId.BUM_BUM)
  // This game has no wilds in its theme, so the picture may be missing. The test fails if looking
  // for it causes a warning.
  const pictures = { ...haitac.pictures, wild: 'nowhere' as FrameName }
  const { spinColumnViews } = reelsLayout(game, { ...haitac, pictures })
  const reel = spinColumnViews[0]!
  stage.root.add(reel)
  reel.stop([1, 1, 1])
  pass(1)
  expect([reel.checkActiveWild(false), warn.mock.calls]).toEqual([false, []])
  warn.mockRestore()
})

it('leaves nothing in memory when the game closes', async () => {
  const openAndClose = async () => {
    // Loading belongs to each round, so whatever the loader might pile up is compared too.
    await load(() => {})
    const view = create('4')
    stage.root.add(view)
    view.game.onJoinGame({ ...room, IsPlayTry: false, SpinData: { Jackpot: 5, PaylinePrize: 0, TotalFreeSpin: 0 } })
    loop.step(0.3)
    view.node.destroy()
    loop.step(0.3)
  }
  const { after, before } = await leaksOf(watchLeaks(), openAndClose, 5)
  expect(after).toEqual(before)
})

it('lights the cells of a winning line and makes the others pale, except in a reel that a wild fills', () => {
  // Cells are numbered from 1, row by row with five in a row. Reel 2, counted from 0, therefore
  // has cells 3, 8 and 13.
  const nodes = () => Array.from({ length: 15 }, () => new Node())
  const [rims, lights] = [nodes(), nodes()]
  const lost = new Set<number>()
  const view = new PayLinesView({
    ...noLines,
    rims,
    lights,
    // The view passes an index from 0, and the set keeps numbers from 1 like those in Items.
    dim: (at, isLost) => void (isLost ? lost.add(at + 1) : lost.delete(at + 1)),
    isWildReel: reel => reel === 2,
  })
  const reels = new Node({ children: [...rims, ...lights] })
  reels.attach(view)
  stage.root.add(reels)
  loop.step(0.01)
  view.playEffect([{ LineID: 1, Items: [6, 7, 8] }], -1)
  const shown = (list: readonly Node[]) => list.flatMap((node, at) => (node.active ? [at + 1] : []))
  // Cell 8 belongs to the line as well, but it lies in the reel that the wild fills, so it gets
  // neither rim nor light.
  expect([shown(rims), shown(lights)]).toEqual([
    [6, 7],
    [6, 7],
  ])
  // Cells 6 and 7 win, and 3, 8 and 13 are covered by the wild. The other ten become pale.
  expect([...lost]).toEqual([1, 2, 4, 5, 9, 10, 11, 12, 14, 15])
  view.stopEffect()
  expect([shown(rims), lost.size]).toEqual([[], 0])
})
