import { Config } from '#core/config'
import { Windows } from '#core/windows/Windows'
import { device } from '#engine/device'

class Domains {
  /** True on a page whose host is no longer served; the notice that leads to the new one opens then. */
  checkErrorDomain(): boolean {
    if (device.isNative || !Config.checkErrorDomain()) return false
    Windows.show('moved-domain')
    return true
  }
}

export const DomainController = new Domains()
