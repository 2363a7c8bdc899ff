/*
 * Shows the two popups on their own. The wallet needs a stored game id first, because
 * GameAPIController reads it while it opens.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { Tool } from '#core/tool'
import { create as games, load } from './outside-games.popup'
import { create as wallet } from './outside-wallet.popup'

export const scenes = {
  outsideGames: () => load().then(games),
  outsideWallet: asPlayer('demo01', () => {
    Tool.setItem('@gameIDAPI', 'baccarat')
    return wallet()
  }),
}
