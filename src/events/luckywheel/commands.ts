import type { Answer } from '#core/net/answer'
import { portalList, portalRead, portalSend } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

const options = { label: SubdomainName.VQMM }

interface SpinOrder {
  Captcha: string
  /** The id of the captcha. */
  PrivateKey: string
  DeviceID: number
}

export interface SpinResult {
  /** Below 0 the spin was refused. */
  Response: number
  Message?: string | null
  /** The field of the large ring, from 1 to 12. */
  PrizeID: number
  PrizeValue: number
  /** The field of the small ring, from 1 to 7. */
  FreeSpinID: number
  /** Above 0 when the player has won free spins. */
  FreeSpinValue: number
  FreeSpinName: string | null
}

export interface PastSpin {
  CreatedTime: string
  PrizeValue: number
  FreeSpinName: string | null
}

export interface BigWin extends PastSpin {
  ServiceID: number
  Username: string | null
}

export const VQMMSpinError = {
  ERROR_100: 'Mã xác nhận không chính xác',
  ERROR_200: 'Hết lượt quay',
  ERROR_201: 'Lỗi cập nhật FreeSpin cho game',
  ERROR_202: 'Tài khoản không tồn tại',
  ERROR_203: 'Chưa xác thực số điện thoại',
} as const

export const VQMMGetCaptchaCommand = portalRead<[id: string, picture: string]>('api/luckyrotation/GetCaptcha', options)
export const VQMMGetHistoryCommand = portalList<PastSpin>('api/luckyrotation/GetHistory', options)
export const VQMMGetTopCommand = portalList<BigWin>('api/luckyrotation/GetBigWinner', options)
const VQMMSpinCommand = portalSend<SpinOrder, SpinResult>('api/luckyrotation/Spin', { ...options, money: true })

/** Every negative response is a refusal, even when it has no text. */
export async function spin(order: SpinOrder): Promise<Answer<SpinResult>> {
  const answer = await VQMMSpinCommand.execute(order)
  if (!answer.ok || answer.data.Response >= 0) return answer
  const { Response: code, Message } = answer.data
  const known: Partial<Record<string, string>> = VQMMSpinError
  return { ok: false, code, message: known[`ERROR_${-code}`] ?? Message ?? '', data: answer.data }
}
