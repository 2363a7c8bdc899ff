/*
 * Maps scene names to functions that create the popups of the hunt. Five are wrapped so that they
 * run as the same sandbox player, while the rules are created without one.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create as treasure } from './treasure.popup'
import { create as buyCarrot } from './windows/buy-carrot.popup'
import { create as dailyBonus } from './windows/carrot-daily-bonus.popup'
import { create as gift } from './windows/treasure-gift.popup'
import { create as rules } from './windows/treasure-rules.popup'
import { create as top } from './windows/treasure-top.popup'

export const scenes = {
  treasure: asPlayer('demo01', treasure),
  'treasure-gift': asPlayer('demo01', gift),
  'treasure-top': asPlayer('demo01', top),
  'treasure-rules': rules,
  'buy-carrot': asPlayer('demo01', buyCarrot),
  'carrot-daily-bonus': asPlayer('demo01', dailyBonus),
}
