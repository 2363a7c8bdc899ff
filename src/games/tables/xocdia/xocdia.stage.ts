/*
 * Offers the table as the scene xocDia, wrapped for the player demo01.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './xocxoc.game'

export const scenes = { xocDia: asPlayer('demo01', create) }
