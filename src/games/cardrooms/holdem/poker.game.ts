/*
 * Connects the shared room loader with a function that makes the poker room.
 */
import { PKRoomView } from './PKRoomView'

export { loadRoom as load } from '../kit/room/loadRoom'

export const create = () => new PKRoomView()
