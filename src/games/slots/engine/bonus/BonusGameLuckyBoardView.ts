import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { SlotPictures } from '../pictures'
import type { BonusGamePickView } from './BonusGamePickView'
import { BonusGameState } from './BonusGameState'
import type { BonusGameView } from './BonusGameView'
import { boardSize } from './bonusLayout'
import { Chest } from './Chest'

const chestCount = 5
const scale = 1.15
/** Seconds after the touch. First the prize is shown, then the board with the seals comes back. */
const opens = 0.5
const goesBack = 1.5

/** A board with chests, which follows some picks. Whichever chest the player opens, he finds the prize of his pick. */
export class BonusGameLuckyBoardView extends Component {
  private readonly nodeParentLucky = new Node()
  private chests: readonly Chest[] = []

  constructor(
    private readonly frame: BonusGameView,
    private readonly pickBoard: BonusGamePickView,
    pictures: SlotPictures,
  ) {
    super()
    const ground = picture(pictures.bonus, boardSize)
    const title = label({ text: 'Chọn một rương báu', style: 'heading', size: 40, y: 176 })
    const shelf = picture('slot-shelf', { width: 1128, height: 58, y: -120 })
    new Node({ children: [ground, title, shelf, this.nodeParentLucky] }).attach(this)
  }

  /** Shows new, closed chests each time. */
  protected override onEnable() {
    this.frame.resetTimer()
    this.nodeParentLucky.destroyChildren()
    this.chests = Array.from({ length: chestCount }, (_, i) => new Chest(i + 1))
    for (const chest of this.chests) chest.onPress = () => this.openChestClicked(chest)
    this.nodeParentLucky.add(row({ gap: 8, scale, y: -32 }, this.chests))
  }

  private openChestClicked(chest: Chest) {
    const { frame } = this
    // Without a connection the chest stays closed, and the player can try again.
    if (!frame.pick(frame.currentPositionPick)) return
    frame.resetTimer()
    for (const each of this.chests) each.interactable = false
    AudioController.playSound(AudioTypes.OPEN_CARD)
    chest.open()
    this.after(opens, () => {
      chest.reveal(frame.lastStep, 1)
      AudioController.playSound(AudioTypes.BONUS_WIN)
    })
    this.after(goesBack, () => this.goBack())
  }

  private goBack() {
    this.frame.changeView(BonusGameState.PICK)
    this.pickBoard.updateResultFromLuckyBoard()
  }
}
