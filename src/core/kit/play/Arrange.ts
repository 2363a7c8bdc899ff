import { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** x and y from the middle of the screen, and a scale. */
export type Spot = readonly [x: number, y: number, scale?: number]

/** The places of the parts in a wide window and in a high one, such as on an upright tablet. */
export interface Spots<Part extends string> {
  lying: (width: number) => Readonly<Record<Part, Spot>>
  upright: (height: number) => Readonly<Record<Part, Spot>>
}

export const isUpright = (width: number, height: number) => height > 1.25 * width

/** Moves the parts to their places when the shape of the window changes. */
export class Arrange<Part extends string> extends Component {
  constructor(
    private readonly parts: Readonly<Record<Part, Node>>,
    private readonly spots: Spots<Part>,
  ) {
    super()
  }

  protected override onLoad() {
    this.onResize(this.node.width, this.node.height)
  }

  override onResize(width: number, height: number) {
    const spots = isUpright(width, height) ? this.spots.upright(height) : this.spots.lying(width)
    for (const part of Object.keys(this.parts) as Part[]) {
      const [x, y, scale = 1] = spots[part]
      Object.assign(this.parts[part], { x, y, scale })
    }
  }
}
