import { UpdateUsernamePopupView } from './UpdateUsernamePopupView'

/** No button of the portal opens it. */
export const create = () => new UpdateUsernamePopupView()
