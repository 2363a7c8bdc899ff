import type { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** What a file `<bundle>.game.ts` exports. */
export interface GameModule {
  /** Loads the game's pictures. The lobby shows the progress. */
  load?(report: (finished: number, total: number) => void): Promise<void>
  create(gameId: string): Node | Component
}

export type GameLoader = () => Promise<GameModule>

/** The games' code, by bundle name. It is loaded when the game is first opened. */
class Bundles {
  private readonly loaders = new Map<string, GameLoader>()

  provide(loaders: Readonly<Record<string, GameLoader>>) {
    for (const [bundle, loader] of Object.entries(loaders)) this.loaders.set(bundle, loader)
  }

  async fetch(bundle: string): Promise<GameModule> {
    const loader = this.loaders.get(bundle)
    if (!loader) throw new Error(`No game "${bundle}"`)
    return loader()
  }
}

export const GameModules = new Bundles()
