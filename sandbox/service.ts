import type { HubName } from '#core/net/hubs'
import type { Fields, Input } from './fields'
import { Hub, type HubOptions } from './hub'
import type { Line } from './line'
import type { Request } from './routes'
import type { Sandbox } from './sandbox'

/** What a service works with: the ways to answer at its own address, and the state that all services of one sandbox share. */
export function toolsOf(label: string, sandbox: Sandbox) {
  const { routes, timers } = sandbox
  return {
    ...sandbox,
    get: <F extends Fields>(path: string, query: F, answer: (request: Request<Input<F>>) => unknown) =>
      routes.add('GET', `${label}/${path}`, query, answer),
    post: <F extends Fields>(path: string, body: F, answer: (request: Request<Input<F>>) => unknown) =>
      routes.add('POST', `${label}/${path}`, body, answer),
    /** `Seat` is what the hub remembers of each window. */
    hub<Seat>(name: HubName, options?: HubOptions): Hub<Seat> {
      const hub = new Hub<Seat>(label, name, sandbox, options)
      if (sandbox.hubs.has(label)) throw new Error(`Two hubs on ${label}`)
      sandbox.hubs.set(label, hub as Hub)
      routes.add('GET', `${label}/signalr/negotiate`, {}, () => ({ ConnectionToken: hub.negotiate() }))
      return hub
    },
    /** Takes the sockets that are opened anywhere below the label. */
    line: (own: Line) => void sandbox.lines.set(label, own),
    after: timers.after.bind(timers),
    every: timers.every.bind(timers),
    /** For games that go by the clock: each second while the sandbox is lively, else with `control.pass`. */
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

/** A server behind the label in front of the base host. Its file in `services/` exports one, or a list. */
export const service = (label: string, open: (tools: ServiceTools) => void): Service => ({ label, open })
