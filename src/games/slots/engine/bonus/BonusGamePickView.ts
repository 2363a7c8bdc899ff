import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Pressable } from '#engine/widgets/pressable'
import type { BonusStep } from '../results'
import { BonusGameState } from './BonusGameState'
import type { BonusGameView } from './BonusGameView'
import { isKey, openedOf } from './course'

/** Something closed on the board that the player can open, such as a chest. */
export interface PickCard extends Pressable {
  /** Starts the movement of opening. */
  open(): void
  /** Shows what is inside. `multiplier` is the multiplier of the whole bonus game after this pick. */
  reveal(step: BonusStep, multiplier: number): void
}

/** The main board: the player opens one thing after another. The server has already sent what he will find. */
export class BonusGamePickView extends Component {
  /** Everything that is still closed, by its place. */
  private readonly btnPicks: Map<number, PickCard>

  /** `cards` begins with the card at place 1. They must already be on the `board`. */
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
    const { frame } = this
    for (const [place, card] of this.btnPicks) card.onPress = () => this.pickClicked(place)
    openedOf(frame.data).forEach((place, at) => {
      const card = this.retire(place)
      card?.open()
      card?.reveal(frame.stepAt(at), frame.courseAfter(at + 1).multiplier)
    })
    this.activeCards(!frame.courseAfter(frame.currentStep).isOver)
  }

  protected override onEnable() {
    this.frame.startTimer()
  }

  private pickClicked(place: number) {
    const { frame } = this
    if (!frame.canPick) return
    if (frame.nextWaitsInChest) return this.goToChests(place)
    if (!frame.pick(place)) return
    AudioController.playSound(AudioTypes.BONUS_CLICK)
    frame.resetTimer()
    this.openCard(place)
  }

  /** Shows the board with the chests. The pick is sent when the player opens one of them. */
  private goToChests(place: number) {
    const { frame } = this
    AudioController.playSound(AudioTypes.BONUS_CLICK)
    frame.activeButtonQuickPlay(false)
    frame.currentPositionPick = place
    frame.changeView(BonusGameState.LUCKY)
  }

  /** Called when the player comes back from the chests. Shows the prize of his pick on this board, too. */
  updateResultFromLuckyBoard() {
    const { frame } = this
    const course = frame.courseAfter(frame.currentStep)
    this.retire(frame.currentPositionPick)?.reveal(frame.lastStep, course.multiplier)
    frame.activeButtonQuickPlay(!course.isOver)
    frame.showCourse(course)
    this.activeCards(!course.isOver)
  }

  private openCard(place: number) {
    const { frame } = this
    const step = frame.lastStep
    const course = frame.courseAfter(frame.currentStep)
    frame.activeButtonQuickPlay(!course.isOver && frame.countsAfter === null)
    this.activeCards(false)
    const card = this.retire(place)
    AudioController.playSound(AudioTypes.OPEN_CARD)
    card?.open()
    this.after(frame.timings.TIME_ANIMATION_OPEN_CARD, () => {
      card?.reveal(step, course.multiplier)
      const isEmpty = step.PrizeValue <= 0 && !isKey(step)
      AudioController.playSound(isEmpty ? AudioTypes.BONUS_MISS : AudioTypes.BONUS_WIN)
    })
    this.after(frame.countsAfter ?? frame.timings.TIME_ANIMATION_OPEN_CARD, () => {
      frame.showCourse(course)
      if (frame.countsAfter !== null) frame.activeButtonQuickPlay(!course.isOver)
      this.activeCards(!course.isOver)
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
