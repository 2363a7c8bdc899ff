import { NoteDepth } from '#core/config/layers'
import { PopupController } from '#core/popups/PopupController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { fetchModule, tellLoadFailure } from './fetchModule'
import { OpenWindows } from './OpenWindows'

/** What a file `<id>.popup.ts` exports. */
export interface WindowModule {
  /** Loads what the window needs before it is created, such as its pictures. */
  load?(): Promise<unknown>
  create(): Node | Component
}

export type WindowLoader = () => Promise<WindowModule>

/** Opens and closes the portal's windows by name. */
class PortalWindows {
  private readonly loaders = new Map<string, WindowLoader>()
  private readonly ready = new Map<string, WindowModule>()
  private readonly open = new OpenWindows()
  private readonly loading = new Set<string>()

  /** The parent is the lobby's root. */
  setParent(parent: Node) {
    this.open.setParent(parent)
  }

  /** Adds windows whose code is loaded when they are first opened. */
  provide(loaders: Readonly<Record<string, WindowLoader>>) {
    for (const [id, loader] of Object.entries(loaders)) this.loaders.set(id, loader)
  }

  /** Adds a window whose code is loaded already. It is open as soon as `show` returns. */
  include(id: string, module: WindowModule) {
    this.ready.set(id, module)
  }

  get(id: string): Node | null {
    return this.open.get(id)
  }

  /**
   * Opens a window. If it is open already, it comes to the front and its `reopened` is called, because another tab may
   * be wanted now.
   */
  show(id: string) {
    if (this.open.raise(id)) return
    const module = this.ready.get(id)
    if (module) this.mount(id, module.create())
    else void this.fetch(id)
  }

  /**
   * Opens a window that the player has not asked for, such as the news of a prize. The screen is not covered while it
   * loads. If it fails, nothing is shown.
   */
  showUnasked(id: string) {
    if (this.open.get(id) || this.ready.has(id)) this.show(id)
    else void this.fetch(id, true)
  }

  close(id: string) {
    this.open.close(id)
    this.loading.delete(id)
  }

  /** Also drops the windows that are still loading. */
  closeAll() {
    this.open.closeAll()
    this.loading.clear()
  }

  private async fetch(id: string, isUnasked = false) {
    const loader = this.loaders.get(id)
    if (!loader) throw new Error(`No window "${id}"`)
    if (this.loading.has(id)) return
    this.loading.add(id)
    const code = fetchModule(loader)
    const module = await (isUnasked ? code : PopupController.busyWhile(code)).catch((error: unknown) => {
      if (!isUnasked && this.loading.has(id)) tellLoadFailure(error)
      return null
    })
    // While it was loading, the window may have been closed, for example by a logout.
    const isWanted = this.loading.delete(id)
    if (!module) return
    this.ready.set(id, module)
    if (isWanted) this.mount(id, module.create())
  }

  /** Above the lobby and its mini games, unless the window has its own z. */
  private mount(id: string, window: Node | Component) {
    this.open.mount(id, window).z ||= NoteDepth.POPUP_PORTAL
  }
}

export const Windows = new PortalWindows()
