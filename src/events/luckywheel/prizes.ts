/** The amounts on the large ring. The server's numbers begin with 1. */
export const bigPrizes = [
  10_000_000, 5_000, 50_000, 10_000, 500_000, 5_000, 1_000_000, 20_000, 100_000, 5_000, 200_000, 20_000,
] as const

export interface FreeSpinPrize {
  /** The symbol of the game, shown on the small ring. */
  icon: string
  spins: number
  game: string
  /** The value of the prize in the portal's statistics. */
  worth: number
}

/** The free spins on the small ring. The server's numbers begin with 1. The sixth field is empty. */
export const freeSpinPrizes: readonly FreeSpinPrize[] = [
  { icon: 'skull', spins: 5, game: 'Hải Tặc', worth: 1000 },
  { icon: 'tropical-fish', spins: 3, game: 'Thủy Cung', worth: 2000 },
  { icon: 'lotus', spins: 3, game: 'Na Tra', worth: 2000 },
  { icon: 'gem-stone', spins: 10, game: 'Kim Cương', worth: 3000 },
  { icon: 'money-bag', spins: 3, game: 'Thần Tài', worth: 1000 },
  { icon: 'four-leaf-clover', spins: 0, game: '', worth: 0 },
  { icon: 'dragon', spins: 1, game: 'Ruvadiru', worth: 2000 },
]

/** On the ring, the sixth and the seventh prize have changed places. */
export const smallPlace = (prize: number) => (prize === 6 ? 7 : prize === 7 ? 6 : prize)
