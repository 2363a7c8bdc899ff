import { Tool } from '#core/tool'
import { audio, type EffectName } from '#engine/sound/audio'
import { pressFeedback } from '#engine/widgets/pressable'

/** A sound of the portal itself, of a press or an opening window. The player's sound switch rules it at once. */
export function playCue(effect: EffectName) {
  if (Tool.getItem('@Sound') === 'true') audio.playEffect(effect)
}

/** Called once, when the lobby can be used: sound must not delay it. */
export function openSound() {
  pressFeedback.play = playCue
  audio.open()
}
