/*
 * Shows the jackpots of one room at a time and opens a game when its row is pressed. One request
 * brings the funds of all rooms. The answer stays in responseList and the tabs only filter it, so
 * changing the room needs no request. Each time the view is enabled it goes back to the highest
 * room, shows what it still has, asks for new funds after 0.2 seconds and then every 60 seconds
 * until it is disabled.
 */
import { GameId, gameTitle } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import type { JackpotFund } from '#core/controllers/LobbyJackpotController'
import { moneyColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { entriesOf, noAnswer } from '#core/net/answer'
import { signedIn } from '#core/session/signedIn'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import { tabs } from '#engine/widgets/tabs'
import { gameIcon } from '../games/catalogue'
import { GetTopJackpotCommand } from './commands'

/** Seconds. The window opens with a movement first. */
const opening = 0.2
/**
 * Seconds between two requests while the view is enabled.
 */
const refresh = 60

/** The stakes of the rooms. */
const rooms = [
  { id: '1', text: '100' },
  { id: '2', text: '1.000' },
  { id: '3', text: '5.000' },
  { id: '4', text: '10.000' },
] as const

/**
 * The union of the ids above, so a new entry in the list is accepted by the tabs without another
 * change.
 */
type Room = (typeof rooms)[number]['id']

const highest: Room = '4'

/** These games have jackpots, but they are not shown here. Lucky Wild has no window that a press could open. */
const hidden: readonly string[] = [GameId.VIREDI_REV, GameId.RIZADAR, GameId.BLOCK_BUSTER, GameId.LUCKY_WILD]

/**
 * GameID is turned into a string here, because the hidden list holds strings and includes compares
 * strictly. A game without a title is left out too.
 */
const isOffered = ({ GameID }: JackpotFund) => !hidden.includes(String(GameID)) && gameTitle(String(GameID)) !== ''

/**
 * RoomID is a number while the tabs use strings, so the caller converts first: tab '4' becomes 4
 * and matches the funds with RoomID 4.
 */
const fundsOfRoom = (list: readonly JackpotFund[], room: number) =>
  list.filter(fund => fund.RoomID === room && isOffered(fund))

/**
 * Closes the window by its name before the game is joined.
 */
const openGame = signedIn(({ GameID }: JackpotFund) => {
  Windows.close('top')
  LobbyController.joinGame(GameID)
})

/**
 * The jackpots of all games in the rooms with the same stake. They are updated while they are shown. A press opens the
 * game.
 */
export class TopJackpotView extends Component {
  private currentRoom: Room = highest
  private responseList: readonly JackpotFund[] | null = null
  private readonly rooms = tabs<Room>({ items: rooms, chosen: highest, pin: { right: 0, top: -74 } })
  private readonly list = recordList<JackpotFund>({
    columns: [
      {
        title: 'Trò chơi',
        icon: ({ GameID }) => gameIcon(String(GameID)),
        text: ({ GameID }) => gameTitle(String(GameID)),
      },
      moneyColumn('Hũ', fund => fund.JackpotFund, { width: 260 }),
    ],
    press: openGame,
    pin: everywhere,
  })

  constructor() {
    super()
    new Node({ children: [this.list, this.rooms] }).attach(this)
    this.rooms.onChange = room => this.roomClicked(room)
  }

  protected override onEnable() {
    this.rooms.chosen = highest
    // Called directly, so the reset does not depend on the tabs reporting a change that was made
    // by code.
    this.roomClicked(highest)
    this.after(opening, () => void this.getTopJackpot())
    this.every(refresh, () => void this.getTopJackpot())
  }

  protected override onDisable() {
    // onEnable sets both timers again, so the old ones have to end here or the requests would add
    // up.
    this.cancelTimers()
  }

  private async getTopJackpot() {
    const answer = await this.whileAlive(GetTopJackpotCommand.execute({ roomId: GameId.ALL }))
    // When there is no answer but older funds are known, the failure is ignored and the old list
    // stays until the next request. Any other failure, or one before the first success, is shown
    // in the list.
    if (answer.ok) {
      this.responseList = entriesOf(answer.data.list)
      this.showFunds()
    } else if (answer.code !== noAnswer || !this.responseList) this.list.fail(answer)
  }

  private roomClicked(room: Room) {
    this.currentRoom = room
    this.showFunds()
  }

  private showFunds() {
    // Before the first answer there is nothing to filter, so the list is left as it is.
    if (this.responseList) this.list.records = fundsOfRoom(this.responseList, Number(this.currentRoom))
  }
}
