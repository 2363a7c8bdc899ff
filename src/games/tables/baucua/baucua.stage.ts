/*
 * Offers the bau cua table as a scene, opened as a sandbox player.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './baucua.game'

export const scenes = { bauCua: asPlayer('demo01', create) }
