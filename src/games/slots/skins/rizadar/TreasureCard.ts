/*
 * Draws one card of the bonus game and turns it over without any real rotation: the picture is
 * squeezed to no width, exchanged, and widened again. `open` enlarges the card, and `reveal` takes
 * over from that size and brings it back to normal.
 */
import { Tool } from '#core/tool'
import { quadIn, quadOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { PickCard } from '../../engine/bonus/BonusGamePickView'
import type { BonusStep } from '../../engine/results'

/**
 * Seconds for one half of the turn, so a whole turn takes 0.3 s.
 */
const halfTurn = 0.15

/** A card that lies face down in the bonus game. On its other side is a prize or nothing. */
export class TreasureCard extends Pressable implements PickCard {
  private readonly face = picture('slot-card', { width: 118, height: 165, y: 22 })
  private readonly lbiPrize = numberLabel({ size: 34, y: -84, maxWidth: 180 })

  constructor(place: number) {
    super()
    new Node({ width: 186, height: 224, children: [this.face, this.lbiPrize] }).attach(this)
    this.listen(`Lá ${place}`)
  }

  open() {
    tween(this.face.node).to({ scaleX: 1.1, scaleY: 1.1 }, 0.2, quadOut)
  }

  reveal({ PrizeValue }: BonusStep) {
    const { node } = this.face
    // The growth started by `open` lasts 0.2 s and may still be running. It would change `scaleX`
    // at the same time as the turn.
    stopTweens(node)
    tween(node)
      .to({ scaleX: 0 }, halfTurn, quadIn)
      .call(() => {
        // The width is 0 here, so nobody sees the picture change.
        this.face.frame = PrizeValue > 0 ? 'slot-card-won' : 'slot-card-lost'
      })
      .to({ scaleX: 1, scaleY: 1 }, halfTurn, quadOut)
    this.lbiPrize.colour = PrizeValue > 0 ? null : colour.mist
    this.lbiPrize.text = Tool.formatNumber(PrizeValue)
  }

  protected override showPressed(pressed: boolean) {
    this.face.node.scale = pressed ? 0.95 : 1
  }
}
