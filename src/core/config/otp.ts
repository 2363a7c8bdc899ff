/** How a one-time code reaches the player; sent as text. */
export const OTPType = { SMS: '1', TELE_SAFE: '2', TELEGRAM: '10' } as const
export type OTPType = (typeof OTPType)[keyof typeof OTPType]
