/** Card and table games of the same maker. */
const tableGames: readonly string[] = [
  'tlmn',
  'mau_binh',
  'pocker',
  'pockeT',
  'lieng',
  'black_jack',
  'xi_to',
  'cat_te',
  'baccarat',
  'fan_tan',
  'xi_dach',
  'sicbo_100_person',
]

/** Games that share one wallet. All other games have a wallet with their own name. */
const shared: Readonly<Record<string, readonly string[]>> = {
  YL: ['happy_fruit'],
  DS: ['rich_lion', 'get_high', 'crystal_fruits', 'rich_dragon', 'zhao_yun', 'give_you_money', 'fushen_coming'],
  V8: [...tableGames, 'phom', 'sam_loc'],
}

export const walletOf = (game: string): string =>
  Object.entries(shared).find(([, games]) => games.includes(game))?.[0] ?? game

/** True for games whose wallet the player fills before they open. All others open at once. */
export const hasWalletWindow = (game: string) => tableGames.includes(game) || game === 'QK'
