export interface AnalyticsEvent {
  eventName: string
  userID: string
  eventUUID: string
  sessionID?: string
  eventTimestamp?: string
  eventParams: object
}

/** Where every event goes. None is kept or sent as long as the portal has no service for them. */
export function rec(_event: AnalyticsEvent) {}
