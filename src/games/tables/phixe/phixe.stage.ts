/*
 * Offers the table as the scene `phixe`, created through `asPlayer` with the name `demo01`.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './phixe.game'

export const scenes = { phixe: asPlayer('demo01', create) }
