/*
 * Gives the games of a package an interface in which each game seems to have a bundle of its own.
 * The calls go on to PTBundleManager, always with the one shared bundle name. For resources the
 * game becomes a folder in the path, and for scenes it is ignored.
 */
import type { FileForm } from '#engine/device/remote'
import { type Done, type Progress, PTBundleManager } from './PTBundleManager'
import type { PackageScene } from './scene'

const bundleName = 'BTGames'

/**
 * A package of another maker loads its games through this object. They are folders of one bundle, which is loaded
 * already.
 */
export const BTGamePackage = {
  bundleName,
  gI: () => BTGamePackage,

  loadBundle: (_name: string, done: Done) => done(null),
  loadBundles: (_names: readonly string[], done: Done) => done(null),
  isBundleLoaded: () => PTBundleManager.isBundleLoaded(bundleName),
  unloadBundle() {},

  // Game `g` with path `img/a.png` reads `g/resources/img/a.png` inside the bundle.
  loadResource(game: string, path: string, done: Done<unknown>) {
    PTBundleManager.loadResource(bundleName, `${game}/resources/${path}`, done)
  },
  loadResourceType(game: string, path: string, type: FileForm, done: Done<unknown>) {
    PTBundleManager.loadResourceType(bundleName, `${game}/resources/${path}`, type, done)
  },

  // The scene is looked up by its name alone, so two games of the bundle cannot use the same scene
  // name.
  preloadScene(_game: string, scene: string, progress: Progress, done: Done) {
    PTBundleManager.preloadScene(bundleName, scene, progress, done)
  },
  loadScene(_game: string, scene: string, options: unknown, done: Done<PackageScene>) {
    PTBundleManager.loadScene(bundleName, scene, options, done)
  },
}
