import type { Container } from 'pixi.js'
import { icon, raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'
import { dieBody } from './dice'
import { gourd } from './toys'

/** In the order of the numbers on the dice. */
export const animals = [1, 2, 3, 4, 5, 6] as const
type Animal = (typeof animals)[number]

/** There is no icon for the first one, the gourd, so it is drawn. */
const icons: Readonly<Record<Animal, string>> = { 1: '', 2: 'crab', 3: 'fish', 4: 'rooster', 5: 'shrimp', 6: 'deer' }

function drawAnimal(into: Container, animal: Animal, x: number, y: number, size: number, isRaised = true) {
  if (animal === 1) gourd(into, x, y, size * 0.94, 0)
  else (isRaised ? raisedIcon : icon)(into, icons[animal], x, y, size)
}

export const animalSign = (animal: Animal): Drawing => ({
  width: 110,
  height: 110,
  pad: 8,
  draw: into => drawAnimal(into, animal, 55, 55, 106),
})

export const animalDie = (animal: Animal): Drawing => ({
  width: 100,
  height: 104,
  pad: 2,
  draw: into => {
    dieBody(into)
    drawAnimal(into, animal, 50, 48, 72, false)
  },
})
