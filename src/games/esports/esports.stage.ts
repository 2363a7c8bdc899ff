/*
 * Offers one scene, whose view is built by a callback handed to `asPlayer`.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { TransferToSabaView } from './TransferToSabaView'

export const scenes = { esports: asPlayer('demo01', () => new TransferToSabaView()) }
