import { MB_RESULT_TYPES as Type } from './codes'

/** What players call a hand, a strong line and a result. The text is empty when there is nothing special. */
export const MB_RESULT_NAME_UI: Readonly<Record<Type, string>> = {
  [Type.NORMAL]: '',
  [Type.LAM_SAP]: 'THẮNG BA CHI',
  [Type.SAP_BA_CHI]: 'SẬP BA CHI',
  [Type.SAM_CHI_CUOI]: 'SÁM CHI CUỐI',
  [Type.CU_LU_CHI_GIUA]: 'CÙ LŨ CHI GIỮA',
  [Type.TU_QUY_CHI_DAU]: 'TỨ QUÝ CHI ĐẦU',
  [Type.THUNG_PHA_SANH_CHI_DAU]: 'THÙNG PHÁ SẢNH CHI ĐẦU',
  [Type.TU_QUY_CHI_GIUA]: 'TỨ QUÝ CHI GIỮA',
  [Type.THUNG_PHA_SANH_CHI_GIUA]: 'THÙNG PHÁ SẢNH CHI GIỮA',
  [Type.BINH_LUNG]: 'BINH LỦNG',
  [Type.MAU_THAU]: 'MẬU THẦU',
  [Type.DOI]: 'ĐÔI',
  [Type.THU]: 'THÚ',
  [Type.SAM_CO]: 'SÁM',
  [Type.SANH]: 'SẢNH',
  [Type.THUNG]: 'THÙNG',
  [Type.CU_LU]: 'CÙ LŨ',
  [Type.TU_QUY]: 'TỨ QUÝ',
  [Type.THUNG_PHA_SANH]: 'THÙNG PHÁ SẢNH',
  [Type.THUNG_PHA_SANH_LON]: 'THÙNG PHÁ SẢNH LỚN',
  [Type.BA_SANH]: 'BA SẢNH',
  [Type.BA_THUNG]: 'BA THÙNG',
  [Type.LUC_PHE_BON]: 'LỤC PHÉ BÔN',
  [Type.NAM_DOI_MOT_SAM]: 'NĂM ĐÔI MỘT SÁM',
  [Type.DONG_HOA]: 'ĐỒNG HOA',
  [Type.SANH_RONG]: 'SẢNH RỒNG',
  [Type.RONG_CUON]: 'RỒNG CUỐN',
}

/** What a player is doing, and whether he won or lost. */
export const MB_PLAYER_STATE_UI = {
  DANG_XEP: ['violet', 'Đang xếp'],
  SAN_SANG: ['jade', 'Sẵn sàng'],
  THANG: ['jade', 'THẮNG'],
  THUA: ['violet', 'THUA'],
  HOA: ['violet', 'HÒA'],
} as const
