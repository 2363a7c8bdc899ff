/*
 * Shows a poker game in a window with two sets of cards, one for a single hand and one for three,
 * of which one is visible at a time. The game's events drive it: 'change' updates the tab and the
 * sign, 'result' turns to the cards of that result, and 'end' shows the prizes and starts a timer.
 * Until that timer runs out, the dealt cards stay even if the chosen mode is another one. A click
 * on a tab goes to the game first, and the tab is then set from the game's state.
 */
import { jackpotsSign, XJackpotView } from '#core/kit/XJackpotView'
import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { type Tabs, tabs } from '#engine/widgets/tabs'
import { cutOut } from '#games/kit/cutOut'
import { Columns } from '../kit/Columns'
import { anyCard, cardFrame } from '../kit/cards'
import { RollColumn } from '../kit/RollColumn'
import type { SpinGame, Win } from '../kit/SpinGame'
import { SpinWindow, spinWindowWidth } from '../kit/SpinWindow'
import { hands } from './hands'
import { miniPokerPopups } from './popups'
import { cardsOf, type Mode, modeOf, type PokerResult } from './rules'

export type MiniPokerGame = SpinGame<Mode, PokerResult>

const stageWidth = spinWindowWidth - 44

/** Sizes and positions for one hand, and for three hands below each other. */
const looks = {
  1: { stage: 194, column: 123, step: 190, face: { width: 113.5, height: 158 } },
  3: { stage: 322, column: 108, step: 102, face: { width: 67.5, height: 94 } },
} as const

/** The colour of hands that have won nothing, when another one has won. */
const pale = '#9aa0c4'

/** The cards for one hand or for three. */
function dealingPlace(game: MiniPokerGame, mode: Mode) {
  const { stage, column, step, face } = looks[mode]
  const columns = Array.from(
    { length: 5 },
    (_, i) =>
      new RollColumn({
        rows: mode,
        step,
        face,
        x: (i - 2) * column,
        random: () => cardFrame(anyCard()),
      }),
  )
  // One rim for each hand, the first on top: with three hands y is 102, 0 and -102.
  const rims = Array.from(
    { length: mode },
    (_, hand) =>
      new Node({
        active: false,
        y: ((mode - 1) / 2 - hand) * step,
        children: columns.map(({ node }) => picture('card-frame', { ...face, x: node.x })),
      }),
  )
  const node = new Node({
    active: mode === 1,
    children: [cutOut({ width: stageWidth, height: stage - 4, radius: 20 }, columns), ...rims],
  })
  /** Puts a gold frame around the hands that have won. The others become pale. With an empty list all look as usual. */
  const mark = (won: readonly number[]) => {
    for (const [hand, rim] of rims.entries()) {
      rim.active = won.includes(hand)
      for (const column of columns) column.pictureAt(hand).tint = won.length > 0 && !rim.active ? pale : '#ffffff'
    }
  }
  const roll = new Columns(game, {
    columns,
    // Both sets of cards belong to the same game, so each takes only the results with its own
    // number of hands.
    shows: result => modeOf(result) === mode,
    // The result lists cards by hand, but the columns need them by position: the first column gets
    // the first card of each hand, from top to bottom.
    facesOf: ({ SlotData }) => columns.map((_, i) => SlotData.map(hand => cardFrame(cardsOf(hand)[i]!))),
  })
  return { node, roll, mark }
}

/** The game's window. It deals one hand of five cards, or three hands at once. */
export class MiniPokerView extends SpinWindow<Mode, PokerResult> {
  private readonly places
  private readonly modes: Tabs<'1' | '3'>
  private readonly more: ReturnType<typeof jackpotsSign>
  /** For each room, how many jackpots with a multiplier can still be won today. */
  private readonly remaining
  /** True while the last result has to stay visible, even if the mode has changed because of free spins. */
  private holds = false

