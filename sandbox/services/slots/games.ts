import { GameId } from '#core/config/games'
import { labelOfHub } from '#core/net/hubs'
import { allLines, type SlotTheme, themeOf } from '#games/slots/engine/theme'
import { refuse } from '../../refusal'

export interface SlotGame {
  theme: SlotTheme
  /** The name of the game's client bundle. `force` uses it, too. */
  name: string
  label: string
}

const games: [GameId, string][] = [
  [GameId.ZEV_ORO, 'haitac'],
  [GameId.RIZADAR, 'rizadar'],
  [GameId.RUVO_RAZO, 'vevuduve'],
  [GameId.RUVADIRU, 'ruvadiru'],
  [GameId.RE_VOD, 'vovuv'],
  [GameId.BUM_BUM, 'bumbum'],
  [GameId.RUZA_DOR, 'thantai'],
  [GameId.VIREDI_REV, 'thuonghai'],
]

export const slotGames: readonly SlotGame[] = games.map(([id, name]) => {
  const theme = themeOf(id)
  return { theme, name, label: labelOfHub(theme.hub)! }
})

/** Reads the chosen pay lines from a text such as "1,2,3". */
export const linesOf = (game: SlotGame, text: string): readonly number[] => {
  const all = allLines(game.theme)
  const lines = text.split(',').map(Number)
  const sound = lines.every(line => all.includes(line)) && new Set(lines).size === lines.length
  return sound ? lines : refuse(-11)
}
