import { Tool } from '#core/tool'

let sessionId: string | null = null

/** One id from the first event after a sign-in to the logout. */
export function getSessionId(): string {
  sessionId ??= Tool.generateUUID()
  return sessionId
}

export function removeSessionId() {
  sessionId = null
}
