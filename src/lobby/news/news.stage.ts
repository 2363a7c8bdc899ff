/*
 * Offers the news popup as a scene, wrapped by asPlayer.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create } from './news.popup'

export const scenes = { news: asPlayer('demo01', create) }
