/*
 * Turns the bent areas into the gates of the table, each with its texts, pictures and places for
 * chips and sums. The height of an area chooses between two sets of sizes, so a change to the
 * rings can move a gate from one set to the other.
 */
import { type FrameName, numberedFrame } from '#engine/frames'
import { text } from '#engine/widgets/label'
import type { GateLook } from '../kit/GateView'
import { oval } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { areas, type RingArea } from './areas'
import { BacaratBetSite } from './rules'

const names: Readonly<Record<BacaratBetSite, string>> = {
  [BacaratBetSite.PLAYER_PAIR]: 'PLAYER ĐÔI',
  [BacaratBetSite.PLAYER]: 'PLAYER',
  [BacaratBetSite.TIE]: 'HÒA',
  [BacaratBetSite.BANKER]: 'BANKER',
  [BacaratBetSite.BANKER_PAIR]: 'BANKER ĐÔI',
}

/**
 * The corners are taken out here, so they do not go on to the gate with the rest of the area.
 */
function gateOf({ gate, tall, corners: _, ...area }: RingArea): GateLook {
  // The upper ring is 1518 - 1428 = 90 tall and the lower one 1652 - 1530 = 122, so only Player
  // and Banker are large.
  const isLarge = tall > 100
  const line = isLarge ? -22 : -18
  return {
    ...area,
    gate,
    caption: names[gate],
    face: numberedFrame('baccarat-gate', gate),
    won: `baccarat-won-${gate}` as FrameName,
    title: text(names[gate], isLarge ? 'display' : 'heading', {
      size: isLarge ? 44 : 27,
      y: tall / 2 - (isLarge ? 34 : 24),
    }),
    chips: isLarge ? { x: 70, y: line, width: 180, height: 10 } : { x: 50, y: line, width: 80, height: 6 },
    total: { x: isLarge ? -92 : -50, y: line, size: isLarge ? 28 : 24, short: true },
    stake: { y: -tall / 2 - 1 },
  }
}

export const look = (): TableLook => ({
  gates: areas.map(gateOf),
  ...oval,
  names: 'marked',
  dealer: { x: 0, y: 196 },
  chipSize: 40,
  chips: { count: 5, step: 118, size: 96, x: 17, y: -318 },
})
