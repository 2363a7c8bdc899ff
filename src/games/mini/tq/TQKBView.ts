/*
 * Draws the panel of the bomb race and turns what BombRace reports into texts, numbers and bomb
 * clips. The constructor builds the nodes with the panel hidden, and onLoad connects the callbacks
 * and then attaches the race. Answers about the race go through show, which sets the usual look.
 * New bombs go through rise, which plays a hop and, for a multiplied gain, puts the sum in place
 * of rank and time until rest brings them back.
 */
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { LobbyController } from '#core/controllers/LobbyController'
import { Tool } from '#core/tool'
import { tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { backOut, quadOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { BombRace } from './BombRace'
import { type BoomInfo, RaceDay, type RaceInfo } from './race'

const size = { width: 452, height: 52 }
/** The number of the races' tab in the event centre. */
const raceTab = '1'
/** Seconds after which the panel looks as usual again. */
const joy = 2

/**
 * One jump that ends where it began. With 0.5 seconds and a height of 14, the bomb is at 14 and
 * scale 1.25 after 0.25 seconds, and back at 0 and scale 1 at the end.
 */
const hop = (seconds: number, height: number) => ({
  seconds,
  tracks: tracksOf('Bomb', {
    y: [
      [0, 0],
      [seconds / 2, height, quadOut],
      [seconds, 0, sineInOut],
    ],
    scale: [
      [0, 0.9],
      [seconds / 2, 1.25, backOut],
      [seconds, 1, sineInOut],
    ],
  }),
})

const bomb: FigureData = {
  // The picture's name must stay equal to the one given to tracksOf, because the clips find their
  // target by it.
  draw: () => new Node({ children: [picture('minigame-bomb', { name: 'Bomb', width: 76, height: 73 })] }),
  clips: {
    animation: {
      seconds: 1.6,
      tracks: tracksOf('Bomb', {
        angle: [
          [0, -5],
          [0.8, 5, sineInOut],
          [1.6, -5, sineInOut],
        ],
      }),
    },
    bom: hop(0.5, 14),
    bomx2: hop(0.8, 26),
  },
}

/** The panel of the bomb race below the game's window. It shows the player's bombs and rank, and the time left. */
export class TQKBView extends Component {
  private readonly bomb = figure(bomb, { x: -188, y: 6 })
  private readonly count = numberLabel({ size: 32, x: -144, anchor: [0, 0.5], maxWidth: 92 })
  private readonly bombs = new LabelIncrement(this.count)
  private readonly rank = richText({ size: 22, x: -42, anchor: [0, 0.5] })
  private readonly time = richText({ size: 22, x: 192, anchor: [1, 0.5], colour: colour.gold300 })
  /** For example "6 x 2 = 12 BOM". It is shown instead of rank and time. */
  private readonly doubled = richText({ size: 24, x: 72, anchor: [0.5, 0.5], colour: colour.gold300 })
  private readonly usual = new Node({ children: [this.rank, this.time] })
  private readonly panel: Node

  constructor(
    private readonly race: BombRace,
    place: Pick<NodeProps, 'pin' | 'x' | 'y'>,
  ) {
    super()
    const plate = iconButton({
      ...size,
      face: 'minigame-jackpot',
      caption: 'Đua bom',
      press: () => this.openEventClicked(),
    })
    const sign = picture('sign-right', { x: 208, width: 15, height: 15, tint: colour.mist })
    for (const part of [this.bomb, this.count, this.usual, this.doubled, sign]) plate.node.add(part)
    this.panel = new Node({ ...size, active: false, children: [plate] })
    // The outer node keeps the place, and only the panel inside it is switched on and off.
    new Node({ ...place, ...size, children: [this.panel] }).attach(this)
  }

  protected override onLoad() {
    const { node, race, bombs } = this
    node.attach(bombs)
    bombs.setValue(0)
    // The callbacks are set before the race is attached below, because its loading sends the first
    // question and they must be ready for the answer.
    race.onInfo = info => this.show(info)
    race.onSecond = left => {
      this.time.text = Tool.convertSecondToTime(left)
    }
    race.onRise = info => this.rise(info)
    this.rest()
    node.attach(race)
  }

  private show({ EventDay, Position, TotaBoom }: RaceInfo) {
    const isRunning = EventDay === RaceDay.RUNNING
    this.panel.active = EventDay !== RaceDay.NONE
    this.count.node.active = isRunning
    // Without a running race the count is hidden, and the text moves left from -42 to -144 to take
    // its place.
    this.rank.node.x = isRunning ? -42 : this.count.node.x
    this.rank.text = isRunning ? `Hạng ${Position}` : 'Đua bom mở sau'
    // An answer sets the number at once, while new bombs in rise count up to theirs.
    if (isRunning) this.bombs.setValue(TotaBoom)
  }

  private rise({ multiplier, total }: BoomInfo) {
    const isMultiplied = multiplier > 1
    // If the question about the race had no answer, the panel appears with the first new bombs.
    if (!this.count.node.active) this.rank.text = ''
    this.panel.active = this.count.node.active = true
    this.bombs.tweenValueto(total)
    // A second rise within the two seconds must drop the pending rest, or that would cut the new
    // hop and sum short.
    this.cancelTimers()
    // The hops use tracks 1 and 2, so the swinging on track 0 is not replaced.
    this.bomb.play(isMultiplied ? 2 : 1, isMultiplied ? 'bomx2' : 'bom')
    this.doubled.text = `${total / 2} x 2 = ${total} BOM`
    this.doubled.node.active = isMultiplied
    this.usual.active = !isMultiplied
    this.after(joy, () => this.rest())
  }

  private rest() {
    // Clearing comes first, then the pose is reset so that nothing of a hop remains, and only then
    // does the swinging start again.
    this.bomb.clearTracks()
    this.bomb.setToSetupPose()
    this.bomb.play(0, 'animation', true)
    this.doubled.node.active = false
    this.usual.active = true
  }

  private openEventClicked() {
    // The tab is stored before the view is created, so that it is there when the view opens.
    Tool.setItem('@startTabEvent', raceTab)
    LobbyController.createBombRaceView()
  }
}
