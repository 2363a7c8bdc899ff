/*
 * Shows two totals in turn on one plate, fed by LobbyTaiXiuController. The component registers
 * itself there when it is built, and each update reveals the plate and passes both totals to
 * TurningAmounts, which decides which one is visible.
 */
import { LobbyTaiXiuController, type TaiXiuBoard } from '#core/controllers/LobbyTaiXiuController'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { TurningAmounts } from './TurningAmounts'

const size = { width: 160, height: 36 }

function pool(side: string, shade: string) {
  const number = numberLabel({ size: 21, maxWidth: 98 })
  return { node: row({ gap: 6 }, [text(side, 'tag', { colour: shade }), number]), number }
}

/** The stakes on both sides of the MD5 dice table, shown on its tile. Hidden until the table has sent them. */
export class Md5Pools extends Component implements TaiXiuBoard {
  private readonly pools = new TurningAmounts({ tai: pool('Tài', colour.red300), xiu: pool('Xỉu', colour.azure300) })

  constructor(props: NodeProps) {
    super()
    const children = [picture('plate-jackpot', size), this.pools]
    new Node({ ...props, ...size, active: false, children }).attach(this)
    // What add() returns is kept as the cleanup, which ties the registration to the life of this
    // component.
    this.addCleanup(LobbyTaiXiuController.add(this))
  }

  updateMd5Totals(tai: number, xiu: number) {
    this.node.active = true
    // The order matters on the first update: the amount counted first is the one shown first.
    this.pools.count('tai', tai)
    this.pools.count('xiu', xiu)
  }
}
