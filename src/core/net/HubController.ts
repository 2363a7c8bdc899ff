import type { HubSession } from './HubSession'

/** Knows the connection to the portal, so that a logout can close it. */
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
