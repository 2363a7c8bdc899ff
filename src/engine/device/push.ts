/** The plugin for push messages. Tags tell the service which players a message is for. */
export interface PushMessages {
  start(): void
  sendTag(key: string, value: string): void
  deleteTag(key: string): void
  setEmail(email: string): void
  enableInAppAlertNotification(enabled: boolean): void
  setSubscription(subscribed: boolean): void
  postNotification(notification: object): void
}
