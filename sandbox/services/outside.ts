/*
 * Stands in for the games of other makers: it hands out links to a local page, moves money between
 * the portal and their wallets, and serves the manifest of a sample package. The wallet routes
 * leave the sums and refusals to `Wallets` and then report the new balance.
 */
import { createHash, randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { text, whole } from '../fields'
import { given } from '../replies'
import { service } from '../service'
import { Wallets } from './outside/Wallets'

/** How many dong one unit of the portal's money is worth in these wallets. */
const rate = 0.83

const live = service(SubdomainName.API, ({ address, get, ledger, post }) => {
  const wallets = new Wallets(ledger)
  // The game can be free text from the request, so it is encoded to remain one query value.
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
    // The amount is in the portal's money here: 1000 becomes 830 in the wallet. The balance is
    // read afterwards, so the reply shows it after the charge.
    const wallet_game = wallets.deposit(player, input.wallet, input.amount, rate)
    return given({ Balance: player.info.Balance, wallet_game }, 'Chuyển tiền thành công')
  })
  post('api/v1/live/withdraw', order, ({ input, player }) => {
    // Here the amount is in the wallet's units, so 830 gives 1000 back.
    const wallet_game = wallets.withdraw(player, input.wallet, input.amount, rate)
    return given({ Balance: player.info.Balance, wallet_game }, 'Rút tiền thành công')
  })
})

/** A sample package in `pages/package/`, in place of another maker's. */
const packages = service('package.', ({ get }) => {
  const script = readFileSync(join(import.meta.dirname, '../pages/package/index.js'))
  // The digest is made from the file as read at set-up. If the file changes later, the manifest
  // keeps the old digest until the service is set up again.
  const digest = `sha256-${createHash('sha256').update(script).digest('base64')}`
  get('manifest.json', {}, () => ({
    host: '/sandbox/package',
    BTGames: { web: '1', native: '', digest: { web: digest } },
  }))
})

export default [live, packages]
