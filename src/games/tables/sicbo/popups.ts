/*
 * Joins three portal lists and the table's own help into the popups of this table. In the history,
 * gateText turns the number of a bet's gate into its caption, and the three faces become the names
 * of die pictures. The requests are handed on as functions and not called here.
 */
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { pictureCell } from '../kit/cells'
import { type BystanderRecord, type PlayRecord, recordPopups, type WinnerRecord } from '../kit/records'
import { sicboGates } from './gates'
import { sicboHelp } from './helpView'
import { captionOf } from './look'

const options = { label: SubdomainName.SIC_BO }

interface SicboPlay extends PlayRecord {
  GateID: number | string
  /** The three faces: "1,2,3". */
  ChipsData: string | null
}

const SicboGetHistoryCommand = portalList<SicboPlay>('api/SBXocDia/GetHistory', options)
const SicboGetBigWinnerCommand = portalList<WinnerRecord>('api/SBXocDia/GetBigWinner', options)
const SicboGroupUserCommand = portalList<BystanderRecord>('api/SBXocDia/GetPlayersNotInGame', options)

/**
 * Number() lets 7 and "7" find the same gate, which the strict comparison alone would not. A
 * number that no gate has gives an empty cell.
 */
const gateText = (id: number | string) => {
  const gate = sicboGates.find(one => one.id === Number(id))
  return gate ? captionOf(gate.bet) : ''
}

export const sicboPopups = {
  help: sicboHelp,
  ...recordPopups({
    history: SicboGetHistoryCommand.execute,
    columns: [
      { title: 'Cửa', width: 150, text: play => gateText(play.GateID) },
      {
        title: 'Kết quả',
        align: 'center',
        cell: pictureCell(3, 42, play => (play.ChipsData ?? '').split(',').map(face => `die-${face}`)),
      },
    ],
    winners: SicboGetBigWinnerCommand.execute,
    neededName: 'DisplayName',
    hidesEditions: true,
    bystanders: SicboGroupUserCommand.execute,
  }),
}
