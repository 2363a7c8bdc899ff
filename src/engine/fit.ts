export interface Size {
  width: number
  height: number
}

/** The size for which every screen is designed, in design units. */
export const designSize: Size = { width: 1398, height: 786 }

/** The whole design is always visible. A narrower window gets more height, a wider window more width. */
export function fitCanvas(window: Size, design: Size = designSize): Size {
  const { width, height } = window
  if (width <= 0 || height <= 0) return design
  return design.width / design.height > width / height
    ? { width: design.width, height: (design.width * height) / width }
    : { width: (design.height * width) / height, height: design.height }
}

/** Smallest width of a tablet, in CSS pixels. */
const tablet = 600

/** True for a phone that is held upright: the wide design would be too small on it. */
export const isTurned = ({ width, height }: Size) => width < tablet && height > width