  constructor(game: MiniPokerGame) {
    // These parts are made before `super`, which needs their nodes, and `this` cannot be used
    // until it returns.
    const places = { 1: dealingPlace(game, 1), 3: dealingPlace(game, 3) }
    const modes = tabs({
      items: [
        { id: '1', text: 'X1' },
        { id: '3', text: 'X3' },
      ],
      width: 272,
      x: -165,
      y: 33,
    })
    const more = jackpotsSign({ pin: { right: -22, bottom: -27 } })
    super(game, {
      stage: 'minigame-poker',
      stageHeight: looks[1].stage,
      onStage: [places[1].node, places[3].node],
      atJackpot: more.node,
      choice: modes,
      popups: new PopupHost(),
      makers: miniPokerPopups,
      sizes: { small: 0.8, large: 1, isLarge: false },
    })
    this.places = places
    this.modes = modes
    this.more = more
    // One entry for each room, in the order of the stakes. Rooms count from 1, so room 2 has entry
    // 1.
    this.remaining = game.rules.stakes.map(() => ({ text: '' }))
  }

  protected override onLoad() {
    super.onLoad()
    const { game } = this
    for (const { roll } of Object.values(this.places)) this.node.attach(roll)
    this.modes.onChange = mode => this.modeClicked(mode === '1' ? 1 : 3)
    this.node.attach(new XJackpotView(game.rules.gameId, [this.more.node], this.remaining))
    this.showRemaining()
    this.addCleanup(
      game.on('change', () => {
        this.showMode()
        this.showRemaining()
      }),
    )
    this.addCleanup(
      game.on('result', result => {
        // If a result with three hands brings free spins, the choice becomes 1. Without this the
        // next 'change' would take the three hands away.
        this.holds = true
        this.turnTo(modeOf(result))
        // `turnTo` does nothing when the mode stays the same, so the old wins are hidden here as
        // well.
        this.hideWins()
      }),
    )
    this.addCleanup(game.on('end', win => this.showWins(win)))
  }

  private modeClicked(mode: Mode) {
    const { game } = this
    if (game.state.freeSpins > 0) PopupController.showMessageError('Bạn không thể đổi chế độ chơi khi quay miễn phí')
    else if (game.mayChange()) {
      this.holds = false
      game.choose(mode)
    }
    // This also runs after a refused click, and puts the tab back to the mode that the game still
    // has.
    this.showMode()
  }

  private showMode() {
    const { choice } = this.game.state
    this.modes.chosen = choice === 1 ? '1' : '3'
    if (!this.holds) this.turnTo(choice)
  }

  private showRemaining() {
    const { freeSpins, room } = this.game.state
    this.more.count.text = this.remaining[room - 1]?.text ?? ''
    // The sign for free spins needs its place.
    this.more.node.opacity = freeSpins > 0 ? 0 : 255
  }

  private turnTo(mode: Mode) {
    // Each 'change' leads here. Without this return it would hide the wins that are on show.
    if (this.places[mode].node.active) return
    this.places[1].node.active = mode === 1
    this.places[3].node.active = mode === 3
    this.stageHeight = looks[mode].stage
    this.hideWins()
  }

  private hideWins() {
    this.wins.hide()
    this.places[3].mark([])
  }

  private showWins({ result, seconds }: Win<PokerResult>) {
    // A timer from the spin before would otherwise release the cards of this one too early.
    this.cancelTimers()
    // This is set before the check for wins, because a lost spin has to release its cards too.
    this.after(seconds, () => {
      this.holds = false
      this.showMode()
    })
    const { state, rules } = this.game
    const won = result.PrizeData.filter(({ PrizeValue }) => PrizeValue > 0)
    if (won.length === 0) return
    // `PrizeID` counts from 1: number 4 is `hands[3]`, the full house.
    this.wins.show(
      won.map(({ PrizeID, PrizeValue }) => ({ name: hands[PrizeID - 1]?.name ?? '', prize: PrizeValue })),
      state.isFast ? rules.times.fastCount : undefined,
    )
    if (modeOf(result) === 3) this.places[3].mark(won.map(({ LineID }) => LineID - 1))
  }
}
