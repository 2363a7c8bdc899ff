/** Messages for the results of hub calls, as players read them. */
export const HubError = {
  SUCCESS_1: 'Thành công',
  ERROR_10_INPUT_INVALID: 'Đầu vào không hợp lệ (-10)',
  ERROR_11_LINES_INVALID: 'Dòng đặt không hợp lệ (-11)',
  ERROR_12_ROOM_NOT_EXIST: 'Phòng không tồn tại (-12)',
  ERROR_13_DEVICE_ID_NOT_EXIST: 'Thiết bị không tồn tại (-13)',
  ERROR_14_INVALID_TIME: 'Hết thời gian đặt cược (-14)',
  ERROR_15_BET: 'Đặt cược lỗi (-15)',
  ERROR_16_INVALID_BET_SIDE: 'Không được đặt hai bên cùng một phiên (-16)',
  ERROR_97_SESSION_NOT_EXIST: 'Phiên không tồn tại',
  ERROR_98_OTHER_DEVICE: 'Tài khoản đăng nhập trên thiết bị khác',
  ERROR_99_EXCEPTION: 'Exception (-99)',
  ERROR_100_Captcha: 'Mã xác nhận không chính xác (-100)',
  ERROR_211_ROOM_EXIST: 'Phòng chơi đã tồn tại (-211)',
  ERROR_214_ROOM_NOT_EXIST: 'Phòng chơi không tồn tại (-214)',
  ERROR_231_PLAYER_NOT_IN_ROOM: 'Người chơi không ở trong phòng (-231)',
  ERROR_232_TRANS_DATA_INVALID: 'Dữ liệu giao dịch không hợp lệ (-232)',
  ERROR_233_ROOM_TYPE_NOT_EXIST: 'Loại phòng không tồn tại (-233)',
  ERROR_234_ROOM_OVER: 'Phòng chơi đã kết thúc (-234)',
  ERROR_235_ROOM_CANCELED: 'Phòng chơi đã bị hủy (-235)',
  ERROR_236_TOTAL_MONEY_NOT_EQUAL: 'Tổng lượng tiền vào ra không bằng nhau (-236)',
  ERROR_504_NOT_ENOUGH_MONEY: 'Số dư không đủ',
  ERROR_999_UNDEFINED: 'Lỗi không xác định (-999)',
  ERROR_1001_NOT_AUTHENTICATE: 'Phiên đăng nhập kết thúc, vui lòng đăng nhập lại!',
  ERROR_1002_PLAYER_NULL: 'Đã có lỗi xảy ra (-1002)',
  ERROR_1003_DUPLICATE_SPIN: 'Bạn đặt quá nhanh (-1003)',
  ERROR_1004_BLOCK_SPIN: 'Block spin (-1004)',
  ERROR_1005_BLOCK_PLAY_NOW: 'Block play now (-1005)',
  ERROR_1006_PLAY_BONUS: 'Không chơi được Bonus Game (-1006)',
  ERROR_1007_PLAY_FREE_SPIN: 'Không chơi được Free Spin (-1007)',
  ERROR_1008_PLAY_X2: 'Không chơi được X2 (-1008)',
  ERROR_1: 'Lỗi',
  ERROR_600_SESSION_NOT_EXIST: 'Phiên không tồn tại (-600)',
  ERROR_601_MEGA_CODE_NOT_EXIST: 'Mã mega không tồn tại (-601)',
  ERROR_602_SESSION_HAS_RESULT: 'Phiên đã có kết quả (-602)',
  ERROR_603_SESSION_HAS_REWARD: 'Phiên đã trả thưởng (-603)',
} as const
/**
 * The union of the texts, not of the names: a value of this type can be shown as it is.
 */
export type HubError = (typeof HubError)[keyof typeof HubError]

interface ShownError {
  text: string
  /**
   * `login` asks the player to sign in again, and `none` leaves it to the caller whether the text
   * is used.
   */
  shown: 'toast' | 'login' | 'none'
}

/** The hub shows no message for these codes. If a bet was refused, `tellBetEnd` does. */
const silent = [-14, -15, -16, -97, -100]
/** The session has ended. */
export const notAuthenticated = -1001

/** The message for a negative result. The names above end with the code. */
export function hubErrorOf(code: number): ShownError {
  // The code -10 becomes the prefix `ERROR_10_`. Without the last underscore it would also fit
  // `ERROR_100_Captcha` and `ERROR_1001_NOT_AUTHENTICATE`. `ERROR_1` has no such underscore, so -1
  // finds nothing. A new message is found only if its name has the code between two underscores.
  const member = Object.entries(HubError).find(([name]) => name.startsWith(`ERROR_${-code}_`))
  // A code without a message, such as -77, is not an error here: the result is an empty text that
  // is not shown.
  if (!member) return { text: '', shown: 'none' }
  // For -1001 this gives `login`, for -100 `none` and for -10 `toast`. Any code that has a message
  // and is not listed as silent becomes a toast.
  const shown = code === notAuthenticated ? 'login' : silent.includes(code) ? 'none' : 'toast'
  // A silent code keeps its text, so a caller can still show it in its own place.
  return { text: member[1], shown }
}
