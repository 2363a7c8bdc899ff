import { NoteDepth } from '#core/config/layers'
import { AccountTab, HistoryTab } from '#core/config/tabs'
import { AccountController, type AccountPopup } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Pages } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { type AccountTabLoader, AccountTabs } from '#core/windows/AccountTabs'
import { tellLoadFailure } from '#core/windows/fetchModule'
import { Component } from '#engine/component'
import { accountLayout, type PageId } from './accountLayout'
import { ChangePassView } from './ChangePassView'
import { ProfileView } from './profile/ProfileView'
import { SecurityView } from './security/SecurityView'
import { TeleSafeView } from './TeleSafeView'

const ownPages: Partial<Record<PageId, () => Component>> = {
  PROFILE: () => new ProfileView(),
  SECURITY: () => new SecurityView(),
  CHANGE_PASS: () => new ChangePassView(),
  SAFE_PLUS: () => new TeleSafeView(),
}

/**
 * The stored value is an unchecked string or null, so it is tested before it is used as a tab.
 */
const isTab = (tab: string | null): tab is AccountTab => tab !== null && tab in AccountTab

/** The player's account centre. Each page is created when it is first opened. */
export class AccountView extends Component implements AccountPopup {
  private readonly pages

  constructor(private readonly ui = accountLayout()) {
    super()
    this.pages = new Pages<PageId>(ui.pages, id => this.make(id))
    ui.window.node.z = NoteDepth.POPUP_PORTAL
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    AccountController.setAccountView(this)
    ui.window.onClosed = () => LobbyController.destroyAccountView()
    ui.tabs.onChange = tab => this.activeTab(tab)
    ui.logout.onPress = () => LobbyController.showPopupLogout()
    ui.history.onPress = () => this.transactionHistoryClicked()
    this.reopened()
  }

  /** Called when the popup is opened again, perhaps with another tab. */
  reopened() {
    // An absent or unknown value leads to the profile.
    const start = Tool.getItem('@startTab')
    this.activeTab(isTab(start) ? start : AccountTab.PROFILE)
  }

  activeTab(tab: AccountTab) {
    const isSecurity = tab === AccountTab.SECURITY || tab === AccountTab.KETANTOAN
    if (isSecurity) Tool.setItem('@startTabSecurity', tab)
    this.show(isSecurity ? AccountTab.SECURITY : tab)
  }

  private show(id: PageId) {
    this.ui.tabs.chosen = id
    this.pages.show(id)
  }

  /**
   * An id with neither an own page nor a loader mounts nothing.
   */
  private make(id: PageId) {
    const own = ownPages[id]
    if (own) return this.pages.mount(id, own())
    const loader = AccountTabs.get(id)
    if (loader) void this.fetch(id, loader)
  }

  private async fetch(id: PageId, loader: AccountTabLoader) {
    try {
      const module = await this.whileAlive(PopupController.busyWhile(loader()))
      // Another load of the same page may have finished during the wait, so a page that is already
      // there is kept.
      if (!this.pages.has(id)) this.pages.mount(id, module.create())
    } catch (error) {
      tellLoadFailure(error)
      // The tab of the failed page is now the chosen one, and a chosen tab cannot be pressed. So the profile is shown,
      // and the player can press that tab again.
      this.show(AccountTab.PROFILE)
    }
  }

  private transactionHistoryClicked() {
    if (LoginController.checkLogin()) LobbyController.createHistoryView(HistoryTab.GAME)
  }
}
