import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import type { Account } from './accounts'
import type { Hub } from './hub'
import type { Ledger } from './ledger'
import type { Timers } from './timers'

/** As players read them. */
export const PaymentState = { PENDING: 'Đang Chờ Xử Lý', DONE: 'Hoàn Thành', REFUSED: 'Bị Từ Chối' } as const
export type PaymentState = (typeof PaymentState)[keyof typeof PaymentState]

/** Money that comes into the portal or leaves it. */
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

interface House {
  ledger: Ledger
  hubs: Map<string, Hub>
  timers: Timers
  lively: boolean
}

type Order = Pick<Payment, 'account' | 'gateway' | 'amount'> & { note?: string }

/** Takes and pays out money as a bank would: some seconds later, and the player is told on the portal's hub. */
export class Cashier {
  private readonly payments: Payment[] = []
  private nextId = 700_001

  constructor(private readonly house: House) {}

  /** Newest first. */
  list(account?: Account): Payment[] {
    return this.payments.filter(payment => !account || payment.account === account).reverse()
  }

  /** The player pays outside the portal, and the money is credited when it has come. `refusal` tells why it never will. */
  payIn(order: Order, refusal?: string): Payment {
    const payment = this.add(order, 'in')
    this.later(() => {
      payment.state = refusal ? PaymentState.REFUSED : PaymentState.DONE
      if (!refusal) this.house.ledger.give(order.account, order.amount, `Nạp tiền ${order.gateway}`)
      const amount = order.amount.toLocaleString('vi-VN')
      this.tell(order.account, refusal ?? `Bạn đã nạp thành công ${amount}`, order.amount, refusal ? 0 : 1)
    })
    return payment
  }

  /** Taken from the balance at once, paid out later. */
  payOut(order: Order): Payment {
    this.house.ledger.take(order.account, order.amount, `Rút tiền ${order.gateway}`)
    const payment = this.add(order, 'out')
    this.later(() => {
      if (payment.state === PaymentState.PENDING) payment.state = PaymentState.DONE
    })
    return payment
  }

  /** Gives back what was not paid out yet. */
  cancel(payment: Payment) {
    payment.state = PaymentState.REFUSED
    this.house.ledger.give(payment.account, payment.amount, `Hoàn tiền ${payment.gateway}`)
  }

  /** State 0 or 1 shows the text; the client reads the balance anew in any case. Gives the number of windows reached. */
  tell(account: Account, text: string, amount: number, state: number): number {
    const portal = [...this.house.hubs.values()].find(({ name }) => name === HubName.PortalHub)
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
    this.house.timers.after(this.house.lively ? 8 : 1, run)
  }
}
