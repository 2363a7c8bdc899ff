import { claim } from './claim'
import { VIPLoanProcessCommand, VIPLoanReturnCommand } from './commands'

/** Takes the offered loan. A one-time code confirms it. */
export const borrow = (Otp: string) =>
  claim(() => VIPLoanProcessCommand.execute({ Otp }), [[Otp, 'Bạn chưa nhập mã OTP.']])

export const payBack = () => claim(() => VIPLoanReturnCommand.execute())
