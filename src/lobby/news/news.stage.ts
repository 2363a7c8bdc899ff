import { asPlayer } from '#account/sandboxPlayer'
import { create } from './news.popup'

export const scenes = { news: asPlayer('demo01', create) }
