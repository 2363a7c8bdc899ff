/*
 * Starts the game: loading is shared with other rooms, the view is BCView.
 */
import { BCView } from './BCView'

export { loadRoom as load } from '../kit/room/loadRoom'

export const create = () => new BCView()
