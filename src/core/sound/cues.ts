import { Tool } from '#core/tool'
import { audio, type EffectName } from '#engine/sound/audio'
import { pressFeedback } from '#engine/widgets/pressable'

/**
 * Plays a sound of the portal itself, such as for an opening window. It is silent when the player has switched off the
 * sounds.
 */
export function playCue(effect: EffectName) {
  if (Tool.getItem('@Sound') === 'true') audio.playEffect(effect)
}

/** Call it once, when the lobby can be used. Loading the sound earlier would delay the lobby. */
export function openSound() {
  pressFeedback.play = playCue
  audio.open()
}
