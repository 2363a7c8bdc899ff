import type { TextTarget } from '#core/balance/LabelIncrement'
import { GameId } from '#core/config/games'
import { LobbyJackpotController, type XJackpot } from '#core/controllers/LobbyJackpotController'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { everywhere, type Node, type NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

/**
 * How many jackpots with a multiplier are left, by their place in the game's window. The places are the first room, the
 * second, and the highest.
 */
export function remainingJackpots(list: readonly XJackpot[], gameId: GameId): Map<number, number> {
  const placeOf = (room: number) => {
    const known = gameId === GameId.MINI_POKER ? Math.min(room, 4) : room
    return known === 4 ? 2 : known - 1
  }
  const own = list.filter(({ GameID }) => String(GameID) === gameId)
  return new Map(own.map(({ RoomID, JackpotRemainInDay }) => [placeOf(RoomID), JackpotRemainInDay]))
}

/** A small red sign for the number of jackpots. It is hidden until `XJackpotView` shows it. */
export function jackpotsSign(place: Pick<NodeProps, 'pin'>) {
  const count = text('CÒN 0 HŨ', 'tag', { size: 20 })
  const node = row({ padding: [5, 14], active: false, ...place }, [picture('tag-red', { pin: everywhere }), count])
  return { node, count }
}

/** Shows in a game's window how many jackpots with a multiplier can still be won today. */
export class XJackpotView extends Component {
  constructor(
    private readonly gameId: GameId,
    private readonly signs: readonly Node[],
    private readonly lbRemainJackpots: readonly TextTarget[],
  ) {
    super()
  }

  protected override onLoad() {
    LobbyJackpotController.addXJackpotView(this)
    this.addCleanup(() => LobbyJackpotController.removeXJackpotView(this))
  }

  protected override onEnable() {
    this.updateXJackpot()
  }

  updateXJackpot() {
    const counts = remainingJackpots(LobbyJackpotController.getXJackpotResponse() ?? [], this.gameId)
    this.lbRemainJackpots.forEach((label, place) => {
      label.text = `CÒN ${counts.get(place) ?? 0} HŨ`
    })
    const hasSome = this.lbRemainJackpots.some((_, place) => counts.has(place))
    for (const sign of this.signs) sign.active = hasSome
  }
}
