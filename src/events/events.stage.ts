/*
 * Maps scene names to functions that open the event popups with sample data. Some run as a demo
 * player, and some first write the state that their popup is to be opened with.
 */
import { X2Tab } from '#core/config/tabs'
import { LobbyTaiXiuController } from '#core/controllers/LobbyTaiXiuController'
import { asPlayer } from '#core/session/sandboxPlayer'
import { Tool } from '#core/tool'
import { create as event } from './rankings/centre/event.popup'
import { create as eventNotice } from './rankings/centre/event-notice.popup'
import { create as eventTop } from './rankings/event-top.popup'
import { create as x2Promotion } from './rewards/x2-promotion.popup'
import { create as x2Reward } from './rewards/x2-reward.popup'
import { create as summonDragon } from './streaks/summon-dragon.popup'

/**
 * Returns a function, so the result is written when the scene opens. Written at load, the second
 * dragon scene would overwrite the first.
 */
const dragon = (IsSummonDragonWin: boolean, IsSummonDragonLost: boolean) => () => {
  LobbyTaiXiuController.eventWinnerResult = {
    IsSummonDragonWin,
    NickNameWin: 'minhquan_68',
    PrizeValueWin: 50_000_000,
    IsSummonDragonLost,
    NickNameLost: 'HoangYen88',
    PrizeValueLost: 25_000_000,
  }
  return summonDragon()
}

export const scenes = {
  'dragon-won': dragon(true, false),
  'dragon-both': dragon(true, true),
  event: asPlayer('demo01', event),
  'event-notice': eventNotice,
  'x2-promotion': x2Promotion,
  'event-top': asPlayer('demo01', eventTop),
  'x2-reward': asPlayer('demo01', () => {
    // Stored first, so the tab is already set while x2Reward creates the popup.
    Tool.setItem('@startTabX2', X2Tab.PROGRESS)
    return x2Reward()
  }),
}
