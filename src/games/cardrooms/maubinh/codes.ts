import { startGame } from '../kit/hostedTable'

/** What the player may do while the server's timer runs. */
export const MB_ACTIONS_NAME = { START_GAME: startGame, XEP_BAI: 1, HA_BAI: 2, KET_THUC: 3 } as const

/** The server uses these codes for the value of a line, for a player's result, and for a hand that wins at once. */
export const MB_RESULT_TYPES = {
  NORMAL: -100,
  LAM_SAP: -10,
  SAP_BA_CHI: -9,
  SAM_CHI_CUOI: -7,
  CU_LU_CHI_GIUA: -6,
  TU_QUY_CHI_DAU: -5,
  THUNG_PHA_SANH_CHI_DAU: -4,
  TU_QUY_CHI_GIUA: -3,
  THUNG_PHA_SANH_CHI_GIUA: -2,
  BINH_LUNG: -1,
  MAU_THAU: 0,
  DOI: 1,
  THU: 2,
  SAM_CO: 3,
  SANH: 4,
  THUNG: 5,
  CU_LU: 6,
  TU_QUY: 7,
  THUNG_PHA_SANH: 8,
  THUNG_PHA_SANH_LON: 9,
  BA_SANH: 10,
  BA_THUNG: 11,
  LUC_PHE_BON: 12,
  NAM_DOI_MOT_SAM: 13,
  DONG_HOA: 14,
  SANH_RONG: 15,
  RONG_CUON: 16,
} as const
export type MB_RESULT_TYPES = (typeof MB_RESULT_TYPES)[keyof typeof MB_RESULT_TYPES]

/** Whether the server accepts an arrangement, and whether it wins at once. */
export const MB_SORT_CHI = { NORMAL: 0, BINH_LUNG: 1, TOI_TRANG: 2 } as const
export type MB_SORT_CHI = (typeof MB_SORT_CHI)[keyof typeof MB_SORT_CHI]
