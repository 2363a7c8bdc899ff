import { afterAll, expect } from 'vitest'
import { LoginController } from '#core/controllers/LoginController'
import type { Hub } from '#core/net/Hub'
import type { Pushes } from '#core/net/HubSession'
import { ServerConnector } from '#core/net/ServerConnector'
import { Node } from '#engine/node'
import type { LiveTable } from '#games/tables/kit/LiveTable'
import type { TableRules } from '#games/tables/kit/rules'
import { TableSession } from '#games/tables/kit/TableSession'
import { openRoot, useGamePortal } from '../../gameTesting'
import { TestClient } from '../../testing'

export const soon = (what: () => unknown) => expect.poll(what, { interval: 5 })

/** For tests that sit down at the sandbox's live tables, without pictures. */
export function useTables() {
  const portal = useGamePortal()
  const root = openRoot()
  afterAll(() => root.destroyChildren())

  return {
    portal,
    /** Signs `demo01` in and sits down. `id` is his account. */
    async sitDown<Result>(rules: TableRules<Result>, pushes: (table: LiveTable<Result>) => Pushes) {
      const player = await new TestClient(portal.address).signIn('demo01')
      ServerConnector.setToken(player.token)
      const { AccountID: id } = (await player.get('velq./api/Account/GetAccountInfo')).AccountInfo
      LoginController.setUserId(id)
      LoginController.setLoginState(true)
      const session = new TableSession(rules, { say: () => {}, setAway: () => {}, leave: () => {} })
      const { table } = session
      session.read(pushes(table))
      const node = new Node()
      node.attach(session)
      root.add(node)
      await soon(() => table.state.isConnected).toBe(true)
      /** Lets seconds pass at the table. Returns when the player has got everything that the server has sent for them. */
      const pass = (seconds: number) => {
        portal.control.pass({ seconds })
        const ping = (hub: Hub) => {
          hub.pingPong()
          return true
        }
        return new Promise(done => session.connection.session.call(ping, done))
      }
      return { session, table, player, id: id as number, pass }
    },
  }
}
