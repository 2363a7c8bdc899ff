import './firstFiles'
import { LoginView } from '#account/login/LoginView'
import { loadFirstPictures, loadSecondPictures } from '#core/pictures'
import { OneSignalController } from '#core/push/OneSignalController'
import { registerLogoutSteps } from '#core/session/steps'
import { openSound } from '#core/sound/cues'
import { HotUpdate } from '#core/update/HotUpdate'
import { AccountTabs } from '#core/windows/AccountTabs'
import { loadFailedText } from '#core/windows/fetchModule'
import { GameModules } from '#core/windows/GameModules'
import { Scenes } from '#core/windows/Scenes'
import { Windows } from '#core/windows/Windows'
import { device } from '#engine/device'
import { reachPage } from '#engine/device/http'
import { stage } from '#engine/stage'
import { afterMs } from '#engine/wallclock'
import { publishPackageBridge } from '#lobby/outside/package/publish'
import { lobbyScene } from './background'
import { LoadingScene } from './LoadingScene'
import { accountTabLoaders, gameLoaders, windowLoaders } from './modules'

/** Milliseconds. */
const secondPicturesWait = 300

const noGraphicsText = 'Trình duyệt này không hiển thị được cổng game. Vui lòng cập nhật hoặc dùng trình duyệt khác.'

/** Without a connection the page stays, because the browser would show its own error in its place. */
const offerReload = () =>
  LoadingScene.offerRetry(loadFailedText, () => void reachPage().then(() => device.page.reload(), offerReload))

async function start() {
  const accessible = new URLSearchParams(location.search).get('a11y') === '1'
  registerLogoutSteps()
  Windows.include('login', { create: () => new LoginView() })
  Windows.provide(windowLoaders)
  AccountTabs.provide(accountTabLoaders)
  GameModules.provide(gameLoaders)
  Scenes.provide('lobby', lobbyScene)
  publishPackageBridge()

  const opened = stage.open({ element: document.getElementById('game')!, accessible })
  const parts = [opened, ...loadFirstPictures()]
  let finished = 0
  const show = () => LoadingScene.show(++finished / parts.length)
  for (const part of parts) part.then(show, () => {})
  try {
    await opened
  } catch {
    return LoadingScene.giveUp(noGraphicsText)
  }
  try {
    await Promise.all(parts)
  } catch {
    return offerReload()
  }
  Scenes.run('lobby')
  openSound()
  // By then the lobby's first frame is drawn.
  requestAnimationFrame(() => {
    LoadingScene.close()
    performance.mark('lobby')
    // What the lobby asks for in its first frames goes first.
    afterMs(secondPicturesWait, loadSecondPictures)
  })
}

/** An error would leave the loading screen as it is, without a word. */
const startOrSay = () =>
  start().catch(error => {
    offerReload()
    throw error
  })

OneSignalController.start()
new HotUpdate(LoadingScene, () => void startOrSay()).start()
// Without this mark, the page says that the client does not run.
performance.mark('client')
