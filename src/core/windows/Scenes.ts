import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'

type Maker = () => Node | Component

/** The screen that fills the window. A new scene destroys the old one. */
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

  /** Destroys the scene, because a game of another maker takes its place. */
  clear() {
    stage.root.destroyChildren()
  }
}

export const Scenes = new SceneChange()
