import { BalanceController } from '#core/balance/BalanceController'
import { readIfShort } from '#core/balance/funds'
import { GameId } from '#core/config/games'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { RoomController } from '#core/controllers/RoomController'
import { PopupController } from '#core/popups/PopupController'
import { freeCardSeat, hasCardSeat } from '#core/session/cardSeat'
import { loadingProgress } from '#core/update/progress'
import { fetchModule, tellLoadFailure } from '#core/windows/fetchModule'
import { type GameModule, GameModules } from '#core/windows/GameModules'
import { Windows } from '#core/windows/Windows'
import { Node } from '#engine/node'
import { showLoading } from './LoadingSigns'
import { type GameRoute, gameRoutes, refusalOf } from './routes'

/** These windows close together with the treasure hunt, and those below with a game that fills the screen. */
const treasureWindows = ['treasure', 'treasure-gift', 'buy-carrot']
const eventWindows = ['event', 'event-top']

/**
 * z of the games that lie over the lobby. They are also above the news of jackpots, which would cover their buttons.
 * Among themselves, the one touched last is in front.
 */
const overlayDepth = NoteDepth.PORTAL_JACKPOT_EFFECT + 1

export interface LauncherOwner {
  /** The parent of all game windows. */
  readonly node: Node
  activeNodeLobby(active: boolean): void
  activeNodeTopBar(active: boolean): void
}

/** Opens and closes games by their id. Only one game can fill the screen, but several can lie over the lobby. */
export class Launcher {
  private readonly overlays = new Map<string, Node>()
  private full: Node | null = null
  /** The game that is loading now. Until it is open, no other game can be opened. */
  private loading: string | null = null

  constructor(private readonly owner: LauncherOwner) {}

  async joinGame(gameId: string | number | null) {
    if (!LoginController.checkLogin() || this.loading) return
    const id = gameId === null ? null : String(gameId)
    const reading = id && !hasCardSeat(id) ? readIfShort(gameRoutes[id]?.minimum ?? 0) : null
    if (id && reading && !(await this.whileOpening(id, reading))) return
    const refusal = refusalOf(id, BalanceController.getBalance())
    if (refusal && !hasCardSeat(id)) return PopupController.showMessageError(refusal)
    const route = id && gameRoutes[id]
    if (!id || !route || this.isOpen(id, route)) return
    // Who can enter anyway is not told that he has lost an old seat.
    if (!refusal) freeCardSeat(id)
    await this.open(id, route)
  }

  destroyDynamicView(gameId?: string) {
    if (gameId === GameId.EVENT_TREASURE) for (const id of treasureWindows) Windows.close(id)
    else if (gameId && gameRoutes[gameId]?.mode === 'over') this.closeOverlay(gameId)
    else this.closeFull()
    LobbyController.refreshAccountInfo()
  }

  /** Closes all games at the end of a session, except e-sports. A game that is still loading will not open. */
  destroyAllMiniGameView() {
    if (this.loading) showLoading(this.loading, null)
    this.loading = null
    for (const id of this.overlays.keys()) if (id !== GameId.ESPORTS) this.closeOverlay(id)
    this.destroyDynamicView()
  }

  private isOpen(id: string, route: GameRoute) {
    return route.mode === 'over' ? !!this.overlays.get(id)?.alive : !!this.full?.alive
  }

  /**
   * Until `work` has ended, the tile shows that the game is opening, and no other one can be opened. The result is false
   * when the player has signed out in the meantime.
   */
  private async whileOpening(id: string, work: Promise<unknown>): Promise<boolean> {
    const isSamePlayer = LoginController.samePlayerCheck()
    this.loading = id
    showLoading(id, 0)
    await Promise.allSettled([work])
    if (!isSamePlayer()) return false
    this.loading = null
    showLoading(id, null)
    return true
  }

  private async open(id: string, route: GameRoute) {
    const progress = loadingProgress()
    const report = (finished: number, total: number) => {
      if (this.loading === id) showLoading(id, Math.round(100 * progress(finished, total)))
    }
    const fetched = fetchModule(() => GameModules.fetch(route.bundle), report)
    if (!(await this.whileOpening(id, fetched))) return
    const module = await fetched.catch(tellLoadFailure)
    if (module && this.owner.node.alive) this.mount(id, route, module)
  }

  private mount(id: string, route: GameRoute, module: GameModule) {
    if (route.mode !== 'over') {
      // While the game was loading, the player has opened the treasure hunt, which fills the screen, too.
      if (!LobbyController.checkLobbyActive()) return
      // Or the hunt is still loading. Then the game is the first to arrive.
      Windows.close('treasure')
      RoomController.setGameId(id as GameId)
    }
    const created = module.create(id)
    const window = created instanceof Node ? created : created.node
    if (route.mode === 'over') {
      window.z ||= overlayDepth
      this.overlays.set(id, window)
    } else this.full = window
    this.owner.node.add(window)
    if (route.mode === 'over') return
    this.owner.activeNodeLobby(false)
    if (route.mode === 'room') this.owner.activeNodeTopBar(true)
  }

  private closeOverlay(id: string) {
    this.overlays.get(id)?.destroy()
    this.overlays.delete(id)
  }

  private closeFull() {
    this.owner.activeNodeTopBar(false)
    this.owner.activeNodeLobby(true)
    this.full?.destroy()
    this.full = null
    for (const id of eventWindows) Windows.close(id)
  }
}
