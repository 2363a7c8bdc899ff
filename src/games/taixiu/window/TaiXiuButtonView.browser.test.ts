/*
 * Tests that the music button silences the lobby's music and that closing the table brings it
 * back.
 */
import { afterEach, beforeAll, expect, it } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { LobbyController, type LobbyRoot } from '#core/controllers/LobbyController'
import { leaveStage, openStage, press, standInForPortal } from '#core/testing'
import { Tool } from '#core/tool'
import { stage } from '#engine/stage'
import { TaiXiuController } from '../TaiXiuController'
import { TaiXiuButtonView } from './TaiXiuButtonView'

beforeAll(async () => {
  await openStage()
  await loadSheet('taixiu')
})
afterEach(leaveStage)

it("the lobby's music is silent only while the table is open", () => {
  standInForPortal()
  // The button starts switched on, so the lobby is heard at first.
  Tool.setItem('@Music', true)
  let isSilent = false
  let switched = 0
  LobbyController.setLobbyView({
    alive: true,
    // Reports the lobby's own music as on.
    checkAudioBg: () => true,
    setIsAudioBg: () => void switched++,
    silenceAudioBg: silent => void (isSilent = silent),
  } as Partial<LobbyRoot> as LobbyRoot)
  const nothing = () => {}
  const view = new TaiXiuButtonView(TaiXiuController, {
    toggleChat: nothing,
    clickUIEventPH: nothing,
    openTable: nothing,
  })
  stage.root.add(view)
  const heard = [!isSilent]
  press('Nhạc')
  heard.push(!isSilent)
  view.node.destroy()
  // Heard at first, silent after the press, heard again once the view is destroyed. The 0 proves
  // that the lobby's own music setting was never switched.
  expect([...heard, !isSilent, switched]).toEqual([true, false, true, 0])
})
