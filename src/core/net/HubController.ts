import type { HubSession } from './HubSession'

/** Remembers the portal's own connection, so that a logout can close it. */
class Hubs {
  private portalHub: HubSession | null = null

  setPortalHub(session: HubSession) {
    this.portalHub = session
  }

  disconnectPortalHub() {
    this.portalHub?.close()
  }
}

export const HubController = new Hubs()
