const loading = new Set<Promise<unknown>>()

/** Drawings are built at once; what they wait for, such as an icon, arrives before the picture is taken. */
export function expect(arrival: Promise<unknown>) {
  loading.add(arrival)
  void arrival.finally(() => loading.delete(arrival)).catch(() => {})
}

export async function allArrived() {
  while (loading.size) await Promise.all(loading)
}
