/*
 * Plays the opening of a treasure chest from the first touch to the last prize. `playFx` stores
 * the prize, shows the closed chest and lets it sway until it is pressed. The press starts a fixed
 * schedule of timers: the lid opens, coins and carrots appear one after the other, and at the end
 * the view hides and calls `onOpened`. The view is used again for the next chest, so `playFx`
 * restores what the press has changed.
 */
import { playCue } from '#core/sound/cues'
import { type Clip, tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { everywhere, Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { shade } from '#engine/widgets/shade'
import type { TreasureChestPrize } from '../records'
import { TreasureItemPool } from '../road/TreasureItem'

const size = { width: 330, height: 297 }
/** Seconds after the touch. */
const times = { lid: 0.9, first: 1.5, second: 3, end: 4.4 }

/**
 * Lasts exactly until the lid opens. The angle is back at 0 by then, so the open picture replaces
 * an upright chest.
 */
const shake: Clip = {
  seconds: times.lid,
  tracks: tracksOf('Chest', {
    angle: [
      [0, 0],
      [0.1, -7],
      [0.25, 7],
      [0.4, -8],
      [0.55, 8],
      [0.7, -6],
      [0.85, 4],
      [0.9, 0],
    ],
    scaleY: [
      [0, 1],
      [0.75, 0.9, sineInOut],
      [0.9, 1.08, backOut],
    ],
  }),
}

/** The chest grows and shrinks a little, so that players touch it. */
const wait: Clip = {
  seconds: 1.6,
  tracks: tracksOf('Chest', {
    scaleY: [
      [0, 1],
      [0.8, 1.05, sineInOut],
      [1.6, 1, sineInOut],
    ],
    angle: [
      [0, -2],
      [0.8, 2, sineInOut],
      [1.6, -2, sineInOut],
    ],
  }),
}

/**
 * The anchor is at the bottom, 148.5 below the middle, so the chest rocks and stretches from its
 * base. The name 'Chest' must match the tracks of the clips, or they would move nothing.
 */
const chest = (frame: FrameName): FigureData => ({
  draw: () => picture(frame, { name: 'Chest', ...size, anchor: [0.5, 0], y: -size.height / 2 }),
  clips: { animation: shake, animation2: wait },
})

const chests = {
  CHEST: { closed: chest('treasure-chest-large'), open: chest('treasure-chest-large-open') },
  GOLDEN_CHEST: { closed: chest('treasure-chest-large-golden'), open: chest('treasure-chest-large-golden-open') },
}

/**
 * The values are also the keys of `chests`, so a type finds its two pictures directly.
 */
export const TreasureChestType = { CHEST: 'CHEST', GOLDEN_CHEST: 'GOLDEN_CHEST' } as const
export type TreasureChestType = (typeof TreasureChestType)[keyof typeof TreasureChestType]

/** The part of the chest that can be pressed. */
class Lid extends Pressable {
  constructor() {
    super()
    new Node(size).attach(this)
    this.listen('Mở kho báu')
  }
}

/** A treasure chest. The player opens it with a touch, and coins and carrots come out. */
export class TreasureChestView extends Component {
  /** Called when everything from the chest was shown. */
  onOpened: (prize: TreasureChestPrize) => void = () => {}
  private readonly skeleton = figure()
  private readonly lid = new Lid()
  private readonly hint = text('Chạm để mở', 'heading', { y: -230 })
  private readonly items = new TreasureItemPool()
  private readonly sparks = particles({
    frames: ['title-star', 'coin'],
    count: 40,
    flow: 0.5,
    life: [0.7, 1.5],
    size: [14, 36],
    speed: [220, 620],
    direction: [-60, 60],
    gravity: 900,
    width: 180,
    height: 20,
  })
  private prize: TreasureChestPrize = { PrizeValue: 0, CarrotValue: 0 }
  private type: TreasureChestType = TreasureChestType.CHEST

  constructor() {
    super()
    // The whole view starts hidden and appears with `playFx`. The lid is the last child, above the
    // decoration.
    new Node({
      active: false,
      pin: everywhere,
      children: [
        shade(),
        picture('rays', { width: 1000, height: 1000, tint: '#ffb02e', opacity: 130 }),
        picture('glow', { width: 760, height: 760, tint: '#ffb02e', opacity: 170 }),
        this.skeleton,
        this.sparks,
        this.items,
        this.hint,
        this.lid,
      ],
    }).attach(this)
    this.lid.onPress = () => this.openChestClicked()
  }

  playFx(type: TreasureChestType, prize: TreasureChestPrize) {
    this.type = type
    this.prize = prize
    this.node.active = true
    this.lid.interactable = true
    this.hint.node.active = true
    // The figure needs its data before a clip can be played, so this comes before `play`.
    this.show('closed')
    this.skeleton.play(0, 'animation2', true)
    playCue('sparkle')
  }

  private show(state: 'closed' | 'open') {
    this.skeleton.data = chests[this.type][state]
  }

  private openChestClicked() {
    const { PrizeValue: coins, CarrotValue: carrots } = this.prize
    // Switched off first: a second touch would start the timers again and report the prize twice.
    this.lid.interactable = false
    this.hint.node.active = false
    this.skeleton.play(0, 'animation')
    playCue('dice')
    this.after(times.lid, () => {
      this.show('open')
      this.sparks.restart()
      playCue(this.type === TreasureChestType.CHEST ? 'win' : 'bigWin')
    })
    if (coins > 0) this.after(times.first, () => this.find('coin', coins))
    // Carrots wait for the coins only if there are coins. With 500 coins and 2 carrots they appear
    // after 3 seconds, with 2 carrots alone after 1.5.
    if (carrots > 0) this.after(coins > 0 ? times.second : times.first, () => this.find('carrot', carrots))
    // The end is the same for every prize, even an empty one. It leaves 1.4 seconds for the last
    // item.
    this.after(times.end, () => {
      // Hidden before the callback, so that a callback which starts the next chest is not undone.
      this.node.active = false
      this.onOpened(this.prize)
    })
  }

  /**
   * Both kinds come from one pool and start at the same place, which works because the schedule
   * keeps them apart.
   */
  private find(kind: 'coin' | 'carrot', amount: number) {
    playCue('coin')
    this.items.show(kind, amount, -60, 60)
  }
}
