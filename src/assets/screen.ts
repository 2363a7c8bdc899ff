/**
 * True for phones and small monitors, which have about one pixel for each design unit. Larger pictures would look the
 * same there.
 */
export function showsSmallPictures(): boolean {
  const { width, height } = globalThis.screen
  const [long, short] = width > height ? [width, height] : [height, width]
  return Math.min(long / 1398, short / 786) * Math.min(devicePixelRatio, 2) < 1.15
}
