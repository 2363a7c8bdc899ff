import { mirrored, type Point, type Seat } from './field'

/** The point around which a gun turns. The player sees his own gun at seat 0. */
export const gunPivot = (seat: Seat): Point => mirrored(seat, { x: -303, y: -325 })

/** Distance from that point to the place where shots start. */
const barrel = 90

export const muzzle = ({ x, y }: Point, angle: number): Point => ({
  x: x + barrel * Math.cos(angle),
  y: y + barrel * Math.sin(angle),
})
