/** Holds the view that registered with a controller. Once the view is destroyed, `get` returns null. */
export class ViewHolder<View extends { readonly alive: boolean }> {
  private view: View | null = null

  set(view: View | null) {
    this.view = view
  }

  get(): View | null {
    return this.view?.alive ? this.view : null
  }
}
