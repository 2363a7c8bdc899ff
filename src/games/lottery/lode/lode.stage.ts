/*
 * Offers the game as a scene, with `create` wrapped for the player 'demo01'.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './lode.game'

export const scenes = { lode: asPlayer('demo01', create) }
