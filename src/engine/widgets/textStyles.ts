/*
 * Defines the named text looks that widgets ask for, and sets up how PixiJS splits and measures
 * text. The setup runs once, when the module is first loaded, and changes CanvasTextMetrics for
 * the whole program. The styles themselves are plain option objects, put together from small
 * helpers for font, fill and shadow.
 */
import { CanvasTextMetrics, FillGradient, type TextStyleOptions } from 'pixi.js'
import { lettersOf } from '../textLines'
import { colour } from './colours'

/** As in CSS. The system's letters serve when ours could not be loaded. */
export const headingFont = '"Baloo 2", system-ui, sans-serif'
export const bodyFont = '"Be Vietnam Pro", system-ui, sans-serif'

// PixiJS measures the height of a font with these letters. Vietnamese capitals with two accents and a dot below are
// higher than its own choice.
CanvasTextMetrics.graphemeSegmenter = lettersOf
CanvasTextMetrics.METRICS_STRING = '|ẪỔỘgy'

/**
 * In radians. The y axis points down, so a quarter turn drops the shadow straight below the
 * letters.
 */
const below = Math.PI / 2
const shadow = (color: string, alpha: number, distance: number, blur: number) => ({
  color,
  alpha,
  distance,
  blur,
  angle: below,
})

/**
 * Runs from top to bottom. Local space stretches the stops over the object being filled, so 0 is
 * its top and 1 its bottom at any font size.
 */
const gradient = (...stops: [number, string][]) =>
  new FillGradient({
    type: 'linear',
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    colorStops: stops.map(([offset, color]) => ({ offset, color })),
    textureSpace: 'local',
  })

const goldText = gradient([0, '#fffbe6'], [0.38, '#ffefb0'], [0.62, '#ffc94d'], [1, '#ffb02e'])

/**
 * Sets no fill, unlike body, so each style built on it adds its own.
 */
const heading = (weight: '700' | '800', fontSize: number): TextStyleOptions => ({
  fontFamily: headingFont,
  fontWeight: weight,
  fontSize,
})
const body = (weight: '500' | '600' | '700', fontSize: number, fill: string): TextStyleOptions => ({
  fontFamily: bodyFont,
  fontWeight: weight,
  fontSize,
  fill,
})

/**
 * With satisfies, the entries are checked but their keys stay literal, so a new entry here is at
 * once a valid TextStyleName.
 */
export const textStyles = {
  display: { ...heading('800', 72), fill: goldText, dropShadow: shadow('#1a0520', 0.8, 5, 2) },
  title: { ...heading('800', 42), fill: goldText, dropShadow: shadow('#3d0613', 0.85, 3, 2), letterSpacing: 0.5 },
  heading: { ...heading('800', 32), fill: colour.ivory, dropShadow: shadow(colour.ink, 0.6, 2, 2) },
  name: { ...heading('700', 28), fill: colour.ivory },
  button: { ...heading('800', 30), fill: '#ffffff', dropShadow: shadow('#0a0c2c', 0.55, 2.5, 0) },
  buttonGold: { ...heading('800', 30), fill: colour.onGold, dropShadow: shadow('#fff1b8', 0.8, 1.5, 0) },
  tab: { ...heading('700', 26), fill: colour.mist },
  tabChosen: { ...heading('800', 26), fill: colour.onGold },
  listHead: { ...heading('700', 23), fill: colour.gold300 },
  tag: { ...heading('800', 20), fill: '#ffffff' },
  amount: { ...heading('800', 32), fill: goldText, dropShadow: shadow('#1d0d02', 0.7, 2, 1) },
  unit: { ...heading('700', 24), fill: colour.unit },
  body: body('500', 22, colour.ivory),
  strong: body('700', 22, colour.ivory),
  link: body('700', 22, colour.gold300),
  field: body('600', 24, colour.ivory),
  placeholder: body('500', 24, colour.placeholder),
  toast: body('600', 23, colour.ivory),
  caption: body('500', 20, colour.mist),
} satisfies Record<string, TextStyleOptions>

export type TextStyleName = keyof typeof textStyles
