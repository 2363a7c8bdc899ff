/*
 * Shows the details of a past spin beside a reduced picture of its reels. The symbols are read
 * from the record and placed on the frame by their index, then the shared detail layout adds the
 * rest.
 */
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { spinDetail } from '#games/kit/spinDetail'
import { reels, rows } from '../lines/payTable'
import { type SlotPictures, spotOf } from '../pictures'
import { symbolsOf } from '../results'
import type { SpinRecord } from './commands'

const frame = { width: 918, height: 490, scale: 0.88 }

/** A smaller picture of the reels with the result of a spin. */
function reelsOf(spin: SpinRecord, pictures: SlotPictures) {
  // Symbols beyond the visible cells are cut off, as they would have no place on the frame.
  const symbols = symbolsOf(spin)
    .slice(0, reels * rows)
    .map((id, at) => picture(pictures.symbol(id), spotOf(at)))
  // The outer node has the reduced size, about 808 by 431, for the layout around it; only the
  // inner node is scaled.
  const { width, height, scale } = frame
  return new Node({
    width: width * scale,
    height: height * scale,
    children: [new Node({ scale, children: [picture(pictures.frame), ...symbols] })],
  })
}

/** Shows a past spin of the player. */
export class SlotsSessionDetailView extends Component {
  constructor(pictures: SlotPictures, spin: SpinRecord) {
    super()
    spinDetail(reelsOf(spin, pictures), spin).node.attach(this)
  }
}
