/*
 * Fills a new sandbox with sample players, one for each situation worth trying by hand or in a
 * test. The table below is keyed by user name, and `seed` turns every entry into an account, first
 * with its plain fields and then with an optional function for the rest. The notes are passed on
 * with the accounts.
 */
import { QuaterPrizeStatus } from '#account/vip/QuaterPrizeStatus'
import type { AccountInfo } from '#core/account'
import type { Account, Accounts } from './accounts'
import { card } from './portal/benefits'

/**
 * Shared by all the sample players.
 */
export const password = 'demo123456'

/**
 * The base for players with a linked phone and Telegram. Entries spread it first, so that their
 * own fields win.
 */
const secured: Partial<AccountInfo> = { PhoneNumber: '0912345678', IsFirstUseOtp: 1, TeleID: 1 }

/**
 * `info` replaces default account fields. `more` is for state outside of them, such as benefits,
 * and gets the finished account.
 */
interface Seed {
  note: string
  info?: Partial<AccountInfo>
  more?: (account: Account) => void
}

/** Players for all cases that the client handles differently. */
const seeds: Record<string, Seed> = {
  demo01: {
    note: 'ordinary: phone and Telegram linked',
    info: { ...secured, AccountName: 'DaiGia01', Balance: 12_500_000, SafeBalance: 2_000_000, VP: 1_250 },
  },
  demo02: {
    note: 'a second one, to play against the first',
    info: { ...secured, AccountName: 'RongVang88', VP: 600, AvatarID: 4 },
  },
  new01: { note: 'new: nothing linked', info: { Balance: 50_000 } },
  poor01: { note: 'no money', info: { ...secured, Balance: 0 } },
  noname01: { note: 'no display name yet', info: { AccountName: null } },
  otp01: { note: 'signing in asks for a code: refused with -3', info: { ...secured, AuthenType: 1 } },
  otp02: {
    note: 'signing in asks for a code: accepted, but without a token',
    info: { ...secured, AuthenType: 1 },
    // With this flag `askForCode` answers successfully but without a token, where otp01 gets a
    // refusal with -3.
    more: account => {
      account.quietOtp = true
    },
  },
  otp03: { note: 'asks for a code, and has no display name', info: { ...secured, AuthenType: 1, AccountName: null } },
  app01: { note: 'app OTP linked', info: { ...secured, PhoneSafeNo: '0987654321' } },
  fb01: {
    note: 'came by Facebook (token "fb-fb01"): no user name of its own yet, a reward waits',
    info: { IsUpdatedFB: false, IsFBReward: true, Balance: 300_000 },
  },
  vip01: {
    note: 'top VIP level, rewards, card bonuses and quarter prize to claim',
    info: { ...secured, VP: 1_500_000, Balance: 950_000_000 },
    // Covers each kind of reward: levels 2 to 4 already taken, two full cards waiting, one card
    // received and last quarter's prize open. Waiting cards hold 1,000 points, like those that
    // `addPoints` creates when a card is full.
    more: ({ benefits }) => {
      benefits.claimed = new Set([2, 3, 4])
      benefits.waitingCards = [card(8, 1_000), card(9, 1_000)]
      benefits.receivedCards = [card(7, 1_000)]
      benefits.lastQuarter!.QuaterPrizeStatus = QuaterPrizeStatus.VALID_NOT_RECEIVED
    },
  },
  vip02: {
    note: 'quarter prize taken, the one before out of time',
    info: { ...secured, VP: 30_000 },
    // Once the current quarter's prize is marked as received, `addPoints` no longer adds to it,
    // though stakes still raise the VP.
    more: ({ benefits }) => {
      benefits.quarter!.QuaterPrizeStatus = QuaterPrizeStatus.RECEIVED
      benefits.lastQuarter!.QuaterPrizeStatus = QuaterPrizeStatus.OVER_TIME_RECEIVE
    },
  },
  loan01: {
    note: 'a loan is offered',
    info: { ...secured, VP: 20_000 },
    more: ({ benefits }) => {
      benefits.loan = { LoanAmount: 1_000_000, OldDebt: 0 }
    },
  },
  debt01: {
    note: 'a loan is to be paid back',
    info: { ...secured, VP: 20_000 },
    more: ({ benefits }) => {
      benefits.loan = { LoanAmount: 0, OldDebt: 800_000 }
    },
  },
  agency01: { note: 'an agency, in the list of agencies', info: { ...secured, AccountName: 'DaiLyMinhAnh' } },
  agency02: { note: 'a second agency', info: { ...secured, AccountName: 'DaiLyPhucLoc' } },
  move01: {
    note: 'has to move to the new site, with a new password and a code',
    info: secured,
    // Marks the account as cut off, with a code needed for the move.
    more: account => {
      account.cutOff = { CutOffType: 1, UserType: 1, OtpNeed: true }
    },
  },
}

export function seed(accounts: Accounts) {
  for (const [userName, { note, info, more }] of Object.entries(seeds)) {
    // The order of the spread matters: `info` comes last, so poor01 keeps its balance of 0 and
    // noname01 its null name. demo02 sets no balance and gets 5,000,000, while new01 sets no name
    // and is shown by its user name.
    const account = accounts.add(userName, password, { AccountName: userName, Balance: 5_000_000, ...info }, note)
    more?.(account)
  }
}
