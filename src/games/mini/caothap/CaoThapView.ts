/*
 * Shows the state of a HighLowGame in a mini window and passes the player's presses back to it.
 * Each 'change' event draws everything again from the state. A 'deal' event turns a card over, and
 * when that is done the view calls `cardShown`. The game waits in its dealing phase for this call,
 * so a deal without it would never reach the next guess.
 */
import { GameId } from '#core/config/games'
import { EffectType } from '#core/kit/wins/EffectType'
import { EffectViewBase, usualWins } from '#core/kit/wins/EffectViewBase'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import { announce } from '#engine/announce'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { CardView } from '#games/kit/CardView'
import { cardFrame, isAce, type MiniCard, rankText } from '../kit/cards'
import { MiniWindow } from '../kit/MiniWindow'
import { RoomChips } from '../kit/RoomChips'
import { WinCapsule } from '../kit/WinCapsule'
import { GuessButton } from './GuessButton'
import type { HighLowGame } from './HighLowGame'
import { PastCards } from './PastCards'
import { caoThapPopups } from './popups'
import { acesForJackpot, Guess, stakes } from './rules'

const size = { width: 604, stage: 244, foot: 206 }
const cardWidth = 140.6
/** Seconds in which a card is turned over. */
const turning = 0.4
/** Seconds for which the message about a jackpot is shown. */
const jackpotShown = 3

/** Creates the parts on the stage and below it. */
function parts(game: HighLowGame) {
  const card = new CardView({ width: cardWidth, y: 14 })
  const higher = new GuessButton('jade', 'CAO', { x: -188, y: 2 })
  const lower = new GuessButton('azure', 'THẤP', { x: 188, y: 2 })
  const start = button({ text: 'PLAY', width: 132, height: 62, y: 14 })
  const money = numberLabel({ size: 34, x: 18, maxWidth: 140 })
  const purse = new Node({
    y: -102,
    width: 208,
    height: 50,
    children: [
      picture('pill-50', { pin: { left: 0, right: 0 } }),
      picture('coin', { x: -80, width: 50, height: 50 }),
      money,
    ],
  })
  // One mark for each ace that the jackpot needs. `show` lights them from the left.
  const aces = Array.from({ length: acesForJackpot }, () => picture('minigame-ace'))
  const aceRow = row({ gap: 6, x: -200, y: -90 }, aces)
  const clock = richText({ size: 28, colour: '#d9fff4', x: 218, y: -90 })
  const prize = new WinCapsule({ width: 270, nameShare: 0.43, y: -102 })
  const past = new PastCards(54)
  // A press only asks the game. The chosen chip is set in `show`, from the room in the state.
  const rooms = new RoomChips({ stakes, size: 64, gap: 8, x: -98, y: -43, choose: room => game.chooseRoom(room) })
  const collect = button({ text: 'NHẬN', width: 184, height: 84, x: 184, y: -41 })
  const onStage = [card, higher, lower, start, purse, aceRow, clock, prize]
  return { card, higher, lower, start, money, aces, clock, prize, past, rooms, collect, onStage }
}

/** The window of the game. The player guesses whether the next card is higher or lower, again and again. */
export class CaoThapView extends MiniWindow {
  private readonly ui
  private readonly effect: EffectViewBase
  /**
   * The card that lies open or is being turned over, or null for the back. It is compared by
   * identity, not by rank and suit.
   */
  private shown: MiniCard | null = null

  constructor(private readonly game: HighLowGame) {
    // The base class needs the finished parts, and `this` can't be used before `super`. So they
    // are kept in local constants and stored afterwards.
    const ui = parts(game)
    const effect = new EffectViewBase({ JACKPOT: usualWins().JACKPOT })
    super({
      gameId: GameId.CAO_THAP,
      width: size.width,
      stage: 'minigame-caothap',
      stageHeight: size.stage,
      onStage: ui.onStage,
      foot: [ui.past, ui.rooms, ui.collect],
      footHeight: size.foot,
      wins: effect,
      popups: new PopupHost(),
      makers: caoThapPopups,
    })
    this.ui = ui
    this.effect = effect
  }

