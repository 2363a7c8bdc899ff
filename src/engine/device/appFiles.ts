/** How a native build updates its own files. A browser has null instead: it always loads the newest page. */
export interface AppFiles {
  /** The folder for downloads, with "/" at its end. */
  readonly writablePath: string | null
  /** Path of the manifest that is part of the build. */
  readonly manifestPath: string
  /** Folders with scripts and pictures. The first folder that has a file wins. */
  searchPaths: readonly string[]
  createAssetManager(storagePath: string, compare: (local: string, remote: string) => number): AssetManager
  /** The hash, in hexadecimal. */
  md5(path: string): Promise<string>
  /** Stops all sounds and starts the app again. */
  restart(): void
}

/** Downloads the server's manifest, compares versions and downloads the files that differ. */
export interface AssetManager {
  readonly hasLocalManifest: boolean
  /** Search paths of the newest manifest. */
  readonly searchPaths: readonly string[]
  /** How many files are downloaded at the same time. */
  mostDownloads: number
  onEvent: ((event: UpdateEvent) => void) | null
  /** Called for each downloaded file: true when it may be used. For an archive it is called before unpacking. */
  verify: (path: string, asset: { readonly md5: string }) => Promise<boolean>
  loadLocalManifest(path: string): void
  update(): void
  /** Continues after a failure and downloads only what is missing. */
  downloadFailedFiles(): void
}

export type UpdateEvent =
  /** How much is downloaded, from 0 to 1. */
  | { kind: 'progress'; share: number }
  | { kind: 'no-local-manifest' | 'manifest-not-loaded' | 'manifest-not-readable' }
  | { kind: 'new-version' | 'up-to-date' | 'finished' | 'failed' }
  /** One file failed. Whether the whole update failed is only known at its end. */
  | { kind: 'file-failed' | 'file-not-unpacked' }
