/** Something that is created when it is first used. Until then `created` is null. */
export class Late<T> {
  created: T | null = null

  constructor(private readonly create: () => T) {}

  get value(): T {
    this.created ??= this.create()
    return this.created
  }
}
