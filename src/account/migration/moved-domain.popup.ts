import { DomainView } from './DomainView'

export const create = () => new DomainView()
