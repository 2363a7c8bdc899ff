import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { Tool } from '#core/tool'
import { type Device, useDevice } from '#engine/device'
import type { AppFiles, AssetManager, UpdateEvent } from '#engine/device/appFiles'
import { HotUpdate } from './HotUpdate'
import { loadingProgress } from './progress'

const digest = (text: string) => createHash('md5').update(text).digest('hex')

let told: unknown[]
let retry: () => void
let manager: FakeAssetManager
let phone: AppFiles
let restore: () => void

/** Compares, checks and stores the files of a small update server, like the real one. */
class FakeAssetManager implements AssetManager {
  local = '1.0.5'
  remote: 'not-loaded' | 'not-readable' | { version: string; files: Record<string, string> } = {
    version: '1.0.12',
    files: { 'main.js': 'new', 'lobby.png': 'picture' },
  }
  /** Files that arrive damaged, with their wrong content. */
  damaged: Record<string, string> = {}
  readonly arrived: Record<string, string> = {}
  readonly kept: string[] = []

  hasLocalManifest = false
  mostDownloads = 32
  onEvent: AssetManager['onEvent'] = null
  verify: AssetManager['verify'] = async () => true
  storagePath = ''
  compare = (_local: string, _remote: string) => 0

  get searchPaths() {
    return [`${this.storagePath}/`]
  }
  loadLocalManifest(path: string) {
    this.hasLocalManifest = path === 'project.3f2a.manifest'
  }

  update() {
    const { remote } = this
    if (!this.hasLocalManifest) this.tell({ kind: 'no-local-manifest' })
    else if (typeof remote === 'string') this.tell({ kind: `manifest-${remote}` })
    else if (this.compare(this.local, remote.version) >= 0) this.tell({ kind: 'up-to-date' })
    else {
      this.tell({ kind: 'new-version' })
      this.downloadFailedFiles()
    }
  }

  async downloadFailedFiles() {
    if (typeof this.remote === 'string') return
    const missing = Object.entries(this.remote.files).filter(([path]) => !this.kept.includes(path))
    for (const [path, text] of missing) {
      this.arrived[path] = this.damaged[path] ?? text
      if (await this.verify(path, { md5: digest(text) })) this.kept.push(path)
      else this.tell({ kind: 'file-failed' })
    }
    this.tell({ kind: 'progress', share: 0.996 })
    this.tell({ kind: this.kept.length === Object.keys(this.remote.files).length ? 'finished' : 'failed' })
  }

  private tell(event: UpdateEvent) {
    this.onEvent?.(event)
  }
}

beforeEach(() => {
  told = []
  manager = new FakeAssetManager()
  phone = {
    writablePath: '/data/',
    manifestPath: 'project.3f2a.manifest',
    searchPaths: ['/app/'],
    createAssetManager: (storagePath, compare) => Object.assign(manager, { storagePath, compare }),
    md5: async path => digest(manager.arrived[path]!).toUpperCase(),
    restart: () => void told.push('restart'),
  }
})
afterEach(() => restore())

function start(pieces: Partial<Device> = {}) {
  restore = useDevice({ isNative: true, system: 'Android', appFiles: phone, keepScreenOn() {}, ...pieces })
  const screen = {
    show: (progress: number) => void told.push(progress),
    say: (text: string) => void told.push(text),
    offerRetry(text: string, again: () => void) {
      told.push(text)
      retry = again
    },
  }
  new HotUpdate(screen, () => void told.push('lobby')).start()
}

const updating = 'Đang cập nhật phiên bản mới...'

it('opens the lobby at once in a browser', () => {
  start({ isNative: false, appFiles: null, keepScreenOn: () => told.push('awake') })
  expect(told).toEqual(['lobby'])
})

it.each([
  ['1.0.5', '1.0.12', 'restart'],
  ['1.0', '1.0.0', 'restart'],
  ['1.9', '2', 'restart'],
  ['1.0.0', '1.0', 'lobby'],
  ['1.10', '1.9', 'lobby'],
  ['1.10.x', '1.10.0', 'lobby'],
  ['2.0', '2.0', 'lobby'],
])('with version %s here and %s on the server, the result is: %s', async (local, version, end) => {
  manager.local = local
  manager.remote = { version, files: {} }
  start()
  await expect.poll(() => told.at(-1)).toBe(end)
  expect(told[0]).toBe(updating)
})

it('restarts with the new files, which are used before the old ones', async () => {
  phone.searchPaths = ['/data/tovrel-remote-asset/', '/app/']
  start()
  await expect.poll(() => told).toEqual([updating, 0.99, 'restart'])
  expect(phone.searchPaths).toEqual(['/data/tovrel-remote-asset/', '/app/'])
  expect(JSON.parse(Tool.getItem('HotUpdateSearchPaths')!)).toEqual(phone.searchPaths)
})

it.each([
  ['Android', '/data/', '/data/tovrel-remote-asset', 2],
  ['iOS', '/data/', '/data/tovrak-remote-asset', 32],
  ['iOS', null, '/tovrak-remote-asset', 32],
] as const)('has its own folder for downloads on %s', (system, writablePath, folder, downloads) => {
  phone = { ...phone, writablePath }
  start({ system })
  expect([manager.storagePath, manager.mostDownloads]).toEqual([folder, downloads])
})

it('does not use a damaged file, and downloads it again when the player tries again', async () => {
  manager.damaged = { 'main.js': 'changed on the way' }
  start()
  await expect.poll(() => told.at(-1)).toBe('Cập nhật thất bại. Vui lòng thử lại!')
  expect(manager.kept).toEqual(['lobby.png'])

  manager.damaged = {}
  told = []
  retry()
  retry()
  await expect.poll(() => told).toEqual([updating, 0.99, 'restart'])
  expect(manager.kept).toEqual(['lobby.png', 'main.js'])
})

const manifestText = 'Quá trình tải thông tin cập nhật không thành công.\nVui lòng thử lại!'

it.each([
  ['does not come', () => (manager.remote = 'not-loaded'), manifestText],
  ['cannot be read', () => (manager.remote = 'not-readable'), manifestText],
  ['is missing here', () => (manager.loadLocalManifest = () => {}), 'Cập nhật thất bại. Vui lòng thử lại sau'],
])('offers a button to try again when the manifest %s', (_, spoil, text) => {
  spoil()
  start()
  expect(told).toEqual([updating, text])
  manager.hasLocalManifest = true
  manager.remote = { version: manager.local, files: {} }
  retry()
  expect(told.slice(2)).toEqual([updating, 'lobby'])
})

it('the shown progress never goes back', () => {
  const progress = loadingProgress()
  expect([progress(0, 0), progress(10, 40), progress(9, 50), progress(30, 50)]).toEqual([0, 0.25, 0.25, 0.6])
})
