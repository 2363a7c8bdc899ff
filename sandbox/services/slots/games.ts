import { GameId } from '#core/config/games'
import { getSubDomainByHub } from '#core/net/hubs'
import { type PayTable, withoutWild, withWild } from '#games/slots/engine/lines/payTable'
import { allLines, type SlotTheme, themeOf } from '#games/slots/engine/theme'
import { refuse } from '../../refusal'
import type { BonusKind } from './bonus'

export interface SlotGame {
  theme: SlotTheme
  /** Its client's bundle; `force` knows the game by it. */
  name: string
  label: string
  table: PayTable
  bonus: BonusKind
  /** Pieces to collect from spin to spin. */
  collects: boolean
}

const games: [GameId, string, PayTable, BonusKind][] = [
  [GameId.ZEV_ORO, 'haitac', withWild, 'doors'],
  [GameId.RIZADAR, 'rizadar', withWild, 'doors'],
  [GameId.RUVO_RAZO, 'vevuduve', withWild, 'doors'],
  [GameId.RUVADIRU, 'ruvadiru', withoutWild, 'chests'],
  [GameId.RE_VOD, 'vovuv', withoutWild, 'keys'],
  [GameId.BUM_BUM, 'bumbum', withoutWild, 'doors'],
  [GameId.RUZA_DOR, 'thantai', withoutWild, 'tiles'],
  [GameId.VIREDI_REV, 'thuonghai', withoutWild, 'keys'],
]

export const slotGames: readonly SlotGame[] = games.map(([id, name, table, bonus]) => {
  const theme = themeOf(id)
  return { theme, name, table, bonus, collects: id === GameId.RUZA_DOR, label: getSubDomainByHub(theme.hub)! }
})

/** The lines that a player wrote down: "1,2,3". */
export const linesOf = (game: SlotGame, text: string): readonly number[] => {
  const all = allLines(game.theme)
  const lines = text.split(',').map(Number)
  const sound = lines.every(line => all.includes(line)) && new Set(lines).size === lines.length
  return sound ? lines : refuse(-11)
}
