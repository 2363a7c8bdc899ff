import { popupWindow } from '#core/kit/PopupWindow'
import { Component } from '#engine/component'
import { grid } from '#engine/layout'
import { Node } from '#engine/node'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { account } from '../net/account'
import { dataOf, numberOf } from '../net/data'
import { type FishKind, fishKinds } from '../water/kinds'
import { fishFrame } from './WaterView'

const cell = { width: 120, height: 190 }
/** Lengths of the pictures, so that small fish can be seen as well as large ones. */
const lengths = { usual: 92, long: 122 }

function item({ length, breadth, aura }: FishKind, type: number, health: number) {
  const width = length > 1.8 * breadth ? lengths.long : lengths.usual
  const fish = picture(fishFrame(type), { y: 25, angle: -17, width, height: width })
  const light = aura && [
    picture('glow', { y: 25, width: 148, height: 148, tint: aura, opacity: 190 }),
    picture('rays', { y: 25, width: 190, height: 190, tint: aura, opacity: 70 }),
  ]
  const lblFactor = numberLabel({ text: String(health / 100), size: 34, y: -65 })
  return new Node({ ...cell, children: [picture('well', cell), ...(light || []), fish, lblFactor] })
}

/**
 * Shows how many bets each kind of fish pays. It is created at each opening, and is empty until the server has sent its
 * settings.
 */
export class PopupGuide extends Component {
  constructor() {
    super()
    const { FishConfigs } = account
    const items = FishConfigs
      ? fishKinds.map((kind, type) =>
          item(kind, type, numberOf(dataOf(FishConfigs.FishPhysicalData[kind.name]).Health)),
        )
      : []
    const content = grid({ columns: 9, gap: 8, y: -15 }, items)
    popupWindow({ title: 'HƯỚNG DẪN', size: [1220, 680], content }).node.attach(this)
  }
}
