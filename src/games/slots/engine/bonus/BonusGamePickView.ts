import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Pressable } from '#engine/widgets/pressable'
import type { BonusGameView } from './BonusGameView'
import { mayPick, openedOf, prizeOf } from './course'

/** A covered thing on the board. */
export interface PickCard extends Pressable {
  /** Begins to open. */
  open(): void
  /** Open: shows what was in it. */
  reveal(prize: number): void
}

/** The board: the player opens one thing after another until one is empty. The server has told all prizes before. */
export class BonusGamePickView extends Component {
  /** A card leaves the list for good when it is opened. */
  private readonly btnPicks: Map<number, PickCard>

  /** The cards stand where the theme wants them, place 1 first. */
  constructor(
    private readonly frame: BonusGameView,
    cards: readonly PickCard[],
    board: Node,
  ) {
    super()
    this.btnPicks = new Map(cards.map((card, i) => [i + 1, card]))
    new Node({ children: [board] }).attach(this)
  }

  protected override onLoad() {
    for (const [place, card] of this.btnPicks) card.onPress = () => this.pickClicked(place)
    const { data } = this.frame
    openedOf(data).forEach((place, at) => {
      const card = this.retire(place)
      card?.open()
      card?.reveal(prizeOf(data, at + 1) ?? 0)
    })
    this.activeCards(mayPick(data, this.frame.currentStep))
  }

  protected override onEnable() {
    this.frame.startTimer()
  }

  private pickClicked(place: number) {
    const { frame } = this
    if (!frame.pick(place)) return
    const prize = prizeOf(frame.data, frame.currentStep) ?? 0
    AudioController.playSound(AudioTypes.BONUS_CLICK)
    frame.resetTimer()
    frame.activeButtonQuickPlay(prize > 0)
    this.activeCards(false)
    const card = this.retire(place)
    AudioController.playSound(AudioTypes.OPEN_CARD)
    card?.open()
    this.after(frame.timings.TIME_ANIMATION_OPEN_CARD, () => {
      card?.reveal(prize)
      AudioController.playSound(prize > 0 ? AudioTypes.BONUS_WIN : AudioTypes.BONUS_MISS)
      if (prize > 0) frame.updateTotalWin(frame.getTotalWin() + prize)
      this.activeCards(mayPick(frame.data, frame.currentStep))
    })
  }

  private retire(place: number) {
    const card = this.btnPicks.get(place)
    if (card) card.interactable = false
    this.btnPicks.delete(place)
    return card
  }

  private activeCards(on: boolean) {
    for (const card of this.btnPicks.values()) card.interactable = on
  }
}
