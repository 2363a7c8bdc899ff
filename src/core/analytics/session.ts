import { Tool } from '#core/tool'

let sessionId: string | null = null

/** The id stays the same from the first event after a sign-in until the logout. */
export function getSessionId(): string {
  sessionId ??= Tool.generateUUID()
  return sessionId
}

export function removeSessionId() {
  sessionId = null
}
