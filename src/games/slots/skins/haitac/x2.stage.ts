/*
 * Builds a scene in which the double-up runs against prepared answers. It replaces `playX2` and
 * `finishX2` on a sample game, so each turn is answered through `onX2Result` after 300 ms, and
 * only then offers the prize and opens the double-up.
 */
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { afterMs } from '#engine/wallclock'
import { picturesOf } from '../../engine/pictures'
import { PopupSlotsView } from '../../engine/popups/PopupSlotsView'
import { slotPopups } from '../../engine/popups/slotPopups'
import type { X2Result } from '../../engine/results'
import { sampleGame } from '../../engine/sampleGame'
import { haitac } from './haitac.game'

/** The double-up without a server. The player wins the first two turns and loses the third one. */
function slotX2() {
  const { game } = sampleGame()
  const screen = stack({ pin: everywhere }, [])
  game.popups.setPopupView(screen, slotPopups(game, haitac))
  let prize = 250_000
  let Step = 0
  const answer = (result: Partial<X2Result>) => {
    // `result` is spread last, so a turn can override the defaults. `Step` and `prize` are read
    // now, not when the timer fires.
    const told = { Balance: 5_000_000, Step, RoundPrize: prize, TotalPrize: prize, IsStop: false, ...result }
    afterMs(300, () => game.onX2Result(told))
    return true
  }
  game.playX2 = () => {
    Step++
    if (Step === 3) return answer({ RoundPrize: 0, TotalPrize: 0, IsStop: true })
    // The prize goes from 250,000 to 500,000 and then to 1,000,000. The third turn returns earlier
    // with 0.
    prize *= 2
    return answer({})
  }
  game.finishX2 = () => answer({ IsStop: true })
  game.offerX2(prize, null)
  game.x2Clicked()
  return stack({ pin: everywhere }, [screen, new PopupSlotsView(picturesOf('haitac'))])
}

export const scenes = { slotX2 }
