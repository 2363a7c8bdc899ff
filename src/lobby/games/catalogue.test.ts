import { expect, it } from 'vitest'
import { getGameName } from '#core/config/games'
import { laterGames, lobbyGames } from './catalogue'

it('every tile has a name, which screen readers need', () => {
  const nameless = [...lobbyGames, ...laterGames].filter(({ id, name }) => !(name ?? getGameName(id)))
  expect(nameless).toEqual([])
})
