/*
 * Draws the interface pictures that may load later: paper, a note toast, the other avatars and
 * less urgent icons. It uses the same functions and scale as `ui`, so a picture can move between
 * the two sheets and keep its look. Only the fox avatar stays in `ui`.
 */
import { each, type Sheet } from '../sheet'
import { avatar } from '../things/avatar'
import { toast } from '../things/capsules'
import { device } from '../things/devices'
import { raised } from '../things/icons'
import { paper } from '../things/surfaces'

/**
 * None of these is also in the list of `ui`, so no icon is packed twice. Some avatars use an icon
 * with another name than their own: `avatar-tiger` is drawn from `tiger-face`, but `avatar-lion`
 * from `lion`.
 */
const icons = [
  'bank',
  'bar-chart',
  'counterclockwise-arrows-button',
  'credit-card',
  'eye',
  'identification-card',
  'locked-with-key',
  'magnifying-glass-tilted-left',
  'open-book',
  'speech-balloon',
  '1st-place-medal',
  '2nd-place-medal',
  '3rd-place-medal',
]

/** Like `ui`, but only for pictures that the lobby's first frame does not show. */
export const sheet: Sheet = {
  scale: 2,
  quality: 77,
  drawings: {
    paper,
    'toast-note': toast('#3f46b6', '#1c2060', '#8b95f2'),

    'avatar-panda': avatar('panda', '#ffd08a', '#c9602a'),
    'avatar-tiger': avatar('tiger-face', '#8fc7ff', '#2148c8'),
    'avatar-rabbit': avatar('rabbit-face', '#ffb3d6', '#b32f80'),
    'avatar-lion': avatar('lion', '#b9a3ff', '#4a2bb0'),
    'avatar-wolf': avatar('wolf', '#ffe08a', '#c98a1a'),
    'avatar-unicorn': avatar('unicorn', '#9fe8ff', '#1b7fb8'),
    'avatar-monkey': avatar('monkey-face', '#a8e89a', '#2b7f46'),
    'avatar-dragon': avatar('dragon-face', '#ffb08a', '#b8303c'),
    'avatar-bear': avatar('bear', '#9ff0dc', '#17867c'),
    'avatar-koala': avatar('koala', '#ffc7a0', '#b8573a'),
    'avatar-cat': avatar('cat-face', '#c9a6ff', '#6a35c8'),
    'avatar-dog': avatar('dog-face', '#9fc4ff', '#2f55c8'),
    'avatar-chicken': avatar('chicken', '#ff9fb8', '#b02a58'),
    'avatar-elephant': avatar('elephant', '#ffe6a0', '#b8862a'),

    ...each(icons, 'icon', name => raised(name)),
    ...each(['code-app', 'code-bot', 'wallet'], 'icon', name => device(name)),
  },
}
