/** Phases of a session at the dice tables, with the servers' numbers. */
export const TaiXiuState = { BETTING: 0, RESULT: 1, PREPARE_NEW_SESSION: 2, END_BETTING: 3 } as const
export type TaiXiuState = (typeof TaiXiuState)[keyof typeof TaiXiuState]
