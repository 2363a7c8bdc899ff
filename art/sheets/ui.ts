/*
 * Draws the controls and signs that the whole interface uses: buttons, surfaces, pills, tags,
 * fields, lights and common icons. Most entries call a drawing function with a size or colours;
 * families such as pills and icons come from lists. `uimore` holds the pictures that can wait, so
 * an addition here makes the first load larger.
 */
import { each, type Sheet } from '../sheet'
import { avatar, goldRing } from '../things/avatar'
import { type ButtonKind, button, buttonKinds, iconButton, roundButton } from '../things/buttons'
import { badge, chosenTab, darkPlate, jackpotPlate, pill, progress, tag, toast, vipPlate } from '../things/capsules'
import { coin } from '../things/coin'
import { busyRing, dot, field, toggleKnob, toggleTrack } from '../things/controls'
import { device } from '../things/devices'
import { raised } from '../things/icons'
import { fadeLight, glowLight, rayLight, whiteSquare } from '../things/lights'
import { boldPlus, caret, closingCross, mark, signs, titleStar } from '../things/signs'
import { bar, board, dock, listHeader, menu, panel, row, well } from '../things/surfaces'

/**
 * Each kind gives its normal picture and a pressed one ending in `-down`. The kind `off` gives
 * only `button-off`, since it has no pressed state. The pairs are flattened into one list of
 * entries before they become an object.
 */
const buttons = Object.fromEntries(
  buttonKinds.flatMap((kind: ButtonKind) => [
    [`button-${kind}`, button(kind)],
    ...(kind === 'off' ? [] : [[`button-${kind}-down`, button(kind, true)]]),
  ]),
)

/**
 * Names that `raised` can draw, here in its default size. The phone is missing because `device`
 * draws it, and it is added at the end of the sheet.
 */
const icons = [
  'carrot',
  'crown',
  'envelope',
  'ferris-wheel',
  'gear',
  'handshake',
  'headphone',
  'hourglass-done',
  'locked',
  'loudspeaker',
  'money-with-wings',
  'newspaper',
  'scroll',
  'shield',
  'ticket',
  'trophy',
  'wrapped-gift',
]

/**
 * All names share one object, and a later entry replaces an earlier one of the same name without
 * an error. Names from `signs` must therefore differ from those written out here.
 */
export const sheet: Sheet = {
  scale: 2,
  quality: 75,
  drawings: {
    ...buttons,
    'round-close': roundButton('red', 72, closingCross),
    'round-plus': roundButton('jade', 60, boldPlus),
    'round-azure': roundButton('azure', 96),
    'icon-button': iconButton(72),
    'icon-button-down': iconButton(72, true),

    panel,
    bar: bar(118),
    board,
    'title-star': titleStar,
    well,
    menu,
    dock,
    'list-header': listHeader,
    'row-light': row('#8f97ff', 0.09),
    'row-own': row('#ffbd3a', 0.18),

    ...each([30, 46, 50, 54, 56, 58, 60, 62, 64], 'pill', pill),
    ...each([52, 54], 'tab', chosenTab),
    progress: progress(22),
    'toast-success': toast('#1a6f66', '#0b3b46', '#6ff0bf'),
    'toast-error': toast('#a52a3c', '#5a0d24', '#ff9a80'),
    'mark-success': mark(true),
    'mark-error': mark(false),
    badge,
    'tag-red': tag('#ff7a55', '#d4202f'),
    'tag-jade': tag('#37dba0', '#0b8f6c'),
    'tag-gold': tag('#ffe07a', '#f29a1c'),
    'tag-violet': tag('#c08bff', '#7a35e0'),
    'plate-vip': vipPlate,
    'plate-jackpot': jackpotPlate(36),
    'plate-time': darkPlate(30, '#3a1206', ['#ffcf6a', '#ffcf6a']),

    field: field(false),
    'field-focus': field(true),
    'toggle-on': toggleTrack(true),
    'toggle-off': toggleTrack(false),
    'toggle-knob': toggleKnob,
    'busy-ring': busyRing,
    dot,

    white: whiteSquare,
    glow: glowLight,
    rays: rayLight,
    fade: fadeLight,

    ...signs,
    caret,

    coin: { width: 80, height: 80, draw: into => coin(into, 40, 40, 80) },
    'ring-gold': goldRing,

    'avatar-fox': avatar('fox', '#8fe3c0', '#146f6a'),

    ...each(icons, 'icon', name => raised(name)),
    'icon-mobile-phone': device('mobile-phone'),
  },
}
