export interface Size {
  width: number
  height: number
}

/** What every screen is drawn for, in design units. */
const designSize: Size = { width: 1398, height: 786 }

/** The whole design always fits: a narrower window adds height, a wider one width. */
export function fitCanvas(window: Size, design: Size = designSize): Size {
  const { width, height } = window
  if (width <= 0 || height <= 0) return design
  return design.width / design.height > width / height
    ? { width: design.width, height: (design.width * height) / width }
    : { width: (design.height * width) / height, height: design.height }
}

/** Tablets begin at this width, in points of the page. */
const tablet = 600

/** True for a phone held upright, where the wide design would be too small to play. */
export const isTurned = ({ width, height }: Size) => width < tablet && height > width
