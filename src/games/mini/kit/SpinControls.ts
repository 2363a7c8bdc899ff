import { HoldButton } from '#core/kit/HoldButton'
import { Component } from '#engine/component'
import { type Child, Node } from '#engine/node'
import { richText } from '#engine/widgets/richText'
import { ModeButton } from '#games/kit/ModeButton'
import { RoomChips } from './RoomChips'
import type { SpinGame } from './SpinGame'
import type { SpinResult } from './SpinRules'

/** The height of the controls. */
export const controlsHeight = 218

const mode = { width: 158, height: 62, textSize: 25 } as const
const spinScale = 0.62
/** The buttons leave space for the wins above them. */
const lowered = -5

/** The controls of a game that spins: rooms, auto play, fast play, spin button. `choice` stands above the rooms. */
export class SpinControls<Choice, Result extends SpinResult> extends Component {
  private readonly auto = new ModeButton({ text: 'Tự động', x: 65, y: 33, ...mode })
  private readonly fast = new ModeButton({ text: 'Nhanh', x: 65, y: -41, ...mode })
  private readonly spin: HoldButton
  private readonly rooms: RoomChips
  /** The number of the spin. It changes often, and `richText` is fast at that. */
  private readonly session = richText({ size: 20, colour: '#7c84bf', anchor: [0, 0.5], x: -302, y: 86 })

  constructor(
    private readonly game: SpinGame<Choice, Result>,
    choice: Child,
  ) {
    super()
    this.spin = new HoldButton({
      frames: { up: 'minigame-spin', down: 'minigame-spin-down', off: 'minigame-spin-off' },
      caption: 'Quay',
      tap: game.spinClicked,
      scale: spinScale,
      x: 239,
      y: -4,
    })
    const { stakes } = game.rules
    const [size, gap] = stakes.length > 3 ? [62, 7] : [78, 16]
    this.rooms = new RoomChips({ stakes, size, gap, x: -165, y: -44, choose: room => game.chooseRoom(room) })
    new Node({ y: lowered, children: [this.session, choice, this.rooms, this.auto, this.fast, this.spin] }).attach(this)
  }

  protected override onLoad() {
    const { game } = this
    this.auto.onPress = game.autoClicked
    this.fast.onPress = game.fastClicked
    this.addCleanup(game.on('change', () => this.show()))
    this.addCleanup(
      game.on('result', ({ SpinID }) => {
        this.session.text = `#${SpinID}`
      }),
    )
    this.show()
  }

  private show() {
    const { state, canSpin } = this.game
    this.spin.interactable = canSpin
    this.auto.interactable = this.fast.interactable = state.isInRoom
    this.auto.isOn = state.isAuto
    this.fast.isOn = state.isFast
    this.rooms.chosen = state.room
  }
}
