/*
 * Builds the popup's content: each call makes a new GameLiveView.
 */
import { GameLiveView } from './GameLiveView'

export const create = () => new GameLiveView()
