import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { tellBetEnd, tellDoubt } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import { isInDoubt } from '#core/net/Calls'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { PopupController } from '#core/popups/PopupController'
import { AudioPoolCardGame } from '#core/sound/pools'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { iconButton } from '#engine/widgets/iconButton'
import { CardRoomView } from '../kit/room/CardRoomView'
import { topRanks } from '../kit/room/topRanks'
import type { Turn } from '../kit/seats'
import type { PKAction } from './codes'
import { holdemHands, holdemHelp } from './help'
import type { AllowedAction, FinishedAction, PokerTable } from './records'
import { follow, type Table, tableOf } from './table'
import { PKBuyInView } from './view/PKBuyInView'
import { PKInfoView } from './view/PKInfoView'
import { PKInputView } from './view/PKInputView'

const nothing: readonly AllowedAction[] = []

/** Texas hold'em. Players buy chips with their balance, and get back what is left of them. */
export class PKRoomView extends CardRoomView<Table> {
  private stake = 0
  /** The turn in which the player has already pressed a button. The server's answer may still be missing. */
  private answered: Turn | null = null
  private chosen: PKAction | null = null
  /** True until the server has told what becomes of the ordered chips, with an answer or a push. */
  private isBuying = false
  private readonly buyIn: PKBuyInView

  constructor(
    private readonly info = new PKInfoView(),
    private readonly input = new PKInputView((amount, action) => this.bet(amount, action)),
    buy = iconButton({ face: 'icon-button', icon: 'chip-100K', caption: 'Mua thêm chip' }),
  ) {
    const buyIn = new PKBuyInView((chips, again) => this.confirmBuyIn(chips, again))
    super(
      {
        gameId: GameId.POKER_TEXAS,
        title: 'TEXAS POKER',
        emblem: 'emblem-poker',
        hub: HubName.TexasPokerHub,
        seats: info.seats,
        stakeName: 'Phòng',
        hasChips: true,
        help: holdemHelp,
        helpHand: holdemHands,
        top: () => topRanks('api/Poker/GetTopRanks', () => SubdomainName.TEXAS_POKER),
        tools: [buy],
        windows: [buyIn],
        hasSeatsAbove: true,
        sounds: AudioPoolCardGame,
        follows: follow.pushes,
      },
      stack({ pin: everywhere }, [info, input]),
    )
    this.buyIn = buyIn
    buy.onPress = () => void buyIn.showBuyIn(this.stake, false)
  }

  protected override setBetRoom(stake: number) {
    this.stake = stake
    void this.buyIn.showBuyIn(stake, true)
  }

  protected read(record: PokerTable) {
    return tableOf(record, this.ownId, now())
  }

  protected follow(table: Table, name: On, args: readonly unknown[]) {
    if (name === On.UPDATE_ACCOUNT) this.chipsArrived(args[0] as { AccountID: number; Star: number })
    return follow(table, name, args, now())
  }

  /** Before the player has a seat it is a refusal. At the table it tells when he gets the chips that he has ordered. */
  protected override buyManual(text: string) {
    this.isBuying = false
    this.buyIn.hideBuyIn()
    this.endJoining()
    if (this.table) PopupController.showNote(text)
    else PopupController.showMessageError(text)
  }

  protected override backToChoice(text: string) {
    this.buyIn.hideBuyIn()
    super.backToChoice(text)
    // The chips have become balance again.
    LobbyController.refreshAccountInfo()
  }

  protected show(table: Table, cause: On | null, args: readonly unknown[]) {
    if (cause === null) {
      this.buyIn.hideBuyIn()
      // The chips have left the balance.
      LobbyController.refreshAccountInfo()
    }
    this.stake = table.stake
    this.info.show(table, cause, args)
    const isAsked = table.turn?.id === table.ownId && table.turn !== this.answered
    this.input.activeButtonByActions(isAsked ? table.allowed : nothing)
  }

  private chipsArrived({ AccountID, Star }: { AccountID: number; Star: number }) {
    if (Number(AccountID) !== this.ownId) return
    this.isBuying = false
    BalanceController.setBalance(Star)
    this.buyIn.hideBuyIn()
    PopupController.showMessage('Nạp thêm chip thành công.')
  }

  private confirmBuyIn(chips: number, again: boolean) {
    const { stake } = this
    if (!this.table) return this.join(hub => hub.playNowCardGame(stake, chips, again), tellDoubt)
    this.buyIn.isWaiting = true
    this.isBuying = true
    const id = this.connection.call(
      hub => hub.buyIn(stake, chips, again),
      end => {
        this.buyIn.isWaiting = false
        if (this.isBuying && isInDoubt(end)) tellDoubt()
      },
    )
    if (id !== null) return
    this.buyIn.isWaiting = false
    PopupController.showMessageError(noAnswerText)
  }

  /** When the server has not heard the player in time, it folds or checks for him. That does not confirm his own choice. */
  protected override showsOwnAct(name: On, args: readonly unknown[]) {
    const isOther = name === On.NOTIFY_FINISH_ACTIONS && Number((args[1] as FinishedAction).Action) !== this.chosen
    return !isOther && super.showsOwnAct(name, args)
  }

  /** If the server has not taken the bet, the player can choose again in the same turn. */
  private bet(amount: number, action: PKAction) {
    const turn = this.table?.turn ?? null
    this.answered = turn
    this.chosen = action
    this.act(
      hub => hub.bet(amount, action),
      isTaken => {
        if (isTaken || this.answered !== turn) return
        this.answered = null
        this.redraw()
      },
      tellBetEnd,
    )
  }
}
