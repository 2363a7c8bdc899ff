import { PopupController } from '#core/popups/PopupController'
import { afterMs } from '#engine/wallclock'

/** Shown to the player when something could not be loaded. */
export const loadFailedText = 'Không tải được dữ liệu. Vui lòng thử lại!'

/** Milliseconds without progress after which loading is given up. */
const patience = 30_000

/** A script that can only be loaded after the page is reloaded: it was removed by an update, or its request hangs. */
export class ScriptError extends Error {
  override readonly name = 'ScriptError'
}

/** Shows that something could not be loaded. If only a reload can help, it offers one. */
export function tellLoadFailure(error: unknown) {
  PopupController.showMessageError(loadFailedText)
  if (error instanceof ScriptError) PopupController.showPopupLostConnection()
}

/** Gives up when there is no progress for a while. The function must call `progress` whenever something has arrived. */
export function inTime<T>(load: (progress: () => void) => Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    let cancel = () => {}
    const progress = () => {
      cancel()
      cancel = afterMs(patience, () => reject(new ScriptError('Nothing came')))
    }
    progress()
    load(progress)
      .then(resolve, reject)
      .finally(() => cancel())
  })
}

type Report = (finished: number, total: number) => void

/** Loads the code of a screen, and then calls its `load`. */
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
