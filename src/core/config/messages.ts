/** Messages of slot games. */
export const GameMessage = {
  BALANCE_NOT_ENOUGH_SPIN: 'Số dư không đủ để quay',
  YOU_WIN_X2: 'Bạn đã thắng cược',
  YOU_LOSE_X2: 'Bạn đã thua cược',
  /** The multiplier is written after it. */
  GET_FREE_SPIN: 'Chúc mừng bạn quay được\n freespin hệ số nhân: X',
  /** The number of spins is written between these two. */
  GET_FREE_SPINS_1: 'Chúc mừng bạn quay được\n',
  GET_FREE_SPINS_2: ' lượt quay miễn phí',
  /** The prize is written between these two. */
  RESULT_FREE_SPIN_1: 'Chúc mừng bạn đã được\n',
  RESULT_FREE_SPIN_2: '\ntừ lượt quay miễn phí',
  YOU_NOT_CHOOSE_BET_LINES: 'Bạn chưa chọn dòng đặt',
  SLOTS_POPUP_WIN: 'Chúc mừng bạn đã được',
  MP_CANT_SWITCH_ROOM_AUTO_SPIN: 'Bạn không thể chuyển phòng khi đang tự quay',
  MP_CANT_SWITCH_ROOM_SPINNING: 'Bạn không thể chuyển phòng khi đang quay',
} as const
