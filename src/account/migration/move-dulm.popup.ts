import { MoveDulmView } from './MoveDulmView'

export const create = () => new MoveDulmView()
