import { Tool } from '#core/tool'
import { audio, type EffectName } from '#engine/sound/audio'
import { pressFeedback } from '#engine/widgets/pressable'

const portalSwitch = () => Tool.getItem('@Sound') === 'true'
let isOn = portalSwitch

/**
 * Plays a sound of the portal itself, such as for an opening window. It is silent when the player has switched off the
 * sounds.
 */
export function playCue(effect: EffectName) {
  if (isOn()) audio.playEffect(effect)
}

/** For a game with a switch of its own: buttons and windows follow it, until the returned function is called. */
export function switchCues(ownSwitch: () => boolean): () => void {
  isOn = ownSwitch
  return () => {
    isOn = portalSwitch
  }
}

/** Call it once, when the lobby can be used. Loading the sound earlier would delay the lobby. */
export function openSound() {
  pressFeedback.play = playCue
  audio.open()
}
