/** How a native build renews its own files. A browser fetches the newest page by itself and has none. */
export interface AppFiles {
  /** Folder that takes downloads, with "/" at its end. */
  readonly writablePath: string | null
  /** The manifest that came with the build, under the name that the build gave it. */
  readonly manifestPath: string
  /** Where scripts and pictures are looked for, the first place first. */
  searchPaths: readonly string[]
  createAssetManager(storagePath: string, compare: (local: string, remote: string) => number): AssetManager
  /** In hexadecimal. */
  md5(path: string): Promise<string>
  /** Ends every sound and starts the app anew. */
  restart(): void
}

/** Fetches the remote manifest, compares versions and downloads what differs. */
export interface AssetManager {
  readonly hasLocalManifest: boolean
  /** Of the newest manifest. */
  readonly searchPaths: readonly string[]
  /** Downloads at a time. */
  mostDownloads: number
  onEvent: ((event: UpdateEvent) => void) | null
  /** Whether a downloaded file may be used. Of a packed one the archive is asked about, before it is unpacked. */
  verify: (path: string, asset: { readonly md5: string }) => Promise<boolean>
  loadLocalManifest(path: string): void
  update(): void
  /** Goes on after a failure, with the files that are still missing. */
  downloadFailedFiles(): void
}

export type UpdateEvent =
  /** Share of the bytes, 0 to 1. */
  | { kind: 'progress'; share: number }
  | { kind: 'no-local-manifest' | 'manifest-not-loaded' | 'manifest-not-readable' }
  | { kind: 'new-version' | 'up-to-date' | 'finished' | 'failed' }
  /** Of a single file; the update itself fails at its end. */
  | { kind: 'file-failed' | 'file-not-unpacked' }
