import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { afterMs } from '#engine/wallclock'
import { slotPopups } from '../../engine/popups/slotPopups'
import type { BonusGame } from '../../engine/results'
import { sampleBonus, sampleGame } from '../../engine/sampleGame'
import { haitac } from './haitac.game'

/**
 * A bonus game without a server. The prize is paid after the last pick, or when the game asks the server to make the
 * remaining picks.
 */
function bonus(record: Partial<BonusGame> = {}) {
  const { game } = sampleGame()
  const screen = stack({ pin: everywhere }, [])
  game.popups.setPopupView(screen, slotPopups(game, haitac))
  game.openBonus({ ...sampleBonus, ...record })
  const { playBonus } = game
  game.playBonus = (step, place) => {
    const went = playBonus(step, place)
    if (step >= sampleBonus.TotalStep) afterMs(100, () => game.onBonusOver(5_150_000))
    return went
  }
  return screen
}

export const scenes = {
  slotBonus: () => bonus(),
  slotBonusResumed: () => bonus({ CurrentStep: 2, Position: '2,5,' }),
}
