import { claim } from './claim'
import { VIPLoanProcessCommand, VIPLoanReturnCommand } from './commands'

/** Takes the loan that is offered, for a one-time code. */
export const borrow = (Otp: string) =>
  claim(() => VIPLoanProcessCommand.execute({ Otp }), [[Otp, 'Bạn chưa nhập mã OTP.']])

export const payBack = () => claim(() => VIPLoanReturnCommand.execute())
