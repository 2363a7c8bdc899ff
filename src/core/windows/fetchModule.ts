import { PopupController } from '#core/popups/PopupController'
import { after } from '#engine/wallclock'

/** Read by the player when something could not be fetched. */
export const loadFailedText = 'Không tải được dữ liệu. Vui lòng thử lại!'

/** Milliseconds that a player waits for a sign of progress. */
const patience = 30_000

/** A script that will not come until the page is loaded anew: it is gone after an update, or stuck on its way. */
export class ScriptError extends Error {
  override readonly name = 'ScriptError'
}

/** Says that something could not be fetched, and offers to load the page anew where only that helps. */
export function tellLoadFailure(error: unknown) {
  PopupController.showMessageError(loadFailedText)
  if (error instanceof ScriptError) PopupController.showPopupLostConnection()
}

/** Gives up when nothing has come for a while. `progress` tells that something has. */
export function inTime<T>(load: (progress: () => void) => Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    let cancel = () => {}
    const progress = () => {
      cancel()
      cancel = after(patience, () => reject(new ScriptError('Nothing came')))
    }
    progress()
    load(progress)
      .then(resolve, reject)
      .finally(() => cancel())
  })
}

type Report = (finished: number, total: number) => void

/** The code of a screen together with what it asks to have loaded before it is made. */
export const fetchModule = <Module extends { load?(report: Report): Promise<unknown> }>(
  loader: () => Promise<Module>,
  report: Report = () => {},
): Promise<Module> =>
  inTime(async progress => {
    const module = await loader()
    progress()
    await module.load?.((finished, total) => {
      progress()
      report(finished, total)
    })
    return module
  })
