import { PopupController, type SystemPopups } from './PopupController'

/** Stands in for the system's popups in tests. All messages for the player get into `told`. */
export function standInForPopups(told: string[]) {
  const tell = (text: string) => void told.push(text)
  const popups: Partial<SystemPopups> = {
    alive: true,
    setBusy() {},
    closePopup() {},
    showMessage: tell,
    showMessageError: tell,
    showNote: tell,
  }
  PopupController.setPopupView(popups as SystemPopups)
}
