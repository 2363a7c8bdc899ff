/** What `index.<version>.js` of a bundle exports. */
export interface PackageModule {
  scenes: Readonly<Record<string, PackageSceneMaker | undefined>>
}

export interface PackageSceneMaker {
  /** Loads what the scene needs before it is shown. */
  preload?(progress: (finished: number, total: number) => void): Promise<unknown>
  create(): PackageScene
}

/** A scene of another maker. It draws itself into an element that is as large as the window. */
export interface PackageScene {
  open(element: HTMLElement): void
  /** Called when the scene closes. It must stop everything that does not end with the element. */
  close?(): void
  find(node: string): PackageNode | null | undefined
}

export interface PackageNode {
  get(component: string): unknown
}

let shown: { scene: PackageScene; element: HTMLElement } | null = null

export function showPackageScene(scene: PackageScene) {
  hidePackageScene()
  const element = document.createElement('section')
  element.style.cssText = 'position:fixed;inset:0;z-index:4;overflow:hidden;background:#0b0e30'
  document.body.append(element)
  shown = { scene, element }
  scene.open(element)
}

export function hidePackageScene() {
  const last = shown
  shown = null
  last?.element.remove()
  last?.scene.close?.()
}
