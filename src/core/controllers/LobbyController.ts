/*
 * Gives the rest of the client one object through which it opens windows and reaches the lobby's
 * views. The views register themselves with the setters, and calls to a view that is not there do
 * nothing or return a fallback. Windows are opened and closed by id through `Windows`. If a window
 * has tabs, the wanted tab is first put into storage, where the window finds it. Several windows
 * start a new read of the account when they close. Loading the module also connects the login
 * popup to `LoginController`.
 */
import type { AccountTab, HistoryTab, X2Tab } from '#core/config/tabs'
import { ShopTab } from '#core/config/tabs'
import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'
import { Windows } from '#core/windows/Windows'
import { LobbyTaiXiuController, type TaiXiuTotals } from './LobbyTaiXiuController'
import { LoginController } from './LoginController'
import { ViewHolder } from './ViewHolder'

export type { TaiXiuTotals }

/** Links and banners from the portal's REST service. */
export interface ConfigServer {
  banner_link?: string[]
  telegram_otp_bot?: string
  telegram_cskh?: string
  telegram_group?: string
  fb_fanpage?: string
}

/** Whether the player has to move to a new site, and what he must enter there. */
export interface DulmOffCheckData {
  /** 1 means that he has to move. */
  CutOffType: number
  /** 1 means that he must choose a new password. */
  UserType: number
  /** True when he must enter a one-time code. */
  OtpNeed: boolean
}

export interface JackpotWin {
  NickName: string
  JackpotValue: number
  GameName: string
}

export interface LobbyRoot {
  readonly alive: boolean
  joinGame(gameId: string | number | null): void
  destroyDynamicView(gameId?: string): void
  destroyAllMiniGameView(): void
  activeNodeLobby(active: boolean): void
  activeNodeTopBar(active: boolean): void
  loginSuccess(): void
  refreshAccountInfo(): Promise<void>
  awaitAccountInfo(): Promise<void>
  getConfigServer(): ConfigServer | null
  setIsAudioBg(): void
  checkAudioBg(): boolean
  silenceAudioBg(silent: boolean): void
}

export interface TopBar {
  readonly alive: boolean
  topBarUpdateInfo(): void
  refreshAvatar(): void
  updateUILogin(loggedOut: boolean, animate?: boolean): void
  getMailUnRead(): void
  registerClicked(): void
}

export interface SettingPanel {
  readonly alive: boolean
  openSetting(): void
  closeSetting(): void
  showPopupLogout(): void
}

export interface LobbyEffects {
  readonly alive: boolean
  showFxWinJackpot(win: JackpotWin): void
}

/** Tabs that open the top-up window. All others open the shop. */
const topupTabs: readonly ShopTab[] = [
  ShopTab.TOPUP,
  ShopTab.BANK,
  ShopTab.CARD,
  ShopTab.MOMO,
  ShopTab.CODE_PAY,
  ShopTab.SMART_LINK,
  ShopTab.GIFT_CODE,
]

/**
 * Unlike `topupTabs`, this list does not choose between two windows: a tab that is missing here
 * opens nothing. Some tabs are in both lists, so the method decides what they mean. BANK opens
 * "shop-topup" through `createShopView`, but "cash-out" through `createShopCastOutView`.
 */
const cashOutTabs: readonly ShopTab[] = [
  ShopTab.TOPUP,
  ShopTab.BANK,
  ShopTab.LOAN,
  ShopTab.MOMO,
  ShopTab.TRANSFER,
  ShopTab.REDEEM_REWARD,
]

/** Opens and closes the portal's windows, and calls the views of the lobby. Other areas of the code use it for both. */
class LobbyFacade {
  private readonly lobbyView = new ViewHolder<LobbyRoot>()
  private readonly topBarView = new ViewHolder<TopBar>()
  private readonly settingView = new ViewHolder<SettingPanel>()
  private readonly lobbyEffectView = new ViewHolder<LobbyEffects>()
  /**
   * Only a note for those who ask. Setting it does not show or hide the lobby; `activeNodeLobby`
   * passes that on to the view.
   */
  private isLobbyActive = true
  private dulmOffCheckData: DulmOffCheckData | null = null

