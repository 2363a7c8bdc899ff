/** A successful answer of the portal. */
export const done = (fields: object = {}) => ({ ResponseCode: 1, Message: '', ...fields })

/** A successful answer of a REST service. `beside` contains fields that stand beside the data. */
export const given = (data: unknown = null, message = '', beside: object = {}) => ({
  success: 1,
  message,
  data,
  ...beside,
})

/** A refusal. REST services send only a text, the portal sends a code and a text. */
export const refused = (path: string, code: number, message: string, beside: object) =>
  isRest(path) ? { success: 0, message, data: null, ...beside } : { ResponseCode: code, Message: message, ...beside }

export const isRest = (path: string) => path.toLowerCase().startsWith('api/v1/')
