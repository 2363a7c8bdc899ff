/*
 * Starts a package in four steps that depend on each other: manifest, bundle, preloading of the
 * first scene, showing it. Then it hands the launch record to the loading component of that scene,
 * which takes over from there. The first step that fails ends the launch, and its error goes to
 * `finish`.
 */
import { BTGamePackage } from './BTGamePackage'
import { type Done, type Progress, PTBundleManager } from './PTBundleManager'
import type { PackageScene } from './scene'

/**
 * The data about the player and the game that a package of another maker gets. They never contain the player's own
 * token.
 */
export interface LaunchRecord {
  apiEndpoint: string
  gameID: string | number
  landing_page_url: ''
  tokenServer: string
  urlgame: string
  IP: string
  type: 1
  userid: string | number
  username: string
  token: string
}

interface LoadingScene {
  startLoad(record: LaunchRecord | undefined, done: () => void): void
}

/**
 * Names both the scene in the bundle and the component on its `Canvas` node.
 */
const firstScene = 'PTLoadingScene'
const { bundleName } = BTGamePackage

type Step<Result> = (done: Done<Result>) => void

/**
 * Turns a method that reports through `done` into a promise, so that `launch` can wait for one
 * step after another.
 */
const ended = <Result>(step: Step<Result>) =>
  new Promise<Result | undefined>((resolve, reject) => {
    step((error, result) => (error ? reject(error) : resolve(result)))
  })

async function launch(record?: LaunchRecord, manifest?: string | null, progress?: Progress | null) {
  PTBundleManager.showLog(false)
  // Without an address the manager uses the bundles of the app itself.
  await ended<void>(done => PTBundleManager.downloadManifest(manifest, done))
  await ended<void>(done => PTBundleManager.loadBundles([bundleName], done))
  await ended<void>(done => PTBundleManager.preloadScene(bundleName, firstScene, progress, done))
  const scene = await ended<PackageScene>(done => PTBundleManager.loadScene(bundleName, firstScene, null, done))
  const loading = scene!.find('Canvas')?.get(firstScene) as LoadingScene | null | undefined
  // If the node or the component is missing, the scene stays open without a record, and the launch
  // still counts as successful.
  loading?.startLoad(record, () => {})
  return scene!
}

/** Opens a package of another maker in place of the lobby. */
export const PTGameLoader = {
  gI: () => PTGameLoader,

  LoadGame(
    record?: LaunchRecord,
    manifest?: string | null,
    progress?: Progress | null,
    finish?: ((scene: PackageScene | null, error: Error | null) => void) | null,
  ) {
    // One `then` with two handlers, so `finish` is called with a scene or with an error, but never
    // twice.
    launch(record, manifest, progress).then(
      scene => finish?.(scene, null),
      error => finish?.(null, error),
    )
  },
}
