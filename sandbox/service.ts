import type { HubName } from '#core/net/hubs'
import type { Fields, Input } from './fields'
import { Hub, type HubOptions } from './hub'
import type { Request } from './routes'
import type { Sandbox } from './sandbox'
import type { SocketService } from './socketService'

/** What a service works with: the ways to answer at its own address, and the state that all services of one sandbox share. */
export function toolsOf(label: string, sandbox: Sandbox) {
  const { routes, timers } = sandbox
  return {
    ...sandbox,
    get: <F extends Fields>(path: string, query: F, answer: (request: Request<Input<F>>) => unknown) =>
      routes.add('GET', `${label}/${path}`, query, answer),
    post: <F extends Fields>(path: string, body: F, answer: (request: Request<Input<F>>) => unknown) =>
      routes.add('POST', `${label}/${path}`, body, answer),
    /** `Seat` is the type of what the hub remembers about each window. */
    hub<Seat>(name: HubName, options?: HubOptions): Hub<Seat> {
      const hub = new Hub<Seat>(label, name, sandbox, options)
      if (sandbox.hubs.has(label)) throw new Error(`Two hubs on ${label}`)
      sandbox.hubs.set(label, hub as Hub)
      routes.add('GET', `${label}/signalr/negotiate`, {}, () => ({ ConnectionToken: hub.negotiate() }))
      return hub
    },
    /** Handles all sockets that are opened below the label, for a service with its own protocol. */
    socketService: (own: SocketService) => void sandbox.socketServices.set(label, own),
    after: timers.after.bind(timers),
    every: timers.every.bind(timers),
    /**
     * For games that use the clock. It is called every second while the sandbox is lively, otherwise only by
     * `control.pass`.
     */
    everySecond(run: () => void) {
      timers.onSecond(run)
      if (sandbox.lively) timers.every(1, run)
    },
  }
}

export type ServiceTools = ReturnType<typeof toolsOf>

export interface Service {
  label: string
  open(tools: ServiceTools): void
}

/** A server with this label in its address. A file in `services/` exports one service or a list of them. */
export const service = (label: string, open: (tools: ServiceTools) => void): Service => ({ label, open })
