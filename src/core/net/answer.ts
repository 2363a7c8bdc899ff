/** The end of every request: what the server gave, or why it gave nothing. */
export type Answer<Data> = Success<Data> | Refusal<Data>

export interface Success<Data> {
  ok: true
  data: Data
  /** Some successes bring a text for the player. */
  message: string
}

export interface Refusal<Data = unknown> {
  ok: false
  /** The server's code; `noAnswer` when none came. */
  code: number
  message: string
  /** What the server sent along. */
  data: Partial<Data>
}

export const noAnswer = 0

/** Read by the player when a request ended without an answer. */
export const noAnswerText = 'Không kết nối được máy chủ. Vui lòng thử lại!'

/** An order of money may have been carried out although its answer got lost: never say that it failed. */
export const moneyOrderText =
  'Chưa nhận được trả lời từ máy chủ. Vui lòng kiểm tra lịch sử giao dịch trước khi thử lại!'

export const unanswered = (message = noAnswerText): Refusal => ({ ok: false, code: noAnswer, message, data: {} })

/** The same answer with what its reader wants of the data. */
export const readAnswer = <Data, Part>(answer: Answer<Data>, read: (data: Data) => Part): Answer<Part> =>
  answer.ok ? { ...answer, data: read(answer.data) } : { ...answer, data: {} }
