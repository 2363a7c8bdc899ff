export interface AnalyticsEvent {
  eventName: string
  userID: string
  eventUUID: string
  sessionID?: string
  eventTimestamp?: string
  eventParams: object
}

/** Every event ends here. The portal has no service for them yet, so nothing is stored or sent. */
export function rec(_event: AnalyticsEvent) {}
