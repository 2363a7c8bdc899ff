/*
 * Announces players who have summoned a dragon, with rays, coins and a prize that counts up.
 * `SummonDragonView` reads the result from `LobbyTaiXiuController` and adds an `Announcement` for
 * it at creation and again at each reopening. `winnersOf` turns the result into a list of at most
 * two winners, and `winnerNode` draws each. When an announcement ends it destroys its own node,
 * and the view closes itself once no announcement is left.
 */
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { type EventWinners, LobbyTaiXiuController } from '#core/controllers/LobbyTaiXiuController'
import { coinFountain } from '#core/kit/coinFountain'
import { playCue } from '#core/sound/cues'
import { Animation, tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { column, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { closeButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

const shownSeconds = 10
const countSeconds = 2
/** Distance from the middle, when there are two dragons. */
const beside = 310

/**
 * One loop of floating and swaying. Both tracks end on the value they began with, -8 and -2, so
 * the repeated clip has no jump.
 */
const dragon = (frame: FrameName): FigureData => ({
  draw: () => picture(frame, { name: 'Dragon', width: 350, height: 350 }),
  clips: {
    animation: {
      seconds: 3,
      tracks: tracksOf('Dragon', {
        y: [
          [0, -8],
          [1.5, 10, sineInOut],
          [3, -8, sineInOut],
        ],
        angle: [
          [0, -2],
          [1.5, 3, sineInOut],
          [3, -2, sineInOut],
        ],
      }),
    },
  },
})

interface Winner {
  title: string
  frame: FrameName
  light: string
  name: string
  prize: number
}

/** A dragon with the player who has summoned it. The prize counts up. */
function winnerNode({ title, frame, light, name, prize }: Winner, x: number) {
  const skeleton = figure(dragon(frame), { y: 90 })
  skeleton.play(0, 'animation', true)
  const lbPrize = numberLabel({ size: 62, maxWidth: 420 })
  const counter = new LabelIncrement(lbPrize)
  lbPrize.node.attach(counter)
  counter.setValue(0)
  // Counting ends after 2 of the 10 seconds, which leaves the full prize on screen for about 8 if
  // nobody touches it.
  counter.tweenValueto(prize, countSeconds)
  return stack({ x }, [
    picture('rays', { width: 760, height: 760, y: 90, tint: light, opacity: 120 }),
    picture('glow', { width: 620, height: 620, y: 90, tint: light, opacity: 170 }),
    skeleton,
    column({ y: -176, gap: 0 }, [
      text(title, 'strong', { colour: '#ffe08a', size: 26 }),
      text(name, 'heading', { size: 40, maxWidth: 480 }),
      lbPrize,
    ]),
  ])
}

/**
 * The order of the list is the order on screen: if both kinds were summoned, the losing streak
 * comes first and so stands on the left.
 */
function winnersOf(winners: EventWinners): Winner[] {
  const { IsSummonDragonWin, NickNameWin, PrizeValueWin, IsSummonDragonLost, NickNameLost, PrizeValueLost } = winners
  const lost = { title: 'RỒNG DÂY THUA', frame: 'dragon-green', light: '#3fe0b0' } as const
  const won = { title: 'RỒNG DÂY THẮNG', frame: 'dragon-gold', light: '#ffb02e' } as const
  return [
    ...(IsSummonDragonLost ? [{ ...lost, name: NickNameLost, prize: PrizeValueLost }] : []),
    ...(IsSummonDragonWin ? [{ ...won, name: NickNameWin, prize: PrizeValueWin }] : []),
  ]
}

/** One announcement. It disappears by itself or after a touch. */
class Announcement extends Component {
  private readonly animation = new Animation()

  constructor(
    winners: readonly Winner[],
    private readonly onEnd: () => void,
  ) {
    super()
    const cover = shade({ opacity: 190 })
    cover.node.view.on('pointertap', () => this.destroyClicked())
    // The dragons are centred as a group. One gets (0 - 1 + 1) * 310 = 0; two get (0 - 2 + 1) *
    // 310 = -310 and (2 - 2 + 1) * 310 = 310.
    const content = new Node({
      children: winners.map((winner, i) => winnerNode(winner, (2 * i - winners.length + 1) * beside)),
    })
    // Attached to `content` alone, so the opening clip moves the dragons and not the cover, the
    // coins or the close button.
    content.attach(this.animation)
    const close = closeButton({ pin: { right: 40, top: 40 }, press: () => this.destroyClicked() })
    const coins = coinFountain({ count: 24, width: 700 })
    new Node({ pin: everywhere, children: [cover, coins, content, close] }).attach(this)
    coins.restart()
  }

  protected override onLoad() {
    this.animation.play('openPopup')
    playCue('bigWin')
    this.after(shownSeconds, () => this.destroyClicked())
  }

  private destroyClicked() {
    // The node has to go first, because `onEnd` counts the announcements that remain.
    this.node.destroy()
    this.onEnd()
  }
}

/** Shows to everybody who has summoned the dragon. If another one comes soon, it lies over the first. */
export class SummonDragonView extends Component {
  constructor() {
    super()
    new Node({ z: NoteDepth.SUMMON_DRAGON, pin: everywhere }).attach(this)
    this.reopened()
  }

  reopened() {
    const winners = LobbyTaiXiuController.eventWinnerResult
    if (winners) this.node.add(new Announcement(winnersOf(winners), () => this.closeIfOver()))
  }

  private closeIfOver() {
    // With two announcements on top of each other, the first that ends leaves one child, and the
    // view stays open for it.
    if (this.node.children.length === 0) LobbyController.destroyFxSummonDragon()
  }
}
