/**
 * Loads and runs a script module of another server. A redirect to a third address is refused. If a digest is given, the
 * file must match it; it is written as in the HTML attribute `integrity`.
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

/** How a file is read. */
export type FileForm = 'text' | 'json' | 'blob' | 'arrayBuffer'

export async function fetchFile(address: string, form: FileForm): Promise<unknown> {
  const reply = await fetch(address, { credentials: 'omit' })
  if (!reply.ok) throw new Error(`The file could not be fetched: ${reply.status}`)
  return reply[form]()
}
