/*
 * Offers the buttons for a player's turn and reports his choice through send.
 * activeButtonByActions stores the permitted actions and shows the matching buttons; their limits
 * are later read from that stored list. Bet and raise take two steps, in which a slider sets the
 * amount and a shared confirm button sends it. Every choice passes through choose, which hides the
 * controls before it reports.
 */
import { sliderInput } from '#core/kit/SliderInput'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { type Button, type ButtonKind, button } from '#engine/widgets/button'
import { picture } from '#engine/widgets/picture'
import { PKAction, PKActionName } from '../codes'
import type { AllowedAction } from '../records'

const { ALL_IN, BET, CALL, CHECK, FOLD, RAISE } = PKAction

const action = (code: PKAction, kind: ButtonKind, width: number) =>
  button({ text: PKActionName[code].trim(), kind, height: 84, width, active: false })

/** What the player may do in his turn. The server names the actions and their limits. */
export class PKInputView extends Component {
  private readonly nodeAllIn = action(ALL_IN, 'night', 200)
  private readonly nodeFold = action(FOLD, 'red', 150)
  private readonly nodeCheck = action(CHECK, 'azure', 214)
  private readonly nodeCall = action(CALL, 'azure', 264)
  private readonly nodeBet = action(BET, 'gold', 220)
  private readonly nodeRaise = action(RAISE, 'gold', 220)
  /**
   * Shared by bet and raise. It is not among the buttons below, so it must be hidden separately,
   * and openSlider gives it its handler.
   */
  private readonly nodeConfirm = action(RAISE, 'gold', 220)
  private readonly sliderInput = sliderInput({ width: 804, flat: true, change: amount => (this.raiseVal = amount) })
  private readonly nodeSliderInput
  private readonly buttons: Partial<Record<PKAction, Button>> = {
    [ALL_IN]: this.nodeAllIn,
    [FOLD]: this.nodeFold,
    [CHECK]: this.nodeCheck,
    [CALL]: this.nodeCall,
    [BET]: this.nodeBet,
    [RAISE]: this.nodeRaise,
  }
  /**
   * The slider's latest amount, read when confirm is pressed.
   */
  private raiseVal = 0
  private shown: readonly AllowedAction[] = []

  /** `send` gets the action and the chosen amount. */
  constructor(private readonly send: (amount: number, action: PKAction) => void) {
    super()
    this.nodeSliderInput = stack({ width: 856, height: 84, pin: { right: 24, bottom: 112 }, active: false }, [
      picture('menu', { pin: everywhere }),
      this.sliderInput,
    ])
    const { nodeAllIn, nodeBet, nodeCall, nodeCheck, nodeConfirm, nodeFold, nodeRaise } = this
    const all = [nodeAllIn, nodeFold, nodeCheck, nodeCall, nodeBet, nodeRaise, nodeConfirm]
    const line = row({ gap: 14, height: 84, pin: { right: 24, bottom: 16 } }, all)
    stack({ pin: everywhere }, [this.nodeSliderInput, line]).attach(this)
    nodeAllIn.onPress = () => this.choose(0, ALL_IN)
    nodeFold.onPress = () => this.choose(0, FOLD)
    nodeCheck.onPress = () => this.choose(0, CHECK)
    // The amount to call is the smallest amount of that action. It is read before choose empties
    // the list.
    nodeCall.onPress = () => this.choose(this.allowed(CALL)?.Min ?? 0, CALL)
    nodeBet.onPress = () => this.openSlider(BET)
    nodeRaise.onPress = () => this.openSlider(RAISE)
  }

  /** An empty list hides all buttons. */
  activeButtonByActions(actions: readonly AllowedAction[]) {
    // Compared by identity: drawing the same list again must not close a slider that the player
    // has open.
    if (actions === this.shown) return
    // Stored before anything below runs, because allowed searches this list.
    this.shown = actions
    this.nodeSliderInput.active = false
    this.nodeConfirm.node.active = false
    // Object keys are strings, so both sides are converted to numbers before they are compared.
    for (const [code, each] of Object.entries(this.buttons))
      each.node.active = actions.some(({ Action }) => Number(Action) === Number(code))
    const call = this.allowed(CALL)
    if (call) this.nodeCall.text = `${PKActionName[CALL]} ${Tool.formatNumberK(call.Min)}`
  }

  private allowed = (code: PKAction) => this.shown.find(({ Action }) => Number(Action) === code)

  private choose(amount: number, code: PKAction) {
    AudioController.playSound(AudioTypes.CHIP_SELECT)
    // Hiding comes before sending, so a second press cannot send another action for the same list.
    this.activeButtonByActions([])
    this.send(amount, code)
  }

  private openSlider(code: typeof BET | typeof RAISE) {
    const limits = this.allowed(code)
    if (!limits) return
    AudioController.playSound(AudioTypes.CHIP_SELECT)
    const { nodeConfirm, nodeSliderInput } = this
    // Confirm takes the place of the pressed button. The other permitted actions stay, so the
    // player can still fold or call instead.
    this.buttons[code]!.node.active = false
    nodeSliderInput.active = true
    nodeConfirm.node.active = true
    this.sliderInput.init(limits.Min, limits.Max)
    // Set at each opening, so confirm sends the action whose slider is open. The amount is read at
    // the press, not now.
    nodeConfirm.onPress = () => this.choose(this.raiseVal, code)
  }
}
