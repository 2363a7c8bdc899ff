/**
 * Runs a script module of another server. It has to come from the address itself, never by way of a third one, and to
 * match its digest where one is given, in the form of the attribute `integrity`.
 */
export async function importScript(address: string, digest = ''): Promise<unknown> {
  const reply = await fetch(address, { integrity: digest, redirect: 'error', credentials: 'omit' })
  if (!reply.ok) throw new Error(`The script could not be fetched: ${reply.status}`)
  const script = URL.createObjectURL(new Blob([await reply.text()], { type: 'text/javascript' }))
  try {
    return await import(/* @vite-ignore */ script)
  } finally {
    URL.revokeObjectURL(script)
  }
}

/** In which form a file is wanted. */
export type FileForm = 'text' | 'json' | 'blob' | 'arrayBuffer'

export async function fetchFile(address: string, form: FileForm): Promise<unknown> {
  const reply = await fetch(address, { credentials: 'omit' })
  if (!reply.ok) throw new Error(`The file could not be fetched: ${reply.status}`)
  return reply[form]()
}