  /**
   * Returns the view, so that the caller can register and keep it in one expression.
   */
  setLobbyView(view: LobbyRoot) {
    this.lobbyView.set(view)
    return view
  }
  setTopBarView(view: TopBar) {
    this.topBarView.set(view)
  }
  setSettingView(view: SettingPanel) {
    this.settingView.set(view)
  }
  setLobbyEffectView(view: LobbyEffects) {
    this.lobbyEffectView.set(view)
  }

  setLobbyActive(active: boolean) {
    this.isLobbyActive = active
  }
  checkLobbyActive() {
    return this.isLobbyActive
  }

  /**
   * Null removes the data again. The argument is returned, so that a caller can store an answer
   * and use it at once.
   */
  setDulmOffCheckData(data: DulmOffCheckData | null) {
    this.dulmOffCheckData = data
    return data
  }
  getDulmOffCheckData() {
    return this.dulmOffCheckData
  }

  /**
   * Turns a missing lobby into null as well, so callers have just one empty case to handle.
   */
  getConfigServer = () => this.lobbyView.get()?.getConfigServer() ?? null
  /**
   * These fields are arrow functions, so they keep `this` when they are passed on as callbacks.
   * Ordinary methods such as `createShopView` do not, and must be called on the object.
   */
  joinGame = (gameId: string | number | null) => this.lobbyView.get()?.joinGame(gameId)
  destroyDynamicView = (gameId?: string) => this.lobbyView.get()?.destroyDynamicView(gameId)
  destroyAllMiniGameView = () => this.lobbyView.get()?.destroyAllMiniGameView()
  activeNodeLobby = (active: boolean) => this.lobbyView.get()?.activeNodeLobby(active)
  activeNodeTopBar = (active: boolean) => this.lobbyView.get()?.activeNodeTopBar(active)
  loginSuccess = () => this.lobbyView.get()?.loginSuccess()
  /** Reads the account again, because something has just changed it. */
  refreshAccountInfo = () => this.lobbyView.get()?.refreshAccountInfo()
  /** Waits for the account if it is being read already, and reads it otherwise. */
  awaitAccountInfo = () => this.lobbyView.get()?.awaitAccountInfo()
  /**
   * Does not need the lobby's view: the totals go directly to the boards that were added to
   * `LobbyTaiXiuController`.
   */
  updateBetTotalTaiXiu = (totals: TaiXiuTotals) => LobbyTaiXiuController.updateTotals(totals)
  setIsOnAudioBg = () => this.lobbyView.get()?.setIsAudioBg()
  /**
   * Without a lobby the answer is false, as if the music were off.
   */
  checkOnAudioBg = () => this.lobbyView.get()?.checkAudioBg() ?? false
  /** Makes the lobby's music silent while a window over the lobby needs it. The player's own switch does not change. */
  silenceAudioBg = (silent: boolean) => this.lobbyView.get()?.silenceAudioBg(silent)

  topBarUpdateInfo = () => this.topBarView.get()?.topBarUpdateInfo()
  refreshAvatar = () => this.topBarView.get()?.refreshAvatar()
  /**
   * Animates unless the caller passes false, so the top bar gets a definite value from here.
   */
  updateUILogin = (loggedOut: boolean, animate = true) => this.topBarView.get()?.updateUILogin(loggedOut, animate)
  getMailUnRead = () => this.topBarView.get()?.getMailUnRead()
  showRegisterView = () => this.topBarView.get()?.registerClicked()

  openSetting = () => this.settingView.get()?.openSetting()
  closeSetting = () => this.settingView.get()?.closeSetting()
  showPopupLogout = () => this.settingView.get()?.showPopupLogout()

  showFxWinJackpot = (win: JackpotWin) => this.lobbyEffectView.get()?.showFxWinJackpot(win)

  createLoginView = () => Windows.show('login')
  destroyLoginView = () => Windows.close('login')

  /**
   * Each window with tabs has its own storage key. Opening the account popup therefore leaves the
   * start tab of the security window as it was.
   */
  createAccountView = (tab: AccountTab) => this.openOn('@startTab', tab, 'account')
  destroyAccountView = () => this.closeAndRefresh('account')
  createSecurityView = (tab: AccountTab) => this.openOn('@startTabSecurity', tab, 'security')
  destroySecurityView = () => this.closeAndRefresh('security')
  createPopupUpdateUserPassView = () => Windows.show('update-username')
  destroyPopupUpdateUserPassView = () => this.closeAndRefresh('update-username')

