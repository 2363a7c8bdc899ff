import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import type { Account } from './accounts'
import type { Hub } from './hub'
import type { Ledger } from './ledger'
import type { Timers } from './timers'

/** Shown to players in this form. */
export const PaymentState = { PENDING: 'Đang Chờ Xử Lý', DONE: 'Hoàn Thành', REFUSED: 'Bị Từ Chối' } as const
export type PaymentState = (typeof PaymentState)[keyof typeof PaymentState]

/** A deposit or a withdrawal. */
export interface Payment {
  id: number
  account: Account
  at: Date
  way: 'in' | 'out'
  gateway: string
  amount: number
  note: string | null
  state: PaymentState
}

interface SharedState {
  ledger: Ledger
  hubs: Map<string, Hub>
  timers: Timers
  lively: boolean
}

type Order = Pick<Payment, 'account' | 'gateway' | 'amount'> & { note?: string }

/** Receives and pays out money like a bank: it takes some seconds, and then the player is told on the portal's hub. */
export class Cashier {
  private readonly payments: Payment[] = []
  private nextId = 700_001

  constructor(private readonly shared: SharedState) {}

  /** The newest comes first. */
  list(account?: Account): Payment[] {
    return this.payments.filter(payment => !account || payment.account === account).reverse()
  }

  /**
   * A deposit. The player pays outside the portal, and the money arrives later. With `refusal` it never arrives, and
   * this text tells why.
   */
  payIn(order: Order, refusal?: string): Payment {
    const payment = this.add(order, 'in')
    this.later(() => {
      payment.state = refusal ? PaymentState.REFUSED : PaymentState.DONE
      if (!refusal) this.shared.ledger.give(order.account, order.amount, `Nạp tiền: ${order.gateway}`)
      const amount = order.amount.toLocaleString('vi-VN')
      this.tell(order.account, refusal ?? `Bạn đã nạp thành công ${amount}`, order.amount, refusal ? 0 : 1)
    })
    return payment
  }

  /** A withdrawal. The balance changes at once, and the money is paid out later. */
  payOut(order: Order): Payment {
    this.shared.ledger.take(order.account, order.amount, `Rút tiền: ${order.gateway}`)
    const payment = this.add(order, 'out')
    this.later(() => {
      if (payment.state === PaymentState.PENDING) payment.state = PaymentState.DONE
    })
    return payment
  }

  /** Cancels a withdrawal and gives the money back, if it was not paid out yet. */
  cancel(payment: Payment) {
    payment.state = PaymentState.REFUSED
    this.shared.ledger.give(payment.account, payment.amount, `Hoàn tiền: ${payment.gateway}`)
  }

  /**
   * Tells the player about a payment. The client shows the text when `state` is 0 or 1, and always reads the balance
   * again. Returns how many windows were reached.
   */
  tell(account: Account, text: string, amount: number, state: number): number {
    const portal = [...this.shared.hubs.values()].find(({ name }) => name === HubName.PortalHub)
    portal?.pushTo(account, MethodHubOnName.TOPUP_CARD, 0, text, amount, state)
    return portal?.connections(account).length ?? 0
  }

  private add(order: Order, way: Payment['way']): Payment {
    const payment: Payment = {
      note: null,
      ...order,
      way,
      id: this.nextId++,
      at: new Date(),
      state: PaymentState.PENDING,
    }
    this.payments.push(payment)
    return payment
  }

  private later(run: () => void) {
    this.shared.timers.after(this.shared.lively ? 8 : 1, run)
  }
}
