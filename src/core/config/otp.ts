/** The ways in which a player can receive a one-time code. They are sent as text. */
export const OTPType = { SMS: '1', TELE_SAFE: '2', TELEGRAM: '10' } as const
export type OTPType = (typeof OTPType)[keyof typeof OTPType]
