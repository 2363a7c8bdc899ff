/*
 * Fetches bundles of code, remembers them by name, and gives out their files and scenes. The
 * manifest step must succeed first, because it decides whether addresses come from the manifest or
 * from the app. After that a bundle must be loaded before its resources or scenes can be used. The
 * private methods work with promises and throw errors, and `settle` turns both into the `done`
 * callbacks that packages expect. All callers share the single instance at the end, and with it
 * the loaded bundles.
 */
import { Scenes } from '#core/windows/Scenes'
import { request } from '#engine/device/http'
import { type FileForm, fetchFile, importScript } from '#engine/device/remote'
import { now } from '#engine/wallclock'
import { type BundleInfo, bundleInfo, isTrusted, type Manifest } from './manifest'
import { type PackageModule, type PackageScene, showPackageScene } from './scene'

/** Called once: with an error, or with null and the result. */
export type Done<Result = void> = (error: Error | null, result?: Result) => void
export type Progress = (finished: number, total: number) => void

interface LoadedBundle extends PackageModule {
  url: string
}

const patience = 5000
/**
 * Redirect codes count as success too: 399 is fine, 400 is not.
 */
const isFine = (status: number) => status >= 200 && status < 400

/**
 * Scripts can throw any value, for example a plain string. Callers read `message`, so such values
 * are wrapped in an Error.
 */
const errorOf = (fault: unknown) => (fault instanceof Error ? fault : new Error(String(fault)))

/** Calls `done` when the promise has ended. If `done` itself throws an error, it is not caught here. */
function settle<Result>(work: Promise<Result>, done: Done<Result>) {
  // Both handlers go to the same `then`. With a separate `catch`, an error thrown inside
  // `done(null, result)` would call `done` a second time.
  work.then(
    result => done(null, result),
    fault => done(errorOf(fault)),
  )
}

/** Loads the bundles of other makers: from the address in the manifest, or from the app itself. */
class BundleManager {
  /**
   * Contains only bundles whose script was imported without an error. The address is kept, because
   * resources are fetched relative to it.
   */
  readonly loadedBundles = new Map<string, LoadedBundle>()
  /**
   * Becomes true only after a successful start. Until then importBundle refuses every name.
   */
  isInit = false
  isBuiltIn = false
  /**
   * Stays null in built-in mode, where addresses are made from the bundle's name.
   */
  manifest: Manifest | null = null
  /**
   * Imports that are still running, so that callers who ask at the same time share one promise.
   */
  private readonly loading = new Map<string, Promise<LoadedBundle>>()
  private isLogging = false

  gI() {
    return this
  }

  showLog(on: boolean) {
    this.isLogging = on
  }

  /** Loads the manifest once. After a failure it can be called again. */
  downloadManifest(url: string | null | undefined, done: Done) {
    settle(this.initialize(url), done)
  }

  isBuiltInBundle() {
    return this.isBuiltIn
  }

  getBundleInfo(name: string): BundleInfo | null {
    return bundleInfo(this.manifest, name)
  }

  loadBundle(name: string, done: Done) {
    settle(
      this.fetchBundle(name).then(() => {}),
      done,
    )
  }

  /** Loads all bundles at the same time. When all have ended, `done` gets the last error, if there was one. */
  loadBundles(names: readonly string[] | null | undefined, done: Done) {
    // Here `done` is called before the method returns. In all other cases it is called later.
    if (!names?.length) return done(new Error('loadBundles FAILED: array is null or empty.'))
    let failure: Error | null = null
    // The Set drops repeated names. Each failure is caught on its own, because Promise.all would
    // otherwise end at the first error while other bundles are still loading.
    const each = [...new Set(names)].map(name =>
      this.fetchBundle(name).catch(fault => {
        failure = errorOf(fault)
      }),
    )
    void Promise.all(each).then(() => done(failure))
  }

  isBundleLoaded(name: string) {
    return this.loadedBundles.has(name)
  }

  getLoadedBundle(name: string) {
    return this.loadedBundles.get(name) ?? null
  }

  /**
   * Removes only the entry. After that, resources and scenes of this bundle give an error until it
   * is loaded again.
   */
  unloadBundle(name: string) {
    this.loadedBundles.delete(name)
  }

  loadResource(bundle: string, path: string, done: Done<unknown>) {
    this.loadResourceType(bundle, path, 'blob', done)
  }

  loadResourceType(bundle: string, path: string, type: FileForm, done: Done<unknown>) {
    settle(this.fetchResource(bundle, path, type), done)
  }

  preloadScene(bundle: string, scene: string, progress: Progress | null | undefined, done: Done) {
    // The async function turns an error thrown by sceneOf into a rejection, so that it reaches
    // `done`. A scene without `preload` counts as ready.
    const preload = async () => {
      await this.sceneOf(bundle, scene).preload?.((finished, total) => progress?.(finished, total))
    }
    settle(preload(), done)
  }

