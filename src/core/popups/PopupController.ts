import { ViewHolder } from '#core/controllers/ViewHolder'
import { now } from '#engine/wallclock'
import type { Button } from '#engine/widgets/button'

export type Handler = () => void
/** Gets the pressed button, so that an order can lock it. */
export type OrderHandler = (button: Button) => void

/** The view of the system's popups. It lies above everything else. */
export interface SystemPopups {
  readonly alive: boolean
  readonly isOtherDevice: boolean
  setBusy(busy: boolean): void
  showMessage(text: string): void
  showMessageError(text: string, code?: number): void
  showNote(text: string): void
  showPopup(text: string, red: string, blue: string, onRed: Handler, onBlue: Handler): void
  showPopupSimple(text: string, blue: string, onBlue: Handler): void
  showPopupOTP(text: string, button: string, onConfirm: OrderHandler): void
  getOTPPopup(): string
  showPopupRequireLogin(text: string): void
  showPopupOtherDevice(text: string, gameId: string): void
  showPopupLostConnection(): void
  showPopupBrowserMobile(): void
  showPopupRequireEnableLocation(): void
  isShowPopupRequireEnableLocation(): boolean
  closePopupRequireEnableLocation(): void
  showMiniMessage(text: string): void
  isShowPopup(): boolean
  closePopup(): void
}

/** What a message of a slot game is about. Undefined for a plain message. */
export type SlotsOccasion = 'freeSpins' | 'won' | 'lost'

/** The message box of the slot games. */
export interface SlotsPopups {
  readonly alive: boolean
  showSlotsMessage(text: string, occasion?: SlotsOccasion): void
  showSlotsWin(amount: number): void
}

/** Seconds that a message stays. */
export const messageTime = 3

/** Shows messages and questions to the player. All areas of the code use it. */
class Popups {
  private readonly view = new ViewHolder<SystemPopups>()
  private readonly slotsView = new ViewHolder<SlotsPopups>()
  /** Who needs the busy overlay now. It disappears when the last one has finished. */
  private readonly busy = new Set<unknown>()
  /** The newest message, and when the player will have read it. */
  private told = { text: '', until: 0 }

  setPopupView(view: SystemPopups) {
    this.view.set(view)
    this.told = { text: '', until: 0 }
    view.setBusy(this.busy.size > 0)
  }

  setPopupSlotsView(view: SlotsPopups) {
    this.slotsView.set(view)
  }

  showSlotsMessage(text: string, occasion?: SlotsOccasion) {
    this.slotsView.get()?.showSlotsMessage(text, occasion)
  }

  showSlotsWin(amount: number) {
    this.slotsView.get()?.showSlotsWin(amount)
  }

  showBusy(owner: unknown = this) {
    this.busy.add(owner)
    this.view.get()?.setBusy(true)
  }

  hideBusy(owner: unknown = this) {
    this.busy.delete(owner)
    this.view.get()?.setBusy(this.busy.size > 0)
  }

  /** True while the player waits for a request. */
  get isBusy() {
    return this.busy.size > 0
  }

  /** Covers the screen until the request has ended or failed. */
  async busyWhile<T>(request: Promise<T>): Promise<T> {
    const owner = {}
    this.showBusy(owner)
    try {
      return await request
    } finally {
      this.hideBusy(owner)
    }
  }

  /** Tells that something was done. */
  showMessage(text: string) {
    this.note(text)
    this.view.get()?.showMessage(text)
  }

  /** Tells that something was not done. */
  showMessageError(text: string, code?: number) {
    this.note(text)
    this.view.get()?.showMessageError(text, code)
  }

  /**
   * For an error that matters less than others, such as a lost connection: the player may just be reading what it means
   * for his money. Returns false if he has to be told later.
   */
  mentionError(text: string, code?: number): boolean {
    if (now() < this.told.until) return text === this.told.text
    this.showMessageError(text, code)
    return true
  }

  /** Tells what happens, such as the next phase of a game: nothing that the player has done. */
  showNote(text: string) {
    this.note(text)
    this.view.get()?.showNote(text)
  }

  private note(text: string) {
    this.told = { text, until: now() + messageTime * 1000 }
  }

  /** Asks a question. The red button refuses, the blue one agrees. It stays until `closePopup`. */
  showPopup(text: string, red: string, blue: string, onRed: Handler, onBlue: Handler) {
    this.view.get()?.showPopup(text, red, blue, onRed, onBlue)
  }

  showPopupSimple(text: string, blue: string, onBlue: Handler) {
    this.view.get()?.showPopupSimple(text, blue, onBlue)
  }

  showPopupOTP(text: string, button: string, onConfirm: OrderHandler) {
    this.view.get()?.showPopupOTP(text, button, onConfirm)
  }

  getOTPPopup() {
    return this.view.get()?.getOTPPopup() ?? ''
  }

  showPopupRequireLogin(text: string) {
    this.view.get()?.showPopupRequireLogin(text)
  }

  showPopupOtherDevice(text: string, gameId: string) {
    this.view.get()?.showPopupOtherDevice(text, gameId)
  }

  /** True from the news that the player has signed in on another device until he is signed out here. */
  get isOtherDevice() {
    return this.view.get()?.isOtherDevice ?? false
  }

  showPopupLostConnection() {
    this.view.get()?.showPopupLostConnection()
  }

  showPopupBrowserMobile() {
    this.view.get()?.showPopupBrowserMobile()
  }

  showPopupRequireEnableLocation() {
    this.view.get()?.showPopupRequireEnableLocation()
  }

  isShowPopupRequireEnableLocation() {
    return this.view.get()?.isShowPopupRequireEnableLocation() ?? false
  }

  closePopupRequireEnableLocation() {
    this.view.get()?.closePopupRequireEnableLocation()
  }

  showMiniMessage(text: string) {
    this.view.get()?.showMiniMessage(text)
  }

  isShowPopup() {
    return this.view.get()?.isShowPopup() ?? false
  }

  closePopup() {
    this.busy.clear()
    this.view.get()?.closePopup()
  }
}

export const PopupController = new Popups()
