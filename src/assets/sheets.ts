import { addSheet, type SheetData } from '#engine/frames'

type SheetFiles = () => Promise<[{ default: SheetData }, { default: string }]>

const descriptions = import.meta.glob<{ default: SheetData }>('./sheets/*.json')
const images = import.meta.glob<{ default: string }>('./sheets/*.webp', { query: '?url' })

const files =
  (name: string): SheetFiles =>
  () =>
    Promise.all([descriptions[`./sheets/${name}.json`]!(), images[`./sheets/${name}.webp`]!()])

/** "./sheets/ui.json" is the sheet "ui". */
export const sheetNames = Object.keys(descriptions).map(path => path.split('/').at(-1)!.replace('.json', ''))

const loaded = new Map<string, Promise<() => void>>()

async function fetchSheet(name: string) {
  const [{ default: data }, { default: address }] = await files(name)()
  const image = new Image()
  image.src = address
  await image.decode()
  return addSheet(data, image)
}

/** Fetches a sheet once; its pictures are known by their names from then on. */
export function loadSheet(name: string): Promise<unknown> {
  const loading = loaded.get(name) ?? fetchSheet(name)
  loaded.set(name, loading)
  loading.catch(() => loaded.delete(name))
  return loading
}
