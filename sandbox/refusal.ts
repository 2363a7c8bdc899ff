/** What a server says no with: a code below 0, and a text that the player reads. */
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
