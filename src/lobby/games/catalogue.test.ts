import { expect, it } from 'vitest'
import { getGameName } from '#core/config/games'
import { laterGames, lobbyGames } from './catalogue'

it('has a name for every tile, also for those who cannot see the picture', () => {
  const nameless = [...lobbyGames, ...laterGames].filter(({ id, name }) => !(name ?? getGameName(id)))
  expect(nameless).toEqual([])
})
