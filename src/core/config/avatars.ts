import type { FrameName } from '#engine/frames'

/** Portal avatars, by their number from 1 on. */
export const avatarFaces = [
  'fox',
  'panda',
  'tiger',
  'rabbit',
  'lion',
  'wolf',
  'unicorn',
  'monkey',
  'dragon',
  'bear',
  'koala',
  'cat',
  'dog',
  'chicken',
  'elephant',
] as const

/** A number without a picture shows the first one. */
export const avatarFrame = (id: number): FrameName => `avatar-${avatarFaces[id - 1] ?? avatarFaces[0]}`
