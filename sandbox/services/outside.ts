import { createHash, randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { text, whole } from '../fields'
import type { Ledger } from '../ledger'
import { refuse } from '../refusal'
import { done, given } from '../replies'
import { service } from '../service'

/** Dong in an outside wallet for each unit of the portal's money. */
const rate = 0.83
const esportsRate = 0.00083
/** 829.9999999 is 830. */
const rounding = 1e-6

/** Money that players keep with the makers of outside games. */
class Wallets {
  private readonly amounts = new WeakMap<Account, Map<string, number>>()

  constructor(private readonly ledger: Ledger) {}

  of(account: Account): Record<string, number> {
    return Object.fromEntries(this.amounts.get(account) ?? [])
  }

  /** Whole units arrive; what makes no whole unit stays with the player. */
  deposit(account: Account, wallet: string, amount: number, per: number): number {
    const received = Math.floor(amount * per + rounding)
    if (received <= 0) refuse(-1, 'Số tiền quá nhỏ')
    this.ledger.take(account, Math.round(received / per), `Chuyển vào ví ${wallet}`)
    return this.change(account, wallet, received)
  }

  withdraw(account: Account, wallet: string, amount: number, per: number): number {
    if (amount <= 0 || amount > (this.of(account)[wallet] ?? 0)) refuse(-1, 'Số dư trong ví không đủ')
    this.ledger.give(account, Math.floor(amount / per + rounding), `Rút từ ví ${wallet}`)
    return this.change(account, wallet, -amount)
  }

  private change(account: Account, wallet: string, amount: number): number {
    const own = this.amounts.get(account) ?? new Map<string, number>()
    this.amounts.set(account, own)
    own.set(wallet, (own.get(wallet) ?? 0) + amount)
    return own.get(wallet)!
  }
}

const live = service('api.', ({ address, get, ledger, post }) => {
  const wallets = new Wallets(ledger)
  const page = ({ info }: Account, game: string | number) =>
    `${address.origin}/sandbox/outside?game=${encodeURIComponent(game)}&player=${info.AccountID}`

  post('api/v1/live/join-game', { game_id: whole }, ({ input, player }) =>
    given({
      apiEndpoint: `${address.origin}/sandbox`,
      gameID: input.game_id,
      tokenServer: randomUUID(),
      urlgame: page(player, input.game_id),
      IP: '127.0.0.1',
      userid: player.info.AccountID,
      username: player.info.AccountName,
    }),
  )
  post('api/v1/live/launch-game', { game_id: text, plat_form: whole }, ({ input, player }) =>
    given(page(player, input.game_id)),
  )
  post('api/v1/live/launch', { game_id: text }, ({ input, player }) => given(page(player, input.game_id)))

  get('api/v1/live/wallets', {}, ({ player }) => given({ rateCashOut: rate, ...wallets.of(player) }))
  const order = { amount: whole, wallet: text }
  post('api/v1/live/deposit', order, ({ input, player }) => {
    const wallet_game = wallets.deposit(player, input.wallet, input.amount, rate)
    return given({ Balance: player.info.Balance, wallet_game }, 'Chuyển tiền thành công')
  })
  post('api/v1/live/withdraw', order, ({ input, player }) => {
    const wallet_game = wallets.withdraw(player, input.wallet, input.amount, rate)
    return given({ Balance: player.info.Balance, wallet_game }, 'Rút tiền thành công')
  })
})

const esports = service(SubdomainName.PORTAL, ({ address, ledger, post }) => {
  const wallets = new Wallets(ledger)
  post('api/Esports/GetAccountInfo', {}, ({ player }) => done({ SabeCoin: wallets.of(player).SabaEsports ?? 0 }))
  post('api/Esports/GetLink', {}, () => {
    const link = (game: string) => [`${address.origin}/sandbox/outside?game=${game}`]
    return done({ SabeLink: link('esports'), CasinoLink: link('casino') })
  })
  const order = { Amount: whole, Wallet: text }
  post('api/Esports/Deposit', order, ({ input, player }) => {
    const EsportBalance = wallets.deposit(player, input.Wallet, input.Amount, esportsRate)
    return done({ Message: 'Giao dịch thành công', EsportBalance, Balance: player.info.Balance })
  })
  post('api/Esports/Withdrawal', order, ({ input, player }) => {
    const EsportBalance = wallets.withdraw(player, input.Wallet, input.Amount, esportsRate)
    return done({ Message: 'Giao dịch thành công', EsportBalance, Balance: player.info.Balance })
  })
})

/** The maker's stand-in, in `pages/package/`. */
const packages = service('package.', ({ get }) => {
  const script = readFileSync(join(import.meta.dirname, '../pages/package/index.js'))
  const digest = `sha256-${createHash('sha256').update(script).digest('base64')}`
  get('manifest.json', {}, () => ({
    host: '/sandbox/package',
    BTGames: { web: '1', native: '', digest: { web: digest } },
  }))
})

export default [live, esports, packages]
