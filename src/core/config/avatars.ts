import type { FrameName } from '#engine/frames'

/** The portal's avatars. Their numbers begin with 1. */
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

/** An unknown number gets the first picture. */
export const avatarFrame = (id: number): FrameName => `avatar-${avatarFaces[id - 1] ?? avatarFaces[0]}`
