import { mirrored, type Point, type Seat } from './field'

/** Where each gun turns, by the seat as the player sees it. */
export const gunPivot = (seat: Seat): Point => mirrored(seat, { x: -303, y: -325 })

/** Shots leave so far from there. */
const barrel = 90

export const muzzle = ({ x, y }: Point, angle: number): Point => ({
  x: x + barrel * Math.cos(angle),
  y: y + barrel * Math.sin(angle),
})