  protected override onLoad() {
    super.onLoad()
    const { game, ui } = this
    ui.start.onPress = game.startClicked
    // `guessClicked` is an ordinary method and needs its guess, hence the arrow function.
    // `startClicked` and `collectClicked` are arrow fields, which keep their `this` when handed
    // over.
    ui.higher.onPress = () => game.guessClicked(Guess.HIGHER)
    ui.lower.onPress = () => game.guessClicked(Guess.LOWER)
    ui.collect.onPress = game.collectClicked
    this.addCleanup(game.on('change', () => this.show()))
    this.addCleanup(game.on('jackpot', fund => this.showJackpot(fund)))
    this.addCleanup(game.on('deal', card => this.deal(card)))
    this.addCleanup(game.on('jackpotWon', prize => this.showJackpotWin(prize)))
    this.addCleanup(() => game.end())
    // Four times a second, so that a new second appears at most about a quarter of a second late.
    this.every(0.25, () => this.showClock())
    // Draws the present state at once, without waiting for the first change.
    this.show()
  }

  private deal(card: MiniCard) {
    // Noted before the turn begins. When the dealing phase is over, `showCard` finds the same card
    // and leaves the face alone.
    this.shown = card
    playCue('card')
    this.ui.card.flip(cardFrame(card), turning)
    this.after(turning, () => {
      announce(`Lá ${rankText(card)}`)
      // Only now does the card join `cards`, and the guess buttons can open. If the server has
      // already reported a loss, this call also brings the game to its end.
      this.game.cardShown()
    })
  }

  private showJackpotWin(prize: number) {
    playCue('jackpot')
    this.effect.playEffect(EffectType.JACKPOT, prize)
    this.after(jackpotShown, () => this.effect.stopEffect())
  }

  private show() {
    const { game, ui } = this
    const { offer, phase, cards, end, room } = game.state
    const isIdle = phase === 'idle'
    this.showCard()
    ui.start.node.active = isIdle
    ui.start.interactable = game.canStart
    ui.higher.interactable = game.canGuess(Guess.HIGHER)
    ui.lower.interactable = game.canGuess(Guess.LOWER)
    ui.collect.interactable = game.canCollect
    ui.rooms.chosen = room
    // The amounts of a new card appear when it has been turned over.
    if (phase !== 'dealing') {
      // Empty without an offer and as soon as the end is known, which also hides the plates above
      // the guess buttons.
      const money = (amount: number | undefined) => (offer && !end ? Tool.formatNumber(amount ?? 0) : '')
      ui.higher.amount = money(offer?.MoneyHigh)
      ui.lower.amount = money(offer?.MoneyLow)
      // Without an offer the purse shows the stake of the room. Rooms count from 1, so room 1
      // takes `stakes[0]`.
      ui.money.text = Tool.formatNumber(offer?.MoneyCenter ?? stakes[room - 1]!)
    }
    // `cards` holds only cards that have been seen, so a new ace lights its mark after it has been
    // turned over, not before.
    const aces = cards.filter(isAce).length
    for (const [i, mark] of ui.aces.entries()) mark.frame = i < aces ? 'minigame-ace-lit' : 'minigame-ace'
    // After a loss the message takes the place of the past cards. After collecting, the cards stay
    // until the game is reset.
    const hasLost = phase === 'over' && end?.isLost
    const words = isIdle ? 'Nhấn Play để bắt đầu.' : hasLost ? 'Bạn đã thua!' : ''
    ui.past.show(hasLost ? [] : cards, words)
    this.showEnd()
    this.showClock()
  }

  private showCard() {
    const { offer, phase } = this.game.state
    // During the deal the flip changes the face, and setting it here would reveal the card too
    // early. Afterwards only a different card, or none, needs a new face.
    if (phase === 'dealing' || this.shown === (offer?.Card ?? null)) return
    this.shown = offer?.Card ?? null
    this.ui.card.face = offer ? cardFrame(offer.Card) : 'card-back'
  }

  private showEnd() {
    const { phase, end } = this.game.state
    const { prize } = this.ui
    if (phase !== 'over' || !end) return prize.hide()
    // `show` runs at every change. While the capsule is up, the win has been told, and going on
    // would play the cue again.
    if (prize.node.active) return
    // A prize of 0 gets neither the cue nor the capsule, only the spoken text.
    if (end.prize > 0) {
      playCue('win')
      prize.show('THẮNG', end.prize)
    }
    announce(end.isLost ? 'Bạn đã thua!' : `Thắng ${Tool.formatNumber(end.prize)}`)
  }

  private showClock() {
    const { game, ui } = this
    // The deadline is set at the deal, so the time already runs while the card turns. Outside a
    // game a fixed 120 seconds is shown.
    const seconds = game.isPlaying ? game.secondsLeft : 120
    ui.clock.text = Tool.convertSecondToTime2(seconds)
  }
}
