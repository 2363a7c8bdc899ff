import { LoginController } from '#core/controllers/LoginController'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { tabs } from '#engine/widgets/tabs'
import type { GameGroup } from './catalogue'
import type { GameList } from './GameList'

const items: { id: GameGroup | 'all'; text: string }[] = [
  { id: 'all', text: 'Tất cả' },
  { id: 'card', text: 'Game bài' },
  { id: 'slots', text: 'Slots' },
  { id: 'mini', text: 'Mini game' },
  { id: 'live', text: 'Live' },
]

/** Seconds to wait, so that the pictures that are seen first are loaded first. */
const quiet = 3

/**
 * Tabs that choose a group of games. Only signed-in players at a computer see them: on a phone the ticker needs the
 * space.
 */
export class TabView extends Component {
  private readonly choice

  constructor(private readonly games: GameList) {
    super()
    this.choice = tabs({ items, change: id => games.show(id) })
    this.choice.node.attach(this)
  }

  protected override onLoad() {
    const look = () => {
      this.node.active = LoginController.getLoginState() && !device.isNative && !device.isPhoneBrowser
      // While a game hides the lobby its timers stand still, and every reading of the account would add one more.
      this.cancelTimers()
      if (this.node.active) this.after(quiet, () => void this.games.fetchLargeTiles())
      if (this.node.active || this.choice.chosen === 'all') return
      // The tabs are hidden now, so the player could not choose all games himself.
      this.choice.chosen = 'all'
      this.games.show('all')
    }
    this.listenTo(LoginController.onChange, look)
    look()
  }
}