  /** Shows the scene in place of everything else. */
  loadScene(bundle: string, scene: string, _options: unknown, done: Done<PackageScene>) {
    const run = async () => {
      // The scene is created before the old ones are cleared. If it is unknown or `create` throws,
      // the player keeps what is on the screen.
      const made = this.sceneOf(bundle, scene).create()
      Scenes.clear()
      showPackageScene(made)
      return made
    }
    settle(run(), done)
  }

  /**
   * `fail` gets the HTTP status, or 0 when the request itself failed and there is no status.
   */
  callAPI(url: string, ok: (text: string) => void, fail: (status: number) => void, method: 'GET' | 'POST' = 'GET') {
    request({ method, address: url, timeout: patience }).then(
      ({ status, text }) => (isFine(status) ? ok(text) : fail(status)),
      () => fail(0),
    )
  }

  private async initialize(url: string | null | undefined) {
    // After the first success the address is ignored, so a later call with another manifest
    // changes nothing and still ends without an error.
    if (this.isInit) return this.log('Already initialized')
    if (url) {
      this.manifest = await this.fetchManifest(url)
      this.isBuiltIn = false
    } else this.isBuiltIn = true
    // Set last: if the manifest cannot be fetched or parsed, the error leaves this false and the
    // next call tries again.
    this.isInit = true
    this.log(url ? 'Initialized on remote mode.' : 'Initialized on built-in mode.')
  }

  private async fetchManifest(url: string): Promise<Manifest> {
    const text = await new Promise<string>((ok, fail) => {
      const refused = (status: number) => fail(new Error(`Error to download manifest, status code: ${status}`))
      // The time makes each address different, so that a cache does not answer with an old
      // manifest. `m.json` becomes `m.json?t=…`, and `m.json?a=1` becomes `m.json?a=1&t=…`.
      this.callAPI(`${url}${url.includes('?') ? '&' : '?'}t=${now()}`, ok, refused)
    })
    return JSON.parse(text)
  }

  /** If the bundle is loading already, it is not requested again. */
  private fetchBundle(name: string): Promise<LoadedBundle> {
    const known = this.loadedBundles.get(name)
    if (known) return Promise.resolve(known)
    // A failed import is removed as well, so the next call can try again. The removal runs after
    // the `set` below even if importBundle fails at once, because promise callbacks never run
    // before the current code has ended.
    const loading = this.loading.get(name) ?? this.importBundle(name).finally(() => this.loading.delete(name))
    this.loading.set(name, loading)
    return loading
  }

  private async importBundle(name: string): Promise<LoadedBundle> {
    if (!name) throw new Error('The bundle you want to load is null or empty.')
    if (!this.isInit) throw new Error('Not initialized, please call downloadManifest.')
    // The empty version leaves out the middle part of the file name: `bundles/BTGames/index.js`.
    // With version 7 from the manifest it is `index.7.js`.
    const info = this.isBuiltIn ? { url: `bundles/${name}`, version: '' } : this.getBundleInfo(name)
    if (!info) throw new Error(`Not found the bundle information for ${name} on the manifest file.`)
    try {
      const { url, version, digest } = info
      // This check must stay before importScript, because importing a script runs its code.
      if (!isTrusted(url)) throw new Error(`The host of ${name} is not trusted.`)
      const module = await importScript(`${url}/index${version && `.${version}`}.js`, digest)
      // A script that exports no scenes still counts as loaded. The error then comes from sceneOf,
      // when a scene is wanted.
      const bundle = { url, scenes: (module as PackageModule).scenes ?? {} }
      this.loadedBundles.set(name, bundle)
      this.log(`loadBundle OK: ${name}`)
      return bundle
    } catch (fault) {
      this.log(`loadBundle FAILED: ${name}`)
      throw fault
    }
  }

  private async fetchResource(name: string, path: string, type: FileForm) {
    const bundle = this.loadedBundles.get(name)
    if (!bundle) throw new Error(`Bundle with name ${name} is not loaded.`)
    return fetchFile(`${bundle.url}/${path}`, type)
  }

  /**
   * Throws instead of returning null. The callers run it inside async functions, so the error
   * arrives at their `done`.
   */
  private sceneOf(name: string, scene: string) {
    const bundle = this.loadedBundles.get(name)
    if (!bundle) throw new Error(`The bundle with name ${name} is not loaded.`)
    const maker = bundle.scenes[scene]
    if (!maker) throw new Error(`Failed to load scene ${scene}, no error found but no scene found ether.`)
    return maker
  }

  private log(text: string) {
    if (this.isLogging) console.info(`[BundleManager] ${text}`)
  }
}

export const PTBundleManager = new BundleManager()
