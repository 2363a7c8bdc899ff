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
  /** May hold one gift code between "<gc>" and "</gc>". */
  Content: string | null
  Status: MailStatus
  CreatedTime: string
}

export interface MailPage {
  MailType: MailType
  CurrentPage: number
  PageSize: number
}

/** The portal keeps no more than these in sight. */
export const newest: MailPage = { MailType: MailType.RECEIVE, CurrentPage: 1, PageSize: 25 }

export interface MailList {
  List?: Mail[] | null
}

export const UserMailCommand = portalPost<MailPage, MailList>('api/System/GetUserMail')

/** What the portal tells everybody; it has the form of mails. */
export const UserNewsCommand = portalPost<MailPage, MailList>('api/System/GetUserNews')

export const UpdateStatusMailCommand = portalPost<{ Type: MailStatus; MailID: number }>('api/System/UpdateStatus')
