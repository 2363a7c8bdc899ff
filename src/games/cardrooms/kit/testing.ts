const isEmpty = (value: unknown) => typeof value === 'object' && value !== null && Object.keys(value).length === 0

/** The same message of a server that leaves out what is empty. For tests. */
export const withoutEmpty = <Message>(message: Message): Message =>
  JSON.parse(JSON.stringify(message, (_, value) => (isEmpty(value) ? undefined : value)))
