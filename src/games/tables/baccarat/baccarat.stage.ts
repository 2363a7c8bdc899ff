/*
 * Offers the baccarat table as a scene, opened as a sandbox player.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './bacarat.game'

export const scenes = { baccarat: asPlayer('demo01', create) }
