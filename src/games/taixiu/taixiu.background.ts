/*
 * Puts the portal views of both tables under one node. Loading the module also registers a logout
 * step, independently of create.
 */
import { LogoutOrder, onLogout } from '#core/session/logout'
import { Node } from '#engine/node'
import { TaiXiuController, TaiXiuMd5Controller } from './TaiXiuController'
import { TaiXiuMd5PortalView, TaiXiuPortalView } from './TaiXiuPortalView'

onLogout(LogoutOrder.DICE_HUBS, () => {
  for (const controller of [TaiXiuController, TaiXiuMd5Controller]) {
    controller.disconnectAndLogout()
    // Connects again straight after the disconnect, so the tables also run for a guest.
    controller.connectHubTx()
  }
})

/** Connects both tables while the lobby is open, for guests, too. */
export function create() {
  const tables = new Node({ name: 'dice' })
  tables.attach(new TaiXiuPortalView())
  tables.attach(new TaiXiuMd5PortalView())
  return tables
}
