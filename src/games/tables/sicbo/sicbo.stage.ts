/*
 * Offers the table as the scene sicbo, wrapped for the player demo01.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './sicbo.game'

export const scenes = { sicbo: asPlayer('demo01', create) }
