import type { PoolTable } from '#core/sound/AudioPool'
import { AudioTypes } from '#core/sound/AudioTypes'

/** Sounds that only this table has. */
export const DragonTigerAudioTypes = {
  CARD_SLIDE_BURN: 'CARD_SLIDE_BURN',
  CARD_SLIDE_RONG: 'CARD_SLIDE_RONG',
  CARD_SLIDE_HO: 'CARD_SLIDE_HO',
  CARD_OPEN: 'CARD_OPEN',
} as const

/** Chips are heard all the time, so they are quieter than the cards. */
const quiet = 0.45

type Slot =
  'musicBackground' | 'betSound' | 'selectChip' | 'cardsSlideBurn' | 'cardsSlideRong' | 'cardsSlideHo' | 'cardOpen'

/** The music and the other sounds have separate switches. */
export const DragonTigerAudio: PoolTable<Slot> = {
  slots: {
    musicBackground: { clip: 'teaHouse', loop: true },
    betSound: { clip: 'coin', volume: quiet },
    selectChip: { clip: 'chip', volume: quiet },
    cardsSlideBurn: { clip: 'card' },
    cardsSlideRong: { clip: 'card' },
    cardsSlideHo: { clip: 'card' },
    cardOpen: { clip: 'card' },
  },
  keys: {
    [AudioTypes.CHIP_BET]: 'betSound',
    [AudioTypes.CHIP_SELECT]: 'selectChip',
    [DragonTigerAudioTypes.CARD_SLIDE_BURN]: 'cardsSlideBurn',
    [DragonTigerAudioTypes.CARD_SLIDE_RONG]: 'cardsSlideRong',
    [DragonTigerAudioTypes.CARD_SLIDE_HO]: 'cardsSlideHo',
    [DragonTigerAudioTypes.CARD_OPEN]: 'cardOpen',
  },
}
