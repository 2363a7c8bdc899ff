/*
 * Offers the game as scene `tq`, created through `asPlayer` for 'demo01'.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './tq.game'

export const scenes = { tq: asPlayer('demo01', create) }
