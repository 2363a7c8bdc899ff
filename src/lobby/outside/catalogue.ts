/*
 * Lists the games of other makers with a name, a tile and an action for each. Most entries go
 * through byCode, which hands a code to createJoinGameAPIView; the live casino uses actGameLive,
 * and sports uses LobbyController.joinGame. Building the list starts no game, because each open is
 * a function that runs later.
 */
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import type { FrameName } from '#engine/frames'
import { actGameLive, createJoinGameAPIView } from './launch'

interface OutsideGame {
  name: string
  tile: FrameName
  open: () => void
}

/** For "outside-live" this is "live". */
type Tile<Name = FrameName> = Name extends `outside-${infer Tile}` ? Tile : never

/**
 * Takes the tile's name without its prefix: "live" becomes "outside-live". A name without such a
 * frame fails the type check.
 */
const game = (name: string, tile: Tile, open: () => void): OutsideGame => ({ name, tile: `outside-${tile}`, open })
const byCode = (name: string, tile: Tile, code: string) => game(name, tile, () => createJoinGameAPIView(code))

/** Games of other makers, in the order in which their window shows them. */
export const outsideGames: readonly OutsideGame[] = [
  game('Live Casino', 'live', () => actGameLive('1')),
  game('Thể Thao', 'sports', () => LobbyController.joinGame(GameId.ESPORTS)),
  byCode('Casino Châu Á', 'dealers', 'dream_gaming_lc'),
  byCode('Baccarat', 'baccarat', 'baccarat'),
  byCode('Sicbo 100', 'sicbo', 'sicbo_100_person'),
  byCode('Bắn Cá Nhanh', 'fishing', 'one_shot_fishing_fs'),
  byCode('Tiến Lên', 'phom', 'tlmn'),
  byCode('Mậu Binh', 'maubinh', 'mau_binh'),
  byCode('Poker', 'poker', 'pocker'),
  byCode('Liêng', 'lieng', 'lieng'),
  byCode('Xì Tố', 'xito', 'xi_to'),
  byCode('Xì Dách', 'xidach', 'xi_dach'),
  byCode('Blackjack', 'blackjack', 'black_jack'),
  byCode('Cát Tê', 'catte', 'cat_te'),
  byCode('Kho Báu Biển', 'captain', 'captains_bounty'),
  byCode('Kho Báu Aztec', 'aztec', 'treasures_of_aztec'),
  byCode('Kỳ Lân', 'qilin', 'ways_of_the_qilin'),
  byCode('Trái Cây Vui', 'fruit', 'happy_fruit'),
]
