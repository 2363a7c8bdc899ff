import { asPlayer } from '#core/session/sandboxPlayer'
import { Lobby } from './lobby/Lobby'

export const scenes = { fishing: asPlayer('demo01', () => new Lobby()) }
