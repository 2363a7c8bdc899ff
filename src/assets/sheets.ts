import { addSheet, announceSheet, type SheetData, type Sheets } from '#engine/frames'
import { stage } from '#engine/stage'
import { firstSheets, pictureOf } from './files'

/** The compiler learns the names of all pictures from these files. Add each new sheet here. */
declare module '#engine/frames' {
  interface Sheets {
    baccarat: typeof import('./sheets/baccarat.json')
    baucua: typeof import('./sheets/baucua.json')
    bay: typeof import('./sheets/bay.json')
    cardroom: typeof import('./sheets/cardroom.json')
    cards: typeof import('./sheets/cards.json')
    dragon: typeof import('./sheets/dragon.json')
    dragontiger: typeof import('./sheets/dragontiger.json')
    emotions: typeof import('./sheets/emotions.json')
    fishing: typeof import('./sheets/fishing.json')
    flags: typeof import('./sheets/flags.json')
    haitac: typeof import('./sheets/haitac.json')
    haitaccave: typeof import('./sheets/haitaccave.json')
    largeicons: typeof import('./sheets/largeicons.json')
    largetiles: typeof import('./sheets/largetiles.json')
    lobby: typeof import('./sheets/lobby.json')
    lobbymore: typeof import('./sheets/lobbymore.json')
    lottery: typeof import('./sheets/lottery.json')
    luckywheel: typeof import('./sheets/luckywheel.json')
    maubinh: typeof import('./sheets/maubinh.json')
    mini: typeof import('./sheets/mini.json')
    minigames: typeof import('./sheets/minigames.json')
    natra: typeof import('./sheets/natra.json')
    natracave: typeof import('./sheets/natracave.json')
    outside: typeof import('./sheets/outside.json')
    phixe: typeof import('./sheets/phixe.json')
    ruvadiru: typeof import('./sheets/ruvadiru.json')
    ruvadirucave: typeof import('./sheets/ruvadirucave.json')
    sicbo: typeof import('./sheets/sicbo.json')
    slotbonus: typeof import('./sheets/slotbonus.json')
    slots: typeof import('./sheets/slots.json')
    stakes: typeof import('./sheets/stakes.json')
    table: typeof import('./sheets/table.json')
    tables: typeof import('./sheets/tables.json')
    taixiu: typeof import('./sheets/taixiu.json')
    thantai: typeof import('./sheets/thantai.json')
    thantaicave: typeof import('./sheets/thantaicave.json')
    thuycung: typeof import('./sheets/thuycung.json')
    thuycungcave: typeof import('./sheets/thuycungcave.json')
    treasure: typeof import('./sheets/treasure.json')
    ui: typeof import('./sheets/ui.json')
    uimore: typeof import('./sheets/uimore.json')
    vip: typeof import('./sheets/vip.json')
    wallet: typeof import('./sheets/wallet.json')
    xocdia: typeof import('./sheets/xocdia.json')
  }
}

export type SheetName = keyof Sheets

/**
 * The sheets in `firstSheets` are loaded with the lobby, those in `secondSheets` right after it. All others are loaded
 * when a screen needs them.
 */
const descriptions = import.meta.glob<SheetData>(['./sheets/*.json', '!./sheets/{ui,lobby,bay,uimore,lobbymore}.json'], {
  import: 'default',
})
const first = import.meta.glob<SheetData>('./sheets/{ui,lobby,bay}.json', { import: 'default', eager: true })
const second = import.meta.glob<SheetData>('./sheets/{uimore,lobbymore}.json', { import: 'default', eager: true })

/** For example, "./sheets/ui.json" becomes "ui". */
const nameOf = (path: string) => path.split('/').at(-1)!.replace('.json', '') as SheetName

/** Screens use these pictures as if they were loaded with the lobby, but their files come a moment later. */
export const secondSheets = Object.keys(second).map(nameOf)
Object.values(second).forEach(announceSheet)
export const sheetNames = [...firstSheets, ...secondSheets, ...Object.keys(descriptions).map(nameOf)]

const loaded = new Map<SheetName, Promise<() => void>>()
/** How many open games use a sheet. Windows of the portal count, too, but they never remove their pictures. */
const users = new Map<SheetName, number>()

async function fetchSheet(name: SheetName) {
  const path = `./sheets/${name}.json`
  const [{ picture, isSmall }, data] = await Promise.all([
    pictureOf(name),
    first[path] ?? second[path] ?? descriptions[path]!(),
  ])
  const { source, release } = addSheet(data, picture, isSmall ? (data.small ?? 1) : data.scale)
  await stage.handOver(source)
  return release
}

/** Loads a sheet, unless it is there. After that its pictures can be used by their names. */
export function loadSheet(name: SheetName): Promise<unknown> {
  const loading = loaded.get(name) ?? fetchSheet(name)
  loaded.set(name, loading)
  users.set(name, (users.get(name) ?? 0) + 1)
  loading.catch(() => loaded.delete(name))
  return loading
}

export const loadSheets = (...names: readonly SheetName[]) => Promise.all(names.map(loadSheet))

/** Removes the pictures of a game from memory after its window was closed, unless another window uses them. */
export async function unloadSheet(name: SheetName) {
  const left = Math.max((users.get(name) ?? 0) - 1, 0)
  users.set(name, left)
  if (left > 0) return
  const release = await loaded.get(name)
  loaded.delete(name)
  release?.()
}
