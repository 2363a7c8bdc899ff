import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'

type Maker = () => Node | Component

/** What fills the window. A scene takes the place of the one before it, which ends with all it holds. */
class SceneChange {
  private readonly makers = new Map<string, Maker>()

  provide(name: string, make: Maker) {
    this.makers.set(name, make)
  }

  run(name: string) {
    const make = this.makers.get(name)
    if (!make) throw new Error(`No scene "${name}"`)
    this.clear()
    stage.root.add(make())
  }

  /** Leaves the window to something that is no scene of ours. */
  clear() {
    stage.root.destroyChildren()
  }
}

export const Scenes = new SceneChange()
