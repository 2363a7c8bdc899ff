import type { Account } from './accounts'
import { type Fields, type Input, read } from './fields'

export interface Request<Values = Record<string, unknown>> {
  /** The query of a GET or the body of a POST. */
  input: Values
  /** The access token of the request. */
  token: string | null
  account: Account | undefined
  /** The signed-in player. For a guest the request is refused. */
  player: Account
}

export type Verb = 'GET' | 'POST'
export type Handler = (request: Request) => unknown

/** Knows which service answers which path. Upper and lower case do not matter. */
export class Routes {
  private readonly handlers = new Map<string, Handler>()

  add<F extends Fields>(verb: Verb, path: string, fields: F, answer: (request: Request<Input<F>>) => unknown) {
    const key = `${verb} ${path}`.toLowerCase()
    if (this.handlers.has(key)) throw new Error(`Two services answer ${verb} ${path}`)
    this.handlers.set(key, request => {
      const input = read(fields, request.input)
      // `player` must stay a getter, because reading it refuses guests. So the request is not copied.
      return answer(Object.create(request, { input: { value: input } }))
    })
  }

  find(verb: string, path: string): Handler | undefined {
    return this.handlers.get(`${verb} ${path}`.toLowerCase())
  }
}
