import type { Sitter } from './seats'

/** Somebody who plays, for tests and the stage page. */
export const sampleSitter = (id: number, nickName: string, balance: number): Sitter => ({
  id,
  nickName,
  serviceId: 0,
  avatar: id,
  balance,
  isPlaying: true,
  isConnected: true,
  isLeaving: false,
  change: 0,
})
