import { BTGamePackage } from './BTGamePackage'
import { PTDelegateHandler } from './PTDelegateHandler'
import { PTGameLoader } from './PTGameLoader'
import { PTMoneyChangeEvent } from './PTMoneyChangeEvent'

/** Outside packages find these by their names; they know nothing else of the client. */
export function publishPackageBridge() {
  Object.assign(globalThis, {
    __PTGameLoader: PTGameLoader,
    __BundleManager: BTGamePackage,
    __DelegateHandler: PTDelegateHandler,
    _PTMoneyChangeEvent: new PTMoneyChangeEvent(),
  })
}
