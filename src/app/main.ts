import { LoginView } from '#account/login/LoginView'
import { registerLogoutSteps } from '#core/session/steps'
import { GameModules } from '#core/windows/GameModules'
import { Windows } from '#core/windows/Windows'
import { stage } from '#engine/stage'
import { GameView } from './GameView'
import { gameLoaders, windowLoaders } from './modules'
import { loadFirstPictures } from './pictures'

async function start() {
  const accessible = new URLSearchParams(location.search).get('a11y') === '1'
  registerLogoutSteps()
  Windows.include('login', { create: () => new LoginView() })
  Windows.provide(windowLoaders)
  GameModules.provide(gameLoaders)
  await Promise.all([stage.open({ element: document.getElementById('game')!, accessible }), loadFirstPictures()])
  stage.root.add(new GameView())
}

void start()
