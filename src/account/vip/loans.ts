import type { Button } from '#engine/widgets/button'
import { claim } from './claim'
import { VIPLoanProcessCommand, VIPLoanReturnCommand } from './commands'

/** Takes the offered loan. A one-time code confirms it. */
export const borrow = (button: Button, Otp: string) =>
  claim({ button, checks: [[Otp, 'Bạn chưa nhập mã OTP.']], send: () => VIPLoanProcessCommand.execute({ Otp }) })

/** `button` is null after a question, which has closed already. */
export const payBack = (button: Button | null) =>
  claim({ button, checks: [], send: () => VIPLoanReturnCommand.execute() })
