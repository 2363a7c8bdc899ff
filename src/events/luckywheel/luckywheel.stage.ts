/*
 * Loads the sheet before creating the wheel for a demo player.
 */
import { asPlayer } from '#core/session/sandboxPlayer'
import { create, load } from './lucky-wheel.popup'

export const scenes = {
  luckyWheel: asPlayer('demo01', async () => {
    await load()
    return create()
  }),
}
