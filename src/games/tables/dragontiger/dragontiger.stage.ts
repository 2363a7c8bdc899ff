/*
 * Offers the table as a scene, created through asPlayer.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './dragontiger.game'

export const scenes = { dragonTiger: asPlayer('demo01', create) }
