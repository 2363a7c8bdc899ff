import { GameId } from '#core/config/games'
import { type SlotTheme, themeOf, wholeAmounts } from './theme'

/**
 * The rules for older skins of some slots. Nothing in the portal opens them. They have a file of their own, so that
 * only the stage page loads them.
 */
export const olderThemes = {
  haitac: { ...themeOf(GameId.ZEV_ORO), amounts: wholeAmounts },
  natra: themeOf(GameId.RE_VOD),
  thuycung: {
    ...themeOf(GameId.RUVO_RAZO),
    wilds: { grow: true, stick: false, isBriefInFreeSpins: false },
    bonusFinish: 20,
  },
  ruvadiru: { ...themeOf(GameId.RUVADIRU), amounts: wholeAmounts },
  thantai: { ...themeOf(GameId.RUZA_DOR), revealsCardAtOnce: true },
} as const satisfies Record<string, SlotTheme>
