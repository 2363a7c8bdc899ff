import api from './wallet/api'
import payments from './wallet/payments'
import portal from './wallet/portal'

/** Deposits, withdrawals, the safe, transfers and histories. These services are on three hosts. */
export default [payments, portal, api]
