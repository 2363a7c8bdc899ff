/*
 * Builds the window of this table and connects the server's pushes with the views on it. The road
 * board keeps the past throws, which the graph popup reads. Records of a session or a phase timer
 * go first to the shared phase handling and then to the hash sign.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { AudioPoolXocXoc } from '#core/sound/pools'
import { Tool } from '#core/tool'
import { picture } from '#engine/widgets/picture'
import { NanButton } from '../kit/NanButton'
import { phasePushes } from '../kit/phasePushes'
import { TableWindow } from '../kit/TableWindow'
import { SicboGraphView } from './GraphView'
import { HashSign, type Proof } from './HashSign'
import { look } from './look'
import { sicboPopups } from './popups'
import { Reveal } from './Reveal'
import { RoadBoard } from './RoadBoard'
import { SicboState, sicbo } from './rules'

const sheets = ['table', 'tables', 'cardroom', 'sicbo'] as const

export const load = sheetLoader(sheets)

export const create = () =>
  new TableWindow({
    rules: sicbo,
    look: look(),
    sheets,
    sounds: AudioPoolXocXoc,
    popups: sicboPopups,
    // Without a session number the subtitle stays empty instead of showing a bare #.
    subtitle: ({ sessionId }) => (sessionId ? `#${sessionId}` : ''),
    build: (table, popups) => {
      const road = new RoadBoard(() => popups.show('graph'))
      const hash = new HashSign(table)
      // Kept in a variable because withProof wraps two of these handlers. The wrapped ones are
      // spread after the plain ones below and so replace them; in the other order the hash sign
      // would hear nothing.
      const pushes = phasePushes(table, SicboState.OPEN_PLATE)
      /** The server sends the hash and its text in the same records as the phases. */
      const withProof = (name: MethodHubOnName): Pushes => ({
        [name]: (record: Proof, ...more: never[]) => {
          // The phase handler runs first, so the session number stored below is read from the
          // table after it. The cast is needed because handlers of different names take different
          // arguments.
          pushes[name]?.(...([record, ...more] as never[]))
          hash.tell(record)
          Tool.setItem('sicbosession', table.state.sessionId)
        },
      })
      return {
        ground: [picture('sicbo-table', { y: 25 })],
        front: [hash, new Reveal(table), new NanButton(table, { x: 240, y: -328 }), road],
        popups: { graph: () => new SicboGraphView(road.throws, table.state.sessionId) },
        pushes: {
          ...pushes,
          ...withProof(MethodHubOnName.SESSION_INFO),
          ...withProof(MethodHubOnName.START_ACTION_TIMER),
          // A null history is drawn like an empty one.
          [MethodHubOnName.GAME_HISTORY]: (history: string[] | null) => road.draw(history ?? []),
        },
      }
    },
  })
