/** A view that registered with a controller. It reads as none once the view is destroyed. */
export class Slot<View extends { readonly alive: boolean }> {
  private view: View | null = null

  set(view: View | null) {
    this.view = view
  }

  get(): View | null {
    return this.view?.alive ? this.view : null
  }
}
