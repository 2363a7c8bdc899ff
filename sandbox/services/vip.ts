/*
 * Answers the VIP screens of the portal: rewards for levels, bonuses on phone cards, prizes of the
 * quarters and loans. Most of the state is in the player's `benefits`, which the handlers read and
 * change directly, while money moves through the ledger. Handlers first check, then mark a reward
 * as taken or a loan as changed, and report the balance last where the client needs it. An older
 * screen has five ranks of its own and a separate record of what was taken.
 */
import { QuaterPrizeStatus } from '#account/vip/QuaterPrizeStatus'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { text, whole } from '../fields'
import type { Benefits } from '../portal/benefits'
import { checkCode } from '../portal/checks'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'
import { levels } from '../vip'

const cards = (periods: Benefits['receivedCards']) => periods.reduce((sum, card) => sum + card.CardVpPeriodBonus, 0)

/** Levels, bonuses on cards, prizes of the quarters, and loans. */
export default service(SubdomainName.PORTAL, ({ codes, get, ledger, post }) => {
  get('api/VIP2/GetUserVP', {}, ({ player: { benefits, info } }) =>
    done({
      VP: info.VP,
      ListReWard: levels.map(level => ({ ...level, RedeemStatus: benefits.claimed.has(level.RankID) ? 1 : 0 })),
    }),
  )
  post('api/VIP2/ChangeVPToGif', { RankID: whole }, ({ input, player }) => {
    // The first level cannot be claimed, so its number gets the same refusal as an unknown one.
    const level = levels.slice(1).find(({ RankID }) => RankID === input.RankID) ?? refuse(-1, 'Cấp VIP không tồn tại')
    const { claimed } = player.benefits
    if (player.info.VP < level.VipPoint) refuse(-1, 'Bạn chưa đủ điểm VIP')
    if (claimed.has(level.RankID)) refuse(-1, 'Bạn đã nhận thưởng cấp VIP này')
    // Claiming marks the level but leaves the VIP points as they are, so one total can open
    // several levels, each once.
    claimed.add(level.RankID)
    ledger.give(player, level.RefundAmount, `Thưởng VIP ${level.RankID}`)
    return done({ Message: 'Nhận thưởng VIP thành công' })
  })

  post('api/VIP2/VIPCheckCardBonus', {}, ({ player: { benefits } }) =>
    done({
      CurrentCard: benefits.currentCard,
      CardNotYetReceived: benefits.waitingCards,
      CardReceived: benefits.receivedCards,
    }),
  )
  const period = { RankID: whole, VP: whole, CardLimit: whole, CardRate: whole, CardBonusNo: whole, Key: text }
  post('api/VIP2/VIPCardBonusReceive', period, ({ input, player: { benefits } }) => {
    const sent = Object.entries(input)
    // The request has no number for the card, so a waiting card must equal it in all six fields.
    // If two cards are equal, the first is taken.
    const card =
      benefits.waitingCards.find(waiting =>
        sent.every(([name, value]) => waiting[name as keyof typeof input] === value),
      ) ?? refuse(-1, 'Khuyến mại không tồn tại hoặc đã được nhận')
    // Compares the object itself and not its fields, so an equal second card stays in the list and
    // can be received later.
    benefits.waitingCards = benefits.waitingCards.filter(waiting => waiting !== card)
    // The newest comes first. No money moves here: the card only changes lists, and from then on
    // it counts in `TotalCardBonus`.
    benefits.receivedCards = [card, ...benefits.receivedCards]
    return done({ Message: 'Nhận khuyến mại thẻ cào thành công' })
  })
  get('api/VIP2/TotalCardBonus', {}, ({ player }) => done({ TotalCard: cards(player.benefits.receivedCards) }))

  get('api/VIP2/GetQuaterInfo', {}, ({ player: { benefits } }) =>
    done({ LoanInfor: benefits.loan, QuaterInfo: benefits.quarter, BeforeQuaterInfo: benefits.lastQuarter }),
  )
  // Reads the balance when it is called, so it has to come after the ledger.
  const paid = ({ info }: Account, Message: string) => done({ Message, Balance: info.Balance })
  post('api/VIP2/ReceiveQuaterPrize', {}, ({ player }) => {
    const { lastQuarter, quarter } = player.benefits
    // The previous quarter goes first. If both prizes are due, each call pays one, and the second
    // call finds the current quarter. Either may be missing.
    const prize =
      [lastQuarter, quarter].find(each => each?.QuaterPrizeStatus === QuaterPrizeStatus.VALID_NOT_RECEIVED) ??
      refuse(-1, 'Bạn không có thưởng quý để nhận')
    // This is the object inside `benefits`, so `GetQuaterInfo` shows the new status and the next
    // search passes over it.
    prize.QuaterPrizeStatus = QuaterPrizeStatus.RECEIVED
    ledger.give(player, prize.QuaterAcc, 'Thưởng quý')
    return paid(player, 'Nhận thưởng quý thành công')
  })
  post('api/VIP2/LoanProcess', { Otp: text }, ({ input, player }) => {
    const { loan } = player.benefits
    // Refuses when there is no loan, when nothing is offered, and while an old debt is open.
    if (!loan?.LoanAmount || loan.OldDebt > 0) return refuse(-1, 'Bạn chưa đủ điều kiện vay')
    checkCode(codes, player, input.Otp)
    ledger.give(player, loan.LoanAmount, 'Vay tiền game')
    // The whole offer becomes debt. With 500,000 on offer, the player then has an offer of 0 and a
    // debt of 500,000, and `LoanReturn` turns the two around again.
    player.benefits.loan = { LoanAmount: 0, OldDebt: loan.LoanAmount }
    return paid(player, 'Vay tiền thành công')
  })
  post('api/VIP2/LoanReturn', {}, ({ player }) => {
    const { loan } = player.benefits
    if (!loan?.OldDebt) return refuse(-1, 'Bạn không có khoản vay')
    // Payment comes first, so if it throws, the debt stays as it was.
    ledger.take(player, loan.OldDebt, 'Hoàn trả khoản vay')
    player.benefits.loan = { LoanAmount: loan.OldDebt, OldDebt: 0 }
    return paid(player, 'Hoàn trả thành công')
  })

  // The five ranks of an older screen. The highest comes first.
  const ladder = [13, 9, 6, 3, 1].map((level, at) => ({
    ...levels[level - 1]!,
    RankID: at + 1,
    RankName: `VIP ${at + 1}`,
  }))
  // Kept apart from `benefits.claimed`, because the numbers differ: rank 1 here is built from the
  // 13th level. The weak keys let an entry go together with its account.
  const redeemed = new WeakMap<Account, Set<number>>()
  get('api/Vip/GetUserVP', {}, ({ player }) =>
    done({ List: ladder.map(rank => ({ ...rank, RedeemStatus: redeemed.get(player)?.has(rank.RankID) ? 1 : 0 })) }),
  )
  post('api/Vip/ChangeVPToGif', { RankID: whole }, ({ input, player }) => {
    const rank = ladder.find(({ RankID }) => RankID === input.RankID) ?? refuse(-1, 'Cấp VIP không tồn tại')
    // The first claim creates the set. `add` returns the same set, so it can be stored in one step
    // before the reward is given.
    const taken = redeemed.get(player) ?? new Set()
    if (player.info.VP < rank.VipPoint || taken.has(rank.RankID)) refuse(-1, 'Bạn không thể nhận thưởng này')
    redeemed.set(player, taken.add(rank.RankID))
    ledger.give(player, rank.RefundAmount, 'Thưởng VIP')
    return done({ Message: 'Nhận thưởng VIP thành công' })
  })
})
