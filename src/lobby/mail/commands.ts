import { portalPost } from '#core/net/command'

export enum MailStatus {
  DELETE = -1,
  UNREAD = 1,
  READ = 2,
}

export enum MailType {
  SENDER = 1,
  RECEIVE = 2,
}

export interface Mail {
  ID: number
  Title: string | null
  /** Can contain one gift code between "<gc>" and "</gc>". */
  Content: string | null
  Status: MailStatus
  CreatedTime: string
}

export interface MailPage {
  MailType: MailType
  CurrentPage: number
  PageSize: number
}

/** The portal shows only the newest 25 mails. */
export const newest: MailPage = { MailType: MailType.RECEIVE, CurrentPage: 1, PageSize: 25 }

export interface MailList {
  List?: Mail[] | null
}

export const UserMailCommand = portalPost<MailPage, MailList>('api/System/GetUserMail')

/** The portal's news for all players. They have the same form as mails. */
export const UserNewsCommand = portalPost<MailPage, MailList>('api/System/GetUserNews')

export const UpdateStatusMailCommand = portalPost<{ Type: MailStatus; MailID: number }>('api/System/UpdateStatus')
