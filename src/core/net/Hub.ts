/*
 * Turns the actions of the games into calls with a method name and a list of arguments by
 * position, and sends them through `HubConnection`. Each call returns false when there is no
 * connection, and is then lost. Where games share a method, the hub's name or kind decides which
 * arguments go out and in which order, so `connect` must have set the hub before. Device type,
 * rank and position are read anew at each call.
 */
import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { HubConnection } from './HubConnection'
import { HubName, kindOf } from './hubs'
import { MethodHubName } from './methods'
import { ServerConnector } from './ServerConnector'

/**
 * Latitude first: the server tells the two apart only by their place in the list.
 */
const position = () => [ServerConnector.getLatitude(), ServerConnector.getLongitude()]
const device = () => Config.getDeviceType()
/**
 * Undefined without a login response. JSON writes it as null inside a list, so the arguments keep
 * their places.
 */
const rank = () => LoginController.getLoginResponse()?.RankID

/**
 * The calls that games make. Several games share a method but send different arguments. These depend on the kind of the
 * hub (`hubs.ts`), and some hubs are exceptions.
 */
export class Hub extends HubConnection {
  /**
   * Leaves out `A` when there are no arguments. An undefined argument still counts: `playNow()` on
   * an EgyptHub sends `A: [null]`, while on a table hub it sends no `A`.
   */
  private call = (M: MethodHubName, ...A: unknown[]) => this.send(A.length > 0 ? { M, A } : { M })

  /**
   * Null until `connect` has set the hub. No branch by kind matches then.
   */
  private get kind() {
    return this.hub && kindOf(this.hub)
  }

  enterLobby() {
    const known = this.kind === 'table' || this.kind === 'room'
    return known ? this.call(MethodHubName.ENTER_LOBBY, device(), rank()) : this.call(MethodHubName.ENTER_LOBBY)
  }
  exitLobby = () => this.call(MethodHubName.EXIT_LOBBY)

  /**
   * The kind 'table' is tested first and drops the room. The names after it choose what follows
   * the room: a fixed 1, the 1 with the position, the device type, or nothing.
   */
  playNow(room?: number) {
    const { hub } = this
    if (this.kind === 'table') return this.call(MethodHubName.PLAY_NOW)
    if (hub === HubName.ThreeCardsHub) return this.call(MethodHubName.PLAY_NOW, room, 1)
    if (hub === HubName.TLMNHub || hub === HubName.MBHub)
      return this.call(MethodHubName.PLAY_NOW, room, 1, ...position())
    if (hub === HubName.CowboyHub) return this.call(MethodHubName.PLAY_NOW, room, device())
    return this.call(MethodHubName.PLAY_NOW, room)
  }
  playNowCardGame = (room: number, buyIn: number, autoBuyIn: boolean) =>
    this.call(MethodHubName.PLAY_NOW, room, 1, buyIn, autoBuyIn, ...position())
  buyIn = (room: number, amount: number, autoBuyIn: boolean) =>
    this.call(MethodHubName.BUY_IN, room, 1, amount, autoBuyIn)
  /**
   * Cuts the fraction off: 2.9 is sent as 2.
   */
  registerAuto = (value: number) => this.call(MethodHubName.REGISTER_AUTO, Math.trunc(value))
  flipCards = () => this.call(MethodHubName.FLIP_CARDS)

  /** `choice` is the pay lines or the mode. `room` is only sent by some games. */
  spin(choice: string | number, room?: number) {
    const { hub } = this
    // Tested before the kind, so this hub gets the bare choice whatever its kind is.
    if (hub === HubName.CowboyHub) return this.call(MethodHubName.SPIN, choice)
    if (this.kind === 'slot') return this.call(MethodHubName.SPIN, choice, device())
    // These two get no choice: `spin('', 2)` sends the room 2 and the device type.
    if (hub === HubName.BlockBusterHub || hub === HubName.LuckyWildHub)
      return this.call(MethodHubName.SPIN, room, device())
    // The room comes before the choice here, while a slot gets the choice first and no room.
    return this.call(MethodHubName.SPIN, room, choice, device())
  }
  freeSpin = () => this.call(MethodHubName.FREE_SPIN)
  playBonus = (step: number, place: number) => this.call(MethodHubName.PLAY_BONUS, step, place)
  playX2Game = () => this.call(MethodHubName.PLAY_X2_GAME)
  finishX2Game = () => this.call(MethodHubName.FINISH_X2_GAME)
  playTry = () => this.call(MethodHubName.PLAY_TRY)
  spinTry = () => this.call(MethodHubName.SPIN_TRY)

