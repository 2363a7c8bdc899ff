import { startGame } from '../kit/hostedTable'

/** What a player may do in his turn. */
export const TLMNActionName = {
  START_GAME: startGame,
  WAIT: -1,
  DANH_BAI: 1,
  BO_LUOT: 2,
  CHAT_BAI: 3,
  THANG_THUA: 4,
} as const

/** The shape of a play. HEO is a two. */
export const TLMNResultTypes = {
  ONE_CARD_NORMAL: 0,
  HEO: 1,
  DOI: 2,
  DOI_HEO: 3,
  SAM: 4,
  BA_HEO: 5,
  TU_QUY: 6,
  TU_QUY_HEO: 7,
  DAY: 8,
  BA_DOI_THONG: 9,
  BON_DOI_THONG: 10,
} as const
export type TLMNResultTypes = (typeof TLMNResultTypes)[keyof typeof TLMNResultTypes]

/** How a player finished. BO_LUOT is no result: it is the sign of a player who has passed. */
export const TLMNResultFamily = {
  CONG_VA_THOI: 0,
  CONG: 1,
  THOI_BAI: 2,
  BET: 3,
  NHAT: 4,
  TOI_TRANG: 5,
  BO_LUOT: 6,
} as const
export type TLMNResultFamily = (typeof TLMNResultFamily)[keyof typeof TLMNResultFamily]

/** Dealt hands that win at once. */
export const TLMN_TOI_TRANG_TYPE = {
  NONE: -1,
  TU_QUY_BA: 0,
  BA_DOI_THONG_CHUA_BA_BICH: 1,
  SANH_RONG: 2,
  NAM_DOI_THONG: 3,
  SAU_DOI_BAT_KY: 4,
  TU_QUY_HAI: 5,
} as const
export type TLMN_TOI_TRANG_TYPE = (typeof TLMN_TOI_TRANG_TYPE)[keyof typeof TLMN_TOI_TRANG_TYPE]