  createShopView(tab: ShopTab) {
    this.awaitAccountInfo()
    this.openOn('@startShopTab', tab, topupTabs.includes(tab) ? 'shop-topup' : 'shop')
  }
  destroyShopTopupView = () => this.closeAndRefresh('shop-topup')
  destroyShopView = () => this.closeAndRefresh('shop')
  createShopCastOutView(tab: ShopTab) {
    this.awaitAccountInfo()
    // Stored even if the check below then opens no window. CARD, for example, is saved but shows
    // nothing.
    Tool.setItem('@startShopCastOutTab', tab)
    if (cashOutTabs.includes(tab)) Windows.show('cash-out')
  }
  destroyShopCastOutView = () => this.closeAndRefresh('cash-out')
  createHistoryView(tab: HistoryTab) {
    this.awaitAccountInfo()
    this.openOn('@startHistoryTab', tab, 'history')
  }
  /**
   * Closes without reading the account again, unlike the shop windows.
   */
  destroyHistoryView = () => Windows.close('history')
  createGiftcodeView = () => Windows.show('gift-code')
  destroyGiftcodeView = () => Windows.close('gift-code')
  destroyJoinGameAPIView = () => this.closeAndRefresh('outside-wallet')

  createNewsView = () => Windows.show('news')
  destroyNewsView = () => Windows.close('news')
  createRuleView = () => Windows.show('rules')
  destroyRuleView = () => Windows.close('rules')
  createVQMMView = () => Windows.show('lucky-wheel')
  destroyVQMMView = () => Windows.close('lucky-wheel')

  createX2PopupView = () => Windows.show('x2-promotion')
  destroyX2PopupView = () => Windows.close('x2-promotion')
  createX2RewardView = (tab: X2Tab) => this.openOn('@startTabX2', tab, 'x2-reward')
  destroyX2RewardView = () => Windows.close('x2-reward')
  createEventViewTopVP = () => Windows.show('event-top')
  createEventPopupView = () => Windows.show('event-notice')
  destroyEventPopupView = () => Windows.close('event-notice')
  /** The event centre cannot be opened yet. */
  createEventView = () => true
  createStreaksView = () => Windows.show('streaks')
  createBombRaceView = () => Windows.show('bomb-race')
  /** Opens by itself for all players, whatever they are doing. */
  createFxSummonDragon = () => Windows.showUnasked('summon-dragon')
  destroyFxSummonDragon = () => Windows.close('summon-dragon')

  createTreasureView = () => Windows.show('treasure')
  destroyTreasureView = () => Windows.close('treasure')
  createTreasureGiftView = () => Windows.show('treasure-gift')
  destroyTreasureGiftView = () => Windows.close('treasure-gift')
  createBuyCarrotView = () => Windows.show('buy-carrot')
  destroyBuyCarrotView = () => Windows.close('buy-carrot')
  createCarrotDailyBonusView = () => Windows.show('carrot-daily-bonus')
  destroyCarrotDailyBonusView = () => Windows.close('carrot-daily-bonus')
  createTreasureRuleView = () => Windows.show('treasure-rules')
  destroyTreasureRuleView = () => Windows.close('treasure-rules')
  createTreasureTopView = () => Windows.show('treasure-top')
  destroyTreasureTopView = () => Windows.close('treasure-top')

  createAppSafeHelpView = () => Windows.show('app-safe-help')
  createDNSHelpView = () => Windows.show('dns-help')
  createUpdateAccountView = () => Windows.show('update-account')
  createMoveDulmView = () => Windows.show('move-dulm')

  /**
   * The order matters: the window reads its tab while it opens, so a tab stored after `show` would
   * come too late and the previous one would be used.
   */
  private openOn(key: StorageKey, tab: string, id: string) {
    Tool.setItem(key, tab)
    Windows.show(id)
  }

  /**
   * For windows in which the account may have changed. The read is only started here, so the
   * window closes without waiting for it. Without a lobby no read takes place, but the window
   * still closes.
   */
  private closeAndRefresh(id: string) {
    this.refreshAccountInfo()
    Windows.close(id)
  }
}

export const LobbyController = new LobbyFacade()
// Runs when this module is first loaded. Until then `openLoginPopup` is an empty function, and
// `checkLogin` returns false without opening the popup. The function can be handed over by itself
// because it does not use `this`.
LoginController.openLoginPopup = LobbyController.createLoginView
