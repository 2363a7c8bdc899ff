import { Config } from '#core/config'
import { Windows } from '#core/windows/Windows'
import { device } from '#engine/device'

class Domains {
  /**
   * Returns true when the page's host is no longer in use. Then it also opens the notice that leads to the new host.
   */
  checkErrorDomain(): boolean {
    if (device.isNative || !Config.checkErrorDomain()) return false
    Windows.show('moved-domain')
    return true
  }
}

export const DomainController = new Domains()