  /** The amount, and the area or action of the bet. */
  bet(amount: number, side?: number | string) {
    // `side` is dropped for the first two hubs, even if the caller gives one. MonkeyHub still gets
    // the device type after the amount, ThreeCardsHub the amount alone. Table hubs and
    // TexasPokerHub get amount and side, and the others also the device type.
    const { hub } = this
    if (hub === HubName.MonkeyHub) return this.call(MethodHubName.BET, amount, device())
    if (hub === HubName.ThreeCardsHub) return this.call(MethodHubName.BET, amount)
    if (hub === HubName.TexasPokerHub || this.kind === 'table') return this.call(MethodHubName.BET, amount, side)
    return this.call(MethodHubName.BET, amount, side, device())
  }
  lodeBet = (type: number, stake: number, numbers: string) =>
    this.call(MethodHubName.BET, type, stake, numbers, device())
  /**
   * Sends the three values as they are. Unlike `lodeBet`, it adds no device type.
   */
  vietlotBet = (...values: [number, number, string]) => this.call(MethodHubName.BET, ...values)

  registerLeaveRoom = () => this.call(MethodHubName.REGISTER_LEAVE_ROOM)
  unRegisterLeaveRoom = () => this.call(MethodHubName.UNREGISTER_LEAVE_ROOM)
  sellOwner = (flag: boolean) => this.call(MethodHubName.SELL_OWNER, flag)
  buyOwner = () => this.call(MethodHubName.BUY_OWNER)
  betOther = (accountId: number, amount: number) => this.call(MethodHubName.BET_OTHERS, accountId, amount)
  acceptBet = (accountId: number, flag: boolean) => this.call(MethodHubName.ACCEPT_BET, accountId, flag)
  feedChicken = () => this.call(MethodHubName.FEED_CHICKEN)
  flip = () => this.call(MethodHubName.FLIP)

  danhBai = (cards: number[]) => this.call(MethodHubName.DANH_BAI, cards)
  boLuot = () => this.call(MethodHubName.BO_LUOT)
  xepBai = () => this.call(MethodHubName.SORT_HAND_CARDS)
  startGame = () => this.call(MethodHubName.START_GAME)
  checkChi = (cards: unknown) => this.call(MethodHubName.CHECK_CHI, cards)
  finishGame = (cards: unknown) => this.call(MethodHubName.FINISH_GAME, cards)

  /**
   * The same server method as `startGame`, but with the room.
   */
  startGameCaoThap = (room: number) => this.call(MethodHubName.START_GAME, room)
  /** 1 means higher, 2 means lower. */
  betGameCaoThap = (room: number, choice: 1 | 2) => this.call(MethodHubName.SPIN, room, choice, device())
  newGameCaoThap = (room: number) => this.call(MethodHubName.NEW_GAME, room)

  /**
   * The channel is the one given to `connect`, or an empty string if none was given.
   */
  register = () => this.call(MethodHubName.REGISTER_CHAT, this.channelChatId, rank())
  unregister = () => this.call(MethodHubName.UNREGISTER_CHAT, this.channelChatId)
  sendMessage = (text: string) => this.call(MethodHubName.SEND_MESSAGE, text, this.channelChatId)
  /**
   * Shares its server method with `sendMessage`, but names no channel.
   */
  sendRoomMessage = (text: string) => this.call(MethodHubName.SEND_MESSAGE, text)

  treasureGetCarrotUserInfo = () => this.call(MethodHubName.TREASURE_GET_CARROT_USER_INFO)
  treasureUserGetTreasure = () => this.call(MethodHubName.TREASURE_CARROT_USER_GET_TREASURE)
  treasureCarrotJumpCreateNextData = (value: unknown) =>
    this.call(MethodHubName.TREASURE_CARROT_JUMP_CREATE_NEXT_DATA, value)
  treasureCarrotJumpSpinCreate = (value: unknown) => this.call(MethodHubName.TREASURE_CARROT_JUMP_SPIN_CREATE, value)
  treasureCarrotFightSpinCreate = (value: unknown) => this.call(MethodHubName.TREASURE_CARROT_FIGHT_SPIN_CREATE, value)
}
