/*
 * Builds the wallet popup: each call makes a new GameAPIController.
 */
import { GameAPIController } from './wallet/GameAPIController'

export const create = () => new GameAPIController()
