import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { noAnswerText } from '#core/net/answer'
import type { CallEnd, OnCallEnd } from '#core/net/Calls'
import { MethodHubOnName as On } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'

/** The first argument of these pushes is the account id of the player who has acted. */
const acts: readonly On[] = [On.DANH_BAI, On.BO_LUOT, On.FINISH_GAME, On.FEED_CHICKEN, On.NOTIFY_FINISH_ACTIONS]

/** The server tells all players about each action. So the player's own action is confirmed even without an answer. */
export function isActOf(ownId: number, name: On, [who]: readonly unknown[]) {
  if (name === On.UPDATE_BETTING) return Number((who as { AccountID: number }).AccountID) === ownId
  return acts.includes(name) ? Number(who) === ownId : name === On.START_GAME || name === On.SORT_HAND_CARDS
}

/** After a refusal the table itself shows enough. */
const tellLoss: OnCallEnd = ({ is }) => {
  if (is === 'cut' || is === 'silent') PopupController.showMessageError(noAnswerText)
}

/**
 * What the player does with his cards. Only the last call counts: an earlier one that is still without an answer is
 * forgotten.
 */
export class OwnAct {
  /** Called when the table shows the player's own last action. */
  shown = () => {}

  constructor(private readonly calls: GameCalls) {}

  /** `onEnd` is told whether the server has taken the call, and `tell` shows a message if it has not. */
  send(send: Send, onEnd: (isTaken: boolean) => void, tell = tellLoss) {
    const end = (how: CallEnd) => {
      if (this.shown !== shown) return
      this.shown = () => {}
      onEnd(how.is === 'taken')
      tell(how)
    }
    const shown = () => end({ is: 'taken' })
    this.shown = shown
    if (this.calls.call(send, end) !== null) return
    this.shown = () => {}
    onEnd(false)
    PopupController.showMessageError(noAnswerText)
  }
}
