/** The result of every request: the server's data, or the reason why there are none. */
export type Answer<Data> = Success<Data> | Refusal<Data>

export interface Success<Data> {
  ok: true
  data: Data
  /** A text for the player. Some servers send one. */
  message: string
}

export interface Refusal<Data = unknown> {
  ok: false
  /** The server's code, or `noAnswer`. */
  code: number
  message: string
  /** The data that came with the refusal. */
  data: Partial<Data>
}

export const noAnswer = 0

/** Shown to the player when a request got no answer. */
export const noAnswerText = 'Không kết nối được máy chủ. Vui lòng thử lại!'

/**
 * Shown when an order of money got no answer. The order may have been carried out, so this text must not say that it
 * failed.
 */
export const moneyOrderText =
  'Chưa nhận được trả lời từ máy chủ. Vui lòng kiểm tra lịch sử giao dịch trước khi thử lại!'

export const unanswered = (message = noAnswerText): Refusal => ({ ok: false, code: noAnswer, message, data: {} })

/** A refusal that has only a text. */
export const refused = <Data>(message: string): Refusal<Data> => ({ ok: false, code: Number.NaN, message, data: {} })

/** The entries of a list. Some servers write null in place of an empty list, or in place of one of its entries. */
export const entriesOf = <Item>(list: readonly (Item | null)[] | null | undefined): Item[] =>
  (list ?? []).filter(entry => entry !== null)

/** The same answer, but with only a part of its data. */
export const readAnswer = <Data, Part>(answer: Answer<Data>, read: (data: Data) => Part): Answer<Part> =>
  answer.ok ? { ...answer, data: read(answer.data) } : { ...answer, data: {} }
