/** The plugin for push messages. The service uses the tags to choose who gets a message. */
export interface PushMessages {
  start(): void
  sendTag(key: string, value: string): void
  deleteTag(key: string): void
  setEmail(email: string): void
  enableInAppAlertNotification(enabled: boolean): void
  setSubscription(subscribed: boolean): void
  postNotification(notification: object): void
}
