import type { Spots } from './arrange'

type Part = 'title' | 'jackpot' | 'balance' | 'tools' | 'slots' | 'normalWin' | 'bar' | 'aside' | 'modes' | 'spin'

/** Upright, the reels fill the width, and the controls lie below them. */
export const mainSpots: Spots<Part> = {
  lying: {
    title: [-699, 393],
    jackpot: [-91, 339],
    balance: [507, 343],
    tools: [-643, 33],
    slots: [-127, 35],
    normalWin: [-127, 35],
    bar: [-127, -315],
    aside: [523, 165],
    modes: [523, -12],
    spin: [523, -213],
  },
  upright: height => ({
    title: [-680, height / 2 - 20, 1.35],
    jackpot: [0, 700, 1.6],
    balance: [420, height / 2 - 90, 1.35],
    tools: [-560, -680, 1.36],
    slots: [0, 215, 1.46],
    normalWin: [0, 215, 1.46],
    bar: [0, -270, 1.46],
    aside: [480, -520, 1.2],
    modes: [0, -440, 1.4],
    spin: [0, -700, 1.4],
  }),
}
