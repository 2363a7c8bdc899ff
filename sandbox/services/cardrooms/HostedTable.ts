import { PlayerStatus } from '#core/config/seats'
import { MethodHubOnName } from '#core/net/methods'
import { startGame } from '#games/cardrooms/kit/hostedTable'
import type { Push } from '../../hub'
import { refuse } from '../../refusal'
import type { CardTable, TableHouse } from './House'
import { refusals } from './refusals'
import { Schedule } from './Schedule'
import type { Sitter } from './Sitter'

/** Seconds. If the host does not start in time, the game starts by itself. */
const time = { hostStarts: 12, botStarts: 3, forPlayers: 3 }

/** Whose turn it is, what he may do, and how much time he has. */
export interface Turn {
  id: number
  actions: readonly number[]
  total: number
}

/** A table where one player, the host, starts each game. There must be at least two players. */
export abstract class HostedTable implements CardTable {
  readonly seats: (Sitter | null)[]
  protected turn: Turn | null = null
  protected gameId = -1
  /** Seconds until the next step happens by itself. */
  protected left = time.forPlayers
  private next: () => void = () => this.offerStart()
  /** The planned moves of the bots. */
  private readonly thoughts = new Schedule()
  private host = 0

  constructor(
    readonly id: number,
    readonly stake: number,
    places: number,
    protected readonly house: TableHouse,
  ) {
    this.seats = Array(places).fill(null)
  }

  abstract isPlaying(id: number): boolean
  abstract joined(viewer: number): Push
  /** Deals the cards and tells all players. */
  protected abstract begin(players: readonly Sitter[]): void
  protected abstract playerRecord(sitter: Sitter, viewer: number): object

  get sitters(): Sitter[] {
    return this.seats.filter(seat => seat !== null)
  }

  sit(sitter: Sitter) {
    this.seats[this.seats.indexOf(null)] = sitter
    this.house.tell(viewer => [
      viewer === sitter.id ? this.joined(viewer) : [MethodHubOnName.PLAYER_JOIN, this.playerRecord(sitter, viewer)],
    ])
  }

  leave(id: number, reason: string) {
    this.house.tell(() => [[MethodHubOnName.PLAYER_LEAVE, id, reason]])
    this.seats[this.seats.findIndex(seat => seat?.id === id)] = null
    if (this.turn?.id === id && this.isWaiting) this.offerStart()
  }

  /** Called when the host presses his button. */
  start(id: number) {
    if (!this.isWaiting || this.turn?.id !== id) refuse(refusals.late)
    this.deal()
  }

  tick() {
    this.left--
    this.thoughts.tick()
    if (this.left <= 0) this.next()
  }

  /** True before the cards are dealt. */
  protected get isWaiting() {
    return this.turn?.actions.includes(startGame) ?? true
  }

  protected after(seconds: number, next: () => void) {
    this.left = seconds
    this.next = next
  }

  protected think(seconds: number, act: () => void) {
    this.thoughts.after(seconds, act)
  }

  protected forgetThoughts() {
    this.thoughts.clear()
  }

  /** Gives a player his turn. `timeOver` is called if he does nothing. */
  protected ask(turn: Turn, timeOver: () => void) {
    this.turn = turn
    this.after(turn.total, timeOver)
    this.house.tell(() => [[MethodHubOnName.START_ACTION_TIMER, turn.id, turn.total, turn.actions]])
  }

  protected accountOf = ({ avatar, chips, id, name }: Sitter) => ({
    AccountID: id,
    NickName: name,
    Avatar: avatar,
    ServiceID: 0,
    Star: chips,
  })

  protected statusOf = (id: number) => Number(this.isPlaying(id) ? PlayerStatus.INGAME : PlayerStatus.VIEWER)

  protected players(viewer: number) {
    return Object.fromEntries(this.sitters.map(sitter => [sitter.id, this.playerRecord(sitter, viewer)]))
  }

  /** Asks a player to start the next game: `wanted` if he is still here, else the first one. */
  protected offerStart(wanted = this.host) {
    const { sitters } = this
    this.turn = null
    this.forgetThoughts()
    if (sitters.length < 2) return this.after(time.forPlayers, () => this.offerStart())
    const host = sitters.find(({ id }) => id === wanted) ?? sitters[0]!
    this.host = host.id
    this.ask({ id: host.id, actions: [startGame], total: time.hostStarts }, () => this.deal())
    if (host.isBot) this.think(time.botStarts, () => this.deal())
  }

  private deal() {
    this.forgetThoughts()
    this.turn = null
    // Who has closed the page would pay for a game that he does not play.
    for (const { id, isConnected } of this.sitters) if (!isConnected) this.leave(id, 'Bạn đã rời phòng.')
    if (this.sitters.length < 2) return this.offerStart()
    this.gameId = this.gameId < 0 ? this.id * 1000 : this.gameId + 1
    this.begin(this.sitters)
  }
}
