/*
 * Moves money between a player's portal balance and his wallet for outside games, and gives out
 * the links to those games. The requests share one `Wallets` object, so a deposit shows in the
 * next account request.
 */
import { SubdomainName } from '#core/net/subdomains'
import { text, whole } from '../fields'
import { done } from '../replies'
import { service } from '../service'
import { Wallets } from './outside/Wallets'

/** How much one unit of the portal's money is worth in the maker's wallet. */
const rate = 0.00083

/** Sports bets of another maker, who has his own wallet. */
export default service(SubdomainName.PORTAL, ({ address, ledger, post }) => {
  const wallets = new Wallets(ledger)
  // A wallet without this entry counts as 0.
  post('api/Esports/GetAccountInfo', {}, ({ player }) => done({ SabeCoin: wallets.of(player).SabaEsports ?? 0 }))
  post('api/Esports/GetLink', {}, () => {
    const link = (game: string) => [`${address.origin}/sandbox/outside?game=${game}`]
    return done({ SabeLink: link('esports'), CasinoLink: link('casino') })
  })
  const order = { Amount: whole, Wallet: text }
  post('api/Esports/Deposit', order, ({ input, player }) => {
    // At this rate 100,000 of the portal's money is worth 83. The transfer comes before the
    // answer, so that `Balance` is read after it.
    const EsportBalance = wallets.deposit(player, input.Wallet, input.Amount, rate)
    return done({ Message: 'Giao dịch thành công', EsportBalance, Balance: player.info.Balance })
  })
  post('api/Esports/Withdrawal', order, ({ input, player }) => {
    const EsportBalance = wallets.withdraw(player, input.Wallet, input.Amount, rate)
    return done({ Message: 'Giao dịch thành công', EsportBalance, Balance: player.info.Balance })
  })
})
