import { NoteDepth } from '#core/config/layers'
import { PopupController } from '#core/popups/PopupController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { fetchModule, tellLoadFailure } from './fetchModule'
import { OpenWindows } from './OpenWindows'

/** What a file named `<id>.popup.ts` exports: how its window is made. */
export interface WindowModule {
  /** Fetches what the window cannot do without, such as its own sheet of pictures. */
  load?(): Promise<unknown>
  create(): Node | Component
}

export type WindowLoader = () => Promise<WindowModule>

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
    else if (this.loaders.has(id)) void this.fetch(id)
    else if (this.placeholder) this.mount(id, this.placeholder(id))
  }

  /**
   * Opens a window that the player has not asked for, such as the news of a prize. Nothing waits while it loads, and
   * nothing is told when it fails or is not built yet.
   */
  showUnasked(id: string) {
    if (this.open.get(id) || this.ready.has(id)) this.show(id)
    else if (this.loaders.has(id)) void this.fetch(id, true)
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

  private async fetch(id: string, isUnasked = false) {
    if (this.loading.has(id)) return
    this.loading.add(id)
    const code = fetchModule(this.loaders.get(id)!)
    const module = await (isUnasked ? code : PopupController.busyWhile(code)).catch((error: unknown) => {
      if (!isUnasked && this.loading.has(id)) tellLoadFailure(error)
      return null
    })
    // Closed again meanwhile, by a logout for instance.
    const isWanted = this.loading.delete(id)
    if (!module) return
    this.ready.set(id, module)
    if (isWanted) this.mount(id, module.create())
  }

  /** Above the lobby and its mini games, unless the window names a layer of its own. */
  private mount(id: string, window: Node | Component) {
    this.open.mount(id, window).z ||= NoteDepth.POPUP_PORTAL
  }
}

export const Windows = new PortalWindows()
