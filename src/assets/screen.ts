/**
 * True where the screen has about one pixel for each design unit, as phones and small monitors have: finer pictures would
 * not be seen there. It also runs in the page before any script has come, so it stands alone.
 */
export function showsSmallPictures(): boolean {
  const { width, height } = globalThis.screen
  const [long, short] = width > height ? [width, height] : [height, width]
  return Math.min(long / 1398, short / 786) * Math.min(devicePixelRatio, 2) < 1.15
}
