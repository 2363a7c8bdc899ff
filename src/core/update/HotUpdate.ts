import { Tool } from '#core/tool'
import { device } from '#engine/device'
import type { AppFiles, AssetManager, UpdateEvent } from '#engine/device/appFiles'
import { versionCompareHandle } from './versions'

/** What the loading scene shows while the app renews itself. */
export interface UpdateScreen {
  /** 0 to 1. */
  show(progress: number): void
  say(text: string): void
  /** Says what went wrong and offers another try. */
  offerRetry(text: string, retry: () => void): void
}

const texts = {
  updating: 'Đang cập nhật phiên bản mới...',
  manifest: 'Quá trình tải thông tin cập nhật không thành công.\nVui lòng thử lại!',
  failed: 'Cập nhật thất bại. Vui lòng thử lại!',
  stopped: 'Cập nhật thất bại. Vui lòng thử lại sau',
}

/** At a time; other systems choose for themselves. */
const mostDownloadsOnAndroid = 2

/** Brings a native build up to date before the lobby opens. In a browser the lobby opens at once. */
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

  /** One update at a time, however often the player presses. */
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
        // Rounded down: 100 % means that everything is there.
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

  /** The new files go before the old ones, now and at every later start. */
  private takeOver(files: AppFiles, manager: AssetManager) {
    const paths = [...new Set([...manager.searchPaths, ...files.searchPaths])]
    Tool.setItem('HotUpdateSearchPaths', JSON.stringify(paths))
    files.searchPaths = paths
    files.restart()
  }
}
