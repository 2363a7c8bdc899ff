/*
 * Compares with an empty list, so a failure prints the games that lack a title.
 */
import { expect, it } from 'vitest'
import { gameTitle } from '#core/config/games'
import { laterGames, lobbyGames } from './catalogue'

it('every tile has a name, which screen readers need', () => {
  const nameless = [...lobbyGames, ...laterGames].filter(({ id }) => !gameTitle(id))
  expect(nameless).toEqual([])
})
