import type { Account } from './accounts'
import { type Fields, type Input, read } from './fields'

export interface Request<Values = Record<string, unknown>> {
  /** The query of a GET, the body of a POST. */
  input: Values
  /** The access token that came along. */
  token: string | null
  account: Account | undefined
  /** The signed-in player; without one the request is refused. */
  player: Account
}

export type Verb = 'GET' | 'POST'
export type Handler = (request: Request) => unknown

/** Who answers which path. Letter case never matters. */
export class Routes {
  private readonly handlers = new Map<string, Handler>()

  add<F extends Fields>(verb: Verb, path: string, fields: F, answer: (request: Request<Input<F>>) => unknown) {
    const key = `${verb} ${path}`.toLowerCase()
    if (this.handlers.has(key)) throw new Error(`Two services answer ${verb} ${path}`)
    this.handlers.set(key, request => {
      const input = read(fields, request.input)
      // The player stays a getter: asking for one is what refuses guests.
      return answer(Object.create(request, { input: { value: input } }))
    })
  }

  find(verb: string, path: string): Handler | undefined {
    return this.handlers.get(`${verb} ${path}`.toLowerCase())
  }
}
