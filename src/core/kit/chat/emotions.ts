/** The arguments of "receiveMessage". Some games send more after these two. */
export type RoomChatMessage = readonly [nickname: string | null, text: string | null, ...more: unknown[]]

/** An emotion is sent as a chat line that is exactly one of these texts. */
export const emotionStr: readonly string[] = [
  '1-waaaht',
  '2-misdoubt',
  '3-boss',
  '4-beauty',
  '5-byebye',
  '6-after_boom',
  '7-matrix',
  '8-sweat',
  '9-choler',
  '10-beated',
  '11-angry',
  '12-ah',
  '13-beat',
  '14-adore',
  '15-beat_shot',
  '16-extreme',
  '20-burn_joss_stick',
  '21-baffle',
  '22-cool',
  '23-dribble',
  '24-tire',
  '25-BigSmile',
]

/** What each emotion shows, for screen readers. */
export const emotionNames: readonly string[] = [
  'Ngạc nhiên',
  'Nghi ngờ',
  'Đại ca',
  'Xinh đẹp',
  'Tạm biệt',
  'Nổ tung',
  'Hoa mắt',
  'Toát mồ hôi',
  'Bực mình',
  'Bị đánh',
  'Giận dữ',
  'Hoảng hốt',
  'Đấm',
  'Yêu quá',
  'Trúng đòn',
  'Quá đã',
  'Khấn vái',
  'Khó hiểu',
  'Nháy mắt',
  'Thèm thuồng',
  'Mệt mỏi',
  'Cười tươi',
]

export const chatShortcuts: readonly string[] = [
  'Nói nhiều quá đánh đi!',
  'Ngại gì vết bẩn?',
  'Chơi thì chơi ko chơi thì té',
  'Ahihi!',
  'Max nhọ !!!',
  'Ngon quá hehe!',
]

/** Returns -1 for an ordinary line. */
export const indexOfEmotion = ([, text]: RoomChatMessage) => emotionStr.indexOf(text ?? '')
