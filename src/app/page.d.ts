// The page adds these functions where a browser lacks them (`index.html`). The compiler refuses all others that came
// after 2022.

interface SearchedFromTheEnd<T> {
  findLast<Found extends T>(test: (item: T, place: number, list: readonly T[]) => item is Found): Found | undefined
  findLast(test: (item: T, place: number, list: readonly T[]) => unknown): T | undefined
  findLastIndex(test: (item: T, place: number, list: readonly T[]) => unknown): number
}

interface Array<T> extends SearchedFromTheEnd<T> {}
interface ReadonlyArray<T> extends SearchedFromTheEnd<T> {}
