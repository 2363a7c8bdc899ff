const loading = new Set<Promise<unknown>>()

/**
 * Some drawings need files, such as icons, that are still loading. The picture is taken when all of them have arrived.
 */
export function expect(arrival: Promise<unknown>) {
  loading.add(arrival)
  void arrival.finally(() => loading.delete(arrival)).catch(() => {})
}

export async function allArrived() {
  while (loading.size) await Promise.all(loading)
}
