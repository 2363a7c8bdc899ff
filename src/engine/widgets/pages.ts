/** How many page numbers are shown at once. "…" stands for the pages between them. */
const most = 5

/** The first page, the last, and those around the present one. 0 stands for "…". */
export function pagesToShow(page: number, pages: number): number[] {
  if (pages <= most) return Array.from({ length: pages }, (_, i) => i + 1)
  const start = Math.max(1, Math.min(page - 1, pages - 2))
  const shown = [...new Set([1, start, start + 1, start + 2, pages])].filter(one => one <= pages).sort((a, b) => a - b)
  return shown.flatMap((one, i) => (i > 0 && one - shown[i - 1]! > 1 ? [0, one] : [one]))
}
