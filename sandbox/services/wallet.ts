import api from './wallet/api'
import payments from './wallet/payments'
import portal from './wallet/portal'

/** Money in and out, the safe, transfers and histories, spread over three hosts. */
export default [payments, portal, api]
