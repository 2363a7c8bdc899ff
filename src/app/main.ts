import { LoginView } from '#account/login/LoginView'
import { loadFirstPictures } from '#core/pictures'
import { registerLogoutSteps } from '#core/session/steps'
import { AccountTabs } from '#core/windows/AccountTabs'
import { GameModules } from '#core/windows/GameModules'
import { Windows } from '#core/windows/Windows'
import { stage } from '#engine/stage'
import { GameView } from './GameView'
import { LoadingScene } from './LoadingScene'
import { accountTabLoaders, gameLoaders, windowLoaders } from './modules'
import { placeholderGame, placeholderWindow } from './placeholders'

async function start() {
  const accessible = new URLSearchParams(location.search).get('a11y') === '1'
  registerLogoutSteps()
  Windows.include('login', { create: () => new LoginView() })
  Windows.provide(windowLoaders)
  AccountTabs.provide(accountTabLoaders)
  GameModules.provide(gameLoaders)
  Windows.placeholder = placeholderWindow
  GameModules.placeholder = placeholderGame

  const parts = [stage.open({ element: document.getElementById('game')!, accessible }), ...loadFirstPictures()]
  let finished = 0
  for (const part of parts) void part.then(() => LoadingScene.show(++finished / parts.length))
  try {
    await Promise.all(parts)
  } catch {
    return LoadingScene.fail()
  }
  stage.root.add(new GameView())
  LoadingScene.close()
  requestAnimationFrame(() => performance.mark('lobby'))
}

void start()
