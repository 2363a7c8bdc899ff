/** The phase of a hand. */
export const PKPhrase = {
  WAITING: 1,
  PRE_FLOP: 2,
  FLOP: 3,
  TURN: 4,
  RIVER: 5,
  SHOW_DOWN: 6,
  AFTER_SHOW_DOWN: 7,
} as const
export type PKPhrase = (typeof PKPhrase)[keyof typeof PKPhrase]

/** What a player can do in his turn. The server sends some of these codes as texts. */
export const PKAction = {
  WAITING: -1,
  CHECK: 1,
  BET: 2,
  CALL: 3,
  RAISE: 4,
  FOLD: 5,
  ALL_IN: 6,
  FLIP: 7,
} as const
export type PKAction = (typeof PKAction)[keyof typeof PKAction]

export const PKActionName: Readonly<Record<PKAction, string>> = {
  [PKAction.WAITING]: 'ĐỢI',
  [PKAction.CHECK]: 'XEM',
  [PKAction.BET]: 'THÊM ',
  [PKAction.CALL]: 'THEO',
  [PKAction.RAISE]: 'THÊM',
  [PKAction.FOLD]: 'BỎ',
  [PKAction.ALL_IN]: 'XẢ LÁNG',
  [PKAction.FLIP]: 'LẬT BÀI',
}

/** Servers can have actions that the client does not know. Nothing is said of them. */
export const isPKAction = (code: number): code is PKAction => code in PKActionName

/** What a hand is worth. 0 stands for a hand that was not compared. */
export const PKHand = {
  HIGH_CARD: 1,
  PAIR: 2,
  TWO_PAIRS: 3,
  THREE_OF_A_KIND: 4,
  STRAIGHT: 5,
  FLUSH: 6,
  FULL_HOUSE: 7,
  FOUR_OF_A_KIND: 8,
  STRAIGHT_FLUSH: 9,
  ROYAL_FLUSH: 10,
} as const
export type PKHand = (typeof PKHand)[keyof typeof PKHand]

const handNames: Readonly<Record<PKHand, string>> = {
  [PKHand.HIGH_CARD]: 'BÀI CAO',
  [PKHand.PAIR]: 'ĐÔI',
  [PKHand.TWO_PAIRS]: 'HAI ĐÔI',
  [PKHand.THREE_OF_A_KIND]: 'SÁM',
  [PKHand.STRAIGHT]: 'SẢNH',
  [PKHand.FLUSH]: 'THÙNG',
  [PKHand.FULL_HOUSE]: 'CÙ LŨ',
  [PKHand.FOUR_OF_A_KIND]: 'TỨ QUÝ',
  [PKHand.STRAIGHT_FLUSH]: 'THÙNG PHÁ SẢNH',
  [PKHand.ROYAL_FLUSH]: 'THÙNG PHÁ SẢNH',
}

/** The name of a hand. A player who wins because all others have given up has no hand to name. */
export const handName = (hand: number) => handNames[hand as PKHand] ?? 'THẮNG'
