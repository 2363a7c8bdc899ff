/** The share of loading that is shown. More parts may turn up on the way, yet what was shown never falls. */
export function loadingProgress() {
  let shown = 0
  return (done: number, total: number) => {
    shown = Math.max(shown, total > 0 ? done / total : 0)
    return shown
  }
}
