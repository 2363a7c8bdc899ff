import { Graphics } from 'pixi.js'
import { Component } from '../component'

/** Cuts off what reaches over its node's edges. It ends a batch of drawing: for lists and tickers only. */
export class Clip extends Component {
  private readonly shape = new Graphics()

  protected override onLoad() {
    this.node.view.addChild(this.shape)
    this.node.view.mask = this.shape
    this.onResize()
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.shape.clear().rect(x, y, width, height).fill('#ffffff')
  }
}
