/** The progress to show while loading, from 0 to 1. It never goes back, even if more files are added later. */
export function loadingProgress() {
  let shown = 0
  return (done: number, total: number) => {
    shown = Math.max(shown, total > 0 ? done / total : 0)
    return shown
  }
}
