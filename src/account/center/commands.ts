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
/** A name and password of their own for players who came from outside, confirmed with a one-time code. */
export const ChangeFBInfoCommand = portalPost<{ UserName: string; Password: string; Otp: string }>(
  'api/Account/ChangeFBInfor',
)
/** The same, confirmed with a captcha. */
export const ChangeFBInfoPopupCommand = portalPost<{ UserName: string; Password: string } & CaptchaAnswer>(
  'api/Account/ChangeFBInforPopup',
)

/** Linking a phone takes two steps: the number, then the code that proves it. */
export const RegisterPhoneCommand = restPost<unknown, { phone: string }>('/api/v1/verify/register-phone')
export const UpdatePhoneCommand = restPost<unknown, { otp: string }>('/api/v1/verify/register-otp')
export const DeletePhoneCommand = portalPost<{ Otp?: string; OtpType?: number }>('api/Account/DeleteSecurity')

/** Whether signing in asks for a one-time code (1) or not (0), and by which way it comes. */
export const UpdateAuthenTypeCommand = portalPost<{
  AuthenType: 0 | 1
  AuthenTypeV2: number
  Otp?: string
  OtpType?: number
}>('api/Account/UpdateAuthenType')

type LinkedAccount = { PhoneNumber: string } | { UserNameSafeNo: string; DeviceId: string | null; DeviceType: number }
export const OtpSafeLinkAccountCommand = portalPost<LinkedAccount & { Otp: string }>('api/Otp/OtpSafeLinkAccount')
export const OtpSafeDisLinkAccountCommand = portalPost<{ Otp: string }>('api/otp/OtpSafeUnLinkAccount')

/** Offered by the portal; no screen asks for them. */
export const GetAvatarCommand = portalGet<{ Avatar: number }>('api/Account/GetAvatar')
export const UpdateProfileCommand = portalPost<{
  AccountName: string
  DateOfBirth: string
  Avatar: number
  Gender: number
}>('api/Account/UpdateProfile')

const checkSafeLink = portalPost<object, { OptLinkStatus: number; Status: number }>('api/otp/CheckSafeLinkAccount')

export const CheckSafeLinkAccountCommand = {
  /** Where linking the code app is rewarded and still to be done, the lobby's notice tells so. */
  async execute() {
    const answer = await checkSafeLink.execute(thisDevice())
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    const { OptLinkStatus, Status } = answer.data
    if (OptLinkStatus !== 0 || Status !== 1) return
    LobbyController.createEventPopupView()
    AccountController.setAppSafeSatus(true)
  },
}
