import { NoteDepth } from '#core/config/layers'
import { PopupController } from '#core/popups/PopupController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { fetchModule } from './fetchModule'
import { OpenWindows } from './OpenWindows'

/** What a file named `<id>.popup.ts` exports: how its window is made. */
export interface WindowModule {
  /** Fetches what the window cannot do without, such as its own sheet of pictures. */
  load?(): Promise<unknown>
  create(): Node | Component
}

export type WindowLoader = () => Promise<WindowModule>

/** Read by the player when a window's code could not be fetched. */
export const loadFailedText = 'Không tải được dữ liệu. Vui lòng thử lại!'

/** The portal's windows by name. */
class PortalWindows {
  private readonly loaders = new Map<string, WindowLoader>()
  private readonly ready = new Map<string, WindowModule>()
  private readonly open = new OpenWindows()
  private readonly loading = new Set<string>()
  /** Stands in for windows that are not built yet. */
  placeholder: ((id: string) => Node) | null = null

  /** The lobby's root. */
  setParent(parent: Node) {
    this.open.setParent(parent)
  }

  /** Windows that load at their first opening. */
  provide(loaders: Readonly<Record<string, WindowLoader>>) {
    for (const [id, loader] of Object.entries(loaders)) this.loaders.set(id, loader)
  }

  /** Windows that came with the first load, so that they stand when `show` returns. */
  include(id: string, module: WindowModule) {
    this.ready.set(id, module)
  }

  get(id: string): Node | null {
    return this.open.get(id)
  }

  /** Opens a window, or brings the open one forward and tells it, since its start tab may be another now. */
  show(id: string) {
    if (this.open.raise(id)) return
    const module = this.ready.get(id)
    if (module) this.mount(id, module.create())
    else void this.fetch(id)
  }

  close(id: string) {
    this.open.close(id)
    this.loading.delete(id)
  }

  /** Also those that are still on their way. */
  closeAll() {
    this.open.closeAll()
    this.loading.clear()
  }

  private async fetch(id: string) {
    if (this.loading.has(id)) return
    const loader = this.loaders.get(id)
    if (!loader) {
      if (this.placeholder) this.mount(id, this.placeholder(id))
      return
    }
    this.loading.add(id)
    const module = await PopupController.busyWhile(fetchModule(loader)).catch(() => null)
    // Closed again meanwhile, by a logout for instance.
    const wanted = this.loading.delete(id)
    if (module) this.ready.set(id, module)
    else PopupController.showMessageError(loadFailedText)
    if (module && wanted) this.mount(id, module.create())
  }

  /** Above the lobby and its mini games, unless the window names a layer of its own. */
  private mount(id: string, window: Node | Component) {
    this.open.mount(id, window).z ||= NoteDepth.POPUP_PORTAL
  }
}

export const Windows = new PortalWindows()
