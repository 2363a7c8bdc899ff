import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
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
import type { AllowedAction, PokerTable } from './records'
import { follow, type Table, tableOf } from './table'
import { PKBuyInView } from './view/PKBuyInView'
import { PKInfoView } from './view/PKInfoView'
import { PKInputView } from './view/PKInputView'

const nothing: readonly AllowedAction[] = []

const follows = [
  On.PLAYER_JOIN,
  On.UPDATE_CONNECTION_STATUS,
  On.NOTIFY_CHANGE_PHRASE,
  On.START_ACTION_TIMER,
  On.NOTIFY_START_ACTIONS,
  On.NOTIFY_FINISH_ACTIONS,
  On.UPDATE_ACCOUNT,
]

/** Texas hold'em. Players buy chips with their balance, and get back what is left of them. */
export class PKRoomView extends CardRoomView {
  private table: Table | null = null
  private stake = 0
  /** The turn in which the player has already pressed a button. The server's answer may still be missing. */
  private answered: Turn | null = null
  private readonly buyIn = new PKBuyInView((chips, again) => this.confirmBuyIn(chips, again))

  constructor(
    private readonly info = new PKInfoView(),
    private readonly input = new PKInputView((amount, action) => this.bet(amount, action)),
    buy = iconButton({ face: 'icon-button', icon: 'chip-100K', caption: 'Mua thêm chip' }),
  ) {
    super(
      {
        gameId: GameId.POKER_TEXAS,
        title: 'TEXAS POKER',
        hub: HubName.TexasPokerHub,
        help: holdemHelp,
        helpHand: holdemHands,
        top: () => topRanks('api/Poker/GetTopRanks', () => SubdomainName.TEXAS_POKER),
        tools: [buy],
        hasSeatsAbove: true,
        sounds: AudioPoolCardGame,
        follows,
      },
      stack({ pin: everywhere }, [info, input]),
    )
    this.node.add(this.buyIn)
    buy.onPress = () => this.buyIn.showBuyIn(this.stake, false)
  }

  protected override setBetRoom(stake: number) {
    this.stake = stake
    this.buyIn.showBuyIn(stake, true)
  }

  protected joinGame(record: PokerTable) {
    this.joined(record.SessionID)
    this.buyIn.hideBuyIn()
    // The chips have left the balance.
    LobbyController.refreshAccountInfo()
    this.show(tableOf(record, this.ownId, now()), null)
  }

  protected follow(name: On, args: readonly unknown[]) {
    if (name === On.UPDATE_ACCOUNT) this.chipsArrived(args[0] as { AccountID: number; Star: number })
    if (this.table) this.show(follow(this.table, name, args, now()), name, args)
  }

  protected showChat(message: RoomChatMessage) {
    this.info.playerShowBubbleChat(message)
  }

  protected override buyManual(text: string) {
    this.buyIn.hideBuyIn()
    this.endJoining()
    PopupController.showMessage(text)
  }

  protected override backToChoice(text: string) {
    this.table = null
    this.buyIn.hideBuyIn()
    super.backToChoice(text)
    // The chips have become balance again.
    LobbyController.refreshAccountInfo()
  }

  private show(table: Table, cause: On | null, args: readonly unknown[] = []) {
    this.table = table
    this.stake = table.stake
    this.head.setRoom(table.tableId, table.stake, 0, 'Phòng')
    this.info.show(table, cause, args)
    const isAsked = table.turn?.id === table.ownId && table.turn !== this.answered
    this.input.activeButtonByActions(isAsked ? table.allowed : nothing)
  }

  private chipsArrived({ AccountID, Star }: { AccountID: number; Star: number }) {
    if (Number(AccountID) !== this.ownId) return
    BalanceController.updateRealBalance(Star)
    BalanceController.updateBalance(Star)
    this.buyIn.hideBuyIn()
    PopupController.showMessage('Nạp thêm chip thành công.')
  }

  private confirmBuyIn(chips: number, again: boolean) {
    const { stake } = this
    if (!this.table) return this.join(hub => hub.playNowCardGame(stake, chips, again), moneyOrderText)
    this.buyIn.isWaiting = true
    const id = this.connection.call(
      hub => hub.buyIn(stake, chips, again),
      ({ is }) => {
        this.buyIn.isWaiting = false
        if (is === 'cut' || is === 'silent') PopupController.showMessageError(moneyOrderText)
      },
    )
    if (id !== null) return
    this.buyIn.isWaiting = false
    PopupController.showMessageError(noAnswerText)
  }

  /** After a refusal the player can choose again in the same turn. */
  private bet(amount: number, action: PKAction) {
    const turn = this.table?.turn ?? null
    const restore = () => {
      if (this.answered === turn) this.answered = null
      if (this.table) this.show(this.table, On.UPDATE_CONNECTION_STATUS)
    }
    this.answered = turn
    const id = this.connection.call(
      hub => hub.bet(amount, action),
      ({ is }) => {
        // If another turn runs already, the table has shown the bet.
        if (is === 'silent' && this.table?.turn === turn) PopupController.showMessageError(noAnswerText)
        if (is === 'refused' || is === 'silent') restore()
      },
    )
    if (id !== null) return
    PopupController.showMessageError(noAnswerText)
    restore()
  }
}
