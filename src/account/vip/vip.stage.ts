/*
 * Maps scene names to windows with the VIP and loan views, each opened as a chosen sandbox player
 * to show a different state.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { asPlayer } from '#core/session/sandboxPlayer'
import type { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { LoanView } from './LoanView'
import { VipView } from './ladder/VipView'
import { create as vip } from './vip.popup'

/**
 * Takes a function and not a finished view, so each opening builds a new one.
 */
const framed = (title: string, make: () => Component) => () =>
  popupWindow({ title, size: [1000, 672], content: stack({ y: -15 }, [make()]) })

const loan = framed('VAY TIỀN GAME', () => new LoanView())

export const scenes = {
  vip: asPlayer('demo01', vip),
  'vip-top': asPlayer('vip01', vip),
  'vip-loan': asPlayer('loan01', vip),
  loan: asPlayer('loan01', loan),
  'loan-debt': asPlayer('debt01', loan),
  'loan-locked': asPlayer('demo01', loan),
  'vip-ladder': asPlayer(
    'vip02',
    framed('VIP', () => new VipView()),
  ),
}
