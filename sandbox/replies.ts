/** A portal reply that says yes. */
export const done = (fields: object = {}) => ({ ResponseCode: 1, Message: '', ...fields })

/** A REST reply that says yes; `beside` holds what some replies carry next to their data. */
export const given = (data: unknown = null, message = '', beside: object = {}) => ({
  success: 1,
  message,
  data,
  ...beside,
})

/** REST paths tell no by a text alone, portal paths by a code and a text. */
export const refused = (path: string, code: number, message: string, beside: object) =>
  isRest(path) ? { success: 0, message, data: null, ...beside } : { ResponseCode: code, Message: message, ...beside }

export const isRest = (path: string) => path.toLowerCase().startsWith('api/v1/')
