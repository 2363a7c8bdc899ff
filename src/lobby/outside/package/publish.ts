import { BTGamePackage } from './BTGamePackage'
import { PTDelegateHandler } from './PTDelegateHandler'
import { PTGameLoader } from './PTGameLoader'
import { PTMoneyChangeEvent } from './PTMoneyChangeEvent'

/** Packages of other makers find these objects by their global names. */
export function publishPackageBridge() {
  Object.assign(globalThis, {
    __PTGameLoader: PTGameLoader,
    __BundleManager: BTGamePackage,
    __DelegateHandler: PTDelegateHandler,
    _PTMoneyChangeEvent: new PTMoneyChangeEvent(),
  })
}
