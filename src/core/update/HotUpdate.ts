import { Tool } from '#core/tool'
import { device } from '#engine/device'
import type { AppFiles, AssetManager, UpdateEvent } from '#engine/device/appFiles'
import { versionCompareHandle } from './versions'

/** The loading screen while the app updates itself. */
export interface UpdateScreen {
  /** From 0 to 1. */
  show(progress: number): void
  say(text: string): void
  /** Shows an error with a button to try again. */
  offerRetry(text: string, retry: () => void): void
}

const texts = {
  updating: 'Đang cập nhật phiên bản mới...',
  manifest: 'Quá trình tải thông tin cập nhật không thành công.\nVui lòng thử lại!',
  failed: 'Cập nhật thất bại. Vui lòng thử lại!',
  stopped: 'Cập nhật thất bại. Vui lòng thử lại sau',
}

/** How many files are downloaded at the same time. Other systems decide it themselves. */
const mostDownloadsOnAndroid = 2

/** Updates a native build before the lobby opens. In a browser the lobby opens at once. */
export class HotUpdate {
  private updating = false

  constructor(
    private readonly screen: UpdateScreen,
    private readonly loadGame: () => void,
  ) {}

  start() {
    const { appFiles } = device
    if (!appFiles) return this.loadGame()
    device.keepScreenOn()
    this.initHotUpdate(appFiles)
  }

  private initHotUpdate(files: AppFiles) {
    const folder = device.system === 'iOS' ? 'tovrak-remote-asset' : 'tovrel-remote-asset'
    const manager = files.createAssetManager((files.writablePath ?? '/') + folder, versionCompareHandle)
    manager.verify = async (path, { md5 }) => (await files.md5(path)).toLowerCase() === md5.toLowerCase()
    if (device.system === 'Android') manager.mostDownloads = mostDownloadsOnAndroid
    this.hotUpdate(files, manager)
  }

  private hotUpdate(files: AppFiles, manager: AssetManager) {
    this.run(() => {
      manager.onEvent = event => this.updateCb(event, files, manager)
      if (!manager.hasLocalManifest) manager.loadLocalManifest(files.manifestPath)
      manager.update()
    })
  }

  /** Starts an update, but only if none is running. */
  private run(update: () => void) {
    if (this.updating) return
    this.updating = true
    this.screen.say(texts.updating)
    update()
  }

  private updateCb(event: UpdateEvent, files: AppFiles, manager: AssetManager) {
    const again = () => this.hotUpdate(files, manager)
    switch (event.kind) {
      case 'progress':
        // Rounded down, so that 100 % is shown only when everything has arrived.
        return this.screen.show(Math.floor(event.share * 100) / 100)
      case 'up-to-date':
        this.stop(manager)
        return this.loadGame()
      case 'finished':
        this.stop(manager)
        return this.takeOver(files, manager)
      case 'no-local-manifest':
        this.stop(manager)
        return this.screen.offerRetry(texts.stopped, again)
      case 'manifest-not-loaded':
      case 'manifest-not-readable':
        this.stop(manager)
        return this.screen.offerRetry(texts.manifest, again)
      case 'failed':
        this.updating = false
        return this.screen.offerRetry(texts.failed, () => this.run(() => manager.downloadFailedFiles()))
    }
  }

  private stop(manager: AssetManager) {
    manager.onEvent = null
    this.updating = false
  }

  /** From now on the new files are used before the old ones, also after the next start. */
  private takeOver(files: AppFiles, manager: AssetManager) {
    const paths = [...new Set([...manager.searchPaths, ...files.searchPaths])]
    Tool.setItem('HotUpdateSearchPaths', JSON.stringify(paths))
    files.searchPaths = paths
    files.restart()
  }
}
