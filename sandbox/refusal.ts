/** Thrown to refuse a request. It has a code below 0 and a text for the player. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly beside: object = {},
  ) {
    super(message)
  }
}

export function refuse(code: number, message = '', beside?: object): never {
  throw new Refusal(code, message, beside)
}
