import { UpdateUsernamePopupView } from './UpdateUsernamePopupView'

export const create = () => new UpdateUsernamePopupView()
