import { AccountController } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { portalGet, portalPost, restPost } from '#core/net/command'
import { PopupController } from '#core/popups/PopupController'
import { thisDevice } from '#core/session/thisDevice'

interface CaptchaAnswer {
  PrivateKey: string
  Captcha: string
}

export const UpdateAvatarCommand = portalPost<{ Avatar: number }>('api/Account/UpdateAvatar')
export const UpdateNationCommand = portalPost<{ NationCode: string }>('api/account/UpdateNation')

export const ChangePasswordCommand = portalPost<{ OldPass: string; NewPass: string } & CaptchaAnswer>(
  'api/Account/ChangePassword',
)
/** Sets a user name and a password for players who signed in with Facebook. A one-time code confirms it. */
export const ChangeFBInfoCommand = portalPost<{ UserName: string; Password: string; Otp: string }>(
  'api/Account/ChangeFBInfor',
)
/** The same, but confirmed with a captcha. */
export const ChangeFBInfoPopupCommand = portalPost<{ UserName: string; Password: string } & CaptchaAnswer>(
  'api/Account/ChangeFBInforPopup',
)

/** The first step of linking a phone: the portal sends a code to this number. `UpdatePhoneCommand` confirms it. */
export const RegisterPhoneCommand = restPost<unknown, { phone: string }>('/api/v1/verify/register-phone')
export const UpdatePhoneCommand = restPost<unknown, { otp: string }>('/api/v1/verify/register-otp')
export const DeletePhoneCommand = portalPost<{ Otp?: string; OtpType?: number }>('api/Account/DeleteSecurity')

/**
 * `AuthenType` is 1 when the player needs a one-time code to sign in, else 0. The other field is the way in which he
 * receives it.
 */
export const UpdateAuthenTypeCommand = portalPost<{
  AuthenType: 0 | 1
  AuthenTypeV2: number
  Otp?: string
  OtpType?: number
}>('api/Account/UpdateAuthenType')

type LinkedAccount = { PhoneNumber: string } | { UserNameSafeNo: string; DeviceId: string | null; DeviceType: number }
export const OtpSafeLinkAccountCommand = portalPost<LinkedAccount & { Otp: string }>('api/Otp/OtpSafeLinkAccount')
export const OtpSafeDisLinkAccountCommand = portalPost<{ Otp: string }>('api/otp/OtpSafeUnLinkAccount')

/** The portal offers these requests, but no screen uses them. */
export const GetAvatarCommand = portalGet<{ Avatar: number }>('api/Account/GetAvatar')
export const UpdateProfileCommand = portalPost<{
  AccountName: string
  DateOfBirth: string
  Avatar: number
  Gender: number
}>('api/Account/UpdateProfile')

const checkSafeLink = portalPost<object, { OptLinkStatus: number; Status: number }>('api/otp/CheckSafeLinkAccount')

export const CheckSafeLinkAccountCommand = {
  /** If players get a reward for linking the code app, the lobby shows a hint until the player has done it. */
  async execute() {
    const answer = await checkSafeLink.execute(thisDevice())
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    const { OptLinkStatus, Status } = answer.data
    if (OptLinkStatus !== 0 || Status !== 1) return
    LobbyController.createEventPopupView()
    AccountController.setAppSafeSatus(true)
  },
}
